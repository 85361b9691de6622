/** A browser keeps what was picked in memory only. */
export const forgetPickedFiles = async () => undefined;
