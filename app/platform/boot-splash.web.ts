/** Browsers show the page itself while it loads. */
export const hideBootSplash = () => undefined;
