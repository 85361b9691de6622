import { sendingScreen } from './sending-place';

const pause = 1000;

/** Closes the screen in front a moment after it has said that it is done, also where another page lies above it by then. */
export function goBackLater() {
  const screen = sendingScreen();
  setTimeout(() => screen.close(), pause);
}
