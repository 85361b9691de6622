import { laterScript, tapScript } from '#/core/store/late-scripts';
import { routeTable } from './route-table';
import { tabScreens } from './tab-navigator';

/** Gets ready what a tap on the first screen opens. `scripts/group-scripts.js` puts these features into one script. */
function prepare() {
  tapScript.start();
  for (const screen of [tabScreens.CategoriesStack, routeTable.ProductDetail.screen]) {
    // Should one fail, the tap tries again.
    screen?.prepare?.().catch(() => undefined);
  }
}

const firstScreenTime = 4000;

/**
 * Fetches, behind the first screen, what may be needed next: at once what a tap can open, and after a while the
 * workflows of all other features, unless one of their screens has asked for them before.
 */
export function prepareFirstTaps() {
  // A frame's callbacks run right before it is painted, and the timer after that: the first screen comes first.
  const frame = requestAnimationFrame(() => setTimeout(prepare));
  const timer = setTimeout(laterScript.start, firstScreenTime);
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
}
