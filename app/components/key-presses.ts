/** Phones press whatever has the focus by themselves. Hands back what ends it. */
export const listenToKeys = (): (() => void) | undefined => undefined;
