export const restartApp = () => {
  // Back to the front page: the address can name a screen that the restarted app should not open.
  location.assign('/');
};

/** The address tells where a browser starts. */
export const takeRestart = () => Promise.resolve(false);
