/** What a form shows of an error that nobody foresaw. */
export const errorText = (error: unknown) => (error instanceof Error ? error.message : String(error));
