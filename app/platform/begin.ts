/** Starts the app. */
export const begin = (start: () => void) => start();
