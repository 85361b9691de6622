/** Caught errors of this page, newest last, for whoever looks into a running browser build. */
export const reportedErrors: { error: unknown; name?: string }[] = [];

export function reportError(error: unknown, name?: string) {
  reportedErrors.push({ error, name });
  if (reportedErrors.length > 50) reportedErrors.shift();
  if (__DEV__) console.warn(name ?? '', error);
}
