export const restartApp = () => {
  // Back to the front page: the address can name a screen that the restarted app should not open.
  location.assign('/');
};

/** A browser opens the page that its address names, and `restartApp` has changed that. */
export const takeRestart = () => Promise.resolve(false);
