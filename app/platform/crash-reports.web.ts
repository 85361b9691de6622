/** Caught errors of this page, newest last, for whoever looks into a running browser build. */
export const reportedErrors: { error: unknown; context?: string }[] = [];

export function reportError(error: unknown, context?: string) {
  reportedErrors.push({ error, context });
  if (reportedErrors.length > 50) reportedErrors.shift();
  if (__DEV__) console.warn(context ?? '', error);
}
