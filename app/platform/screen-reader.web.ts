/** Browsers don't tell. */
export const hasScreenReader = () => false;
