/** A question to the user. Whoever asks while it is open gets the same answer, in place of a second question. */
export function sharedQuestion<Answer>(ask: () => Promise<Answer>) {
  let asked: Promise<Answer> | undefined;
  return () =>
    (asked ??= ask().finally(() => {
      asked = undefined;
    }));
}
