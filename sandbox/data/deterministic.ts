import { createHash } from 'node:crypto';
import type { Id } from '#/core/records';

const hash = (words: readonly (string | number)[]) =>
  createHash('sha1').update(words.join('/')).digest('hex');

/** The id of a sample record. It is the same at every start, so links and stored favourites still fit. */
export const idOf = (...words: (string | number)[]): Id => hash(words).slice(0, 24);

/** Random choices that repeat themselves: the same words always give the same ones. */
export function chanceFrom(...words: (string | number)[]) {
  let state = parseInt(hash(words).slice(0, 8), 16);
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  return {
    between: (low: number, high: number) => low + next() * (high - low),
    /** True in `share` of all cases. */
    happens: (share: number) => next() < share,
    pick: <T>(list: readonly T[]): T => list[Math.floor(next() * list.length)],
  };
}
export type Chance = ReturnType<typeof chanceFrom>;
