import { lockAsync, OrientationLock } from 'expo-screen-orientation';

const locks = {
  portrait: OrientationLock.PORTRAIT_UP,
  landscape: OrientationLock.LANDSCAPE_RIGHT,
};

/** Turns the screen and keeps it so. A tablet may not let the app decide. */
export const lockOrientation = (orientation: keyof typeof locks) => {
  lockAsync(locks[orientation]).catch(() => undefined);
};
