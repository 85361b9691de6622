/** The number on the app's icon, which only iOS leaves to the app. */
export const setAppBadge = (_count: number) => undefined;
