import type { Id } from '#/core/records';

/** Whether two ids name the same user. A link brings its ids as texts, where a record may hold numbers. */
export const isSameId = (one: Id | null | undefined, other: Id | null | undefined) =>
  Boolean(one) && String(one) === String(other);
