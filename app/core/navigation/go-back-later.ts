import { screenInFront } from './in-front';
import { navigateBack } from './navigation-service';

const pause = 1000;

/** Goes back a moment after a screen has said that it is done, unless the user has left that screen by then. */
export function goBackLater() {
  const isStillThere = screenInFront();
  setTimeout(() => {
    if (isStillThere()) navigateBack();
  }, pause);
}
