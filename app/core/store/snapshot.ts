import type { Store } from 'redux';
import type { AnyAction, Reducer } from '#/core/base/reducer';
import { storageDelete, storageRead, storageWrite } from '#/core/base/storage';
import { initialState as initialPreference } from '#/core/preference/preference-slice';
import { initialState as initialRoot, lastPhase } from '#/core/session/root-slice';
import { hasLeft } from './leaving';

const storageKey = 'persist:root';
const writeEvery = 3000;
/** How long after its start the app still shows what it has restored, rather than what it has loaded since. */
const startTakes = 10_000;
const restoredType = '@@snapshot/RESTORED';

/** The slices that survive a restart, with the fields that a snapshot of an older build may lack. */
const kept = { root: initialRoot, preference: initialPreference };
type Kept = typeof kept;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Whether a stored field can take the initial one's place. Null stands for a record or a text to come. */
function fits(name: string, initial: unknown, stored: unknown) {
  if (name === 'phase') return Number.isInteger(stored) && Number(stored) >= 0 && Number(stored) <= lastPhase;
  return (
    initial === null || (typeof stored === typeof initial && Array.isArray(stored) === Array.isArray(initial))
  );
}

/**
 * Lays the stored fields over the initial ones, each replaced whole. What is no snapshot counts as none, and so does
 * a field of another kind or out of its range: it would break the first screen at every start.
 */
function merge(snapshot: unknown): Kept {
  const stored = isRecord(snapshot) ? snapshot : {};
  const slice = <Key extends keyof Kept>(key: Key): Kept[Key] => {
    const fields = isRecord(stored[key]) ? Object.entries(stored[key]) : [];
    const initial: Record<string, unknown> = { ...kept[key] };
    return {
      ...kept[key],
      ...Object.fromEntries(fields.filter(([name, value]) => fits(name, initial[name], value))),
    };
  };
  return { root: { ...slice('root'), accessToken: null }, preference: slice('preference') };
}

/** Puts slices back as they were. */
export const restored = (slices: object) => ({ type: restoredType, slices });

/** Lets a combined reducer take restored slices in. */
export const withSnapshot =
  <State extends object>(reducer: Reducer<State>): Reducer<State> =>
  (state, action) => {
    const next = reducer(state, action);
    return action.type === restoredType
      ? { ...next, ...(action as ReturnType<typeof restored>).slices }
      : next;
  };

/**
 * Restores the snapshot once, then writes the two slices after their changes, at most every three seconds. When the
 * user leaves they are written at once: a restart must not find somebody who has gone. The same goes for the end of the
 * walkthrough, which would lie over the next start.
 */
export function createPersistor(store: Store<object, AnyAction>) {
  const startedAt = Date.now();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isDropped = false;
  const read = () => store.getState() as Kept;

  const write = () => {
    clearTimeout(timer);
    timer = undefined;
    if (isDropped) return;
    const { root, preference } = read();
    // The access token lives in secure storage only.
    void storageWrite(storageKey, { root: { ...root, accessToken: undefined }, preference });
  };

  const ready = storageRead(storageKey).then((snapshot) => {
    store.dispatch(restored(merge(snapshot)));
    let { root, preference } = read();
    store.subscribe(() => {
      const next = read();
      if (next.root === root && next.preference === preference) return;
      const isOver = hasLeft(root, next.root) || (root.walkthroughShown && !next.root.walkthroughShown);
      ({ root, preference } = next);
      if (isOver) write();
      else timer ??= setTimeout(write, writeEvery);
    });
  });

  return {
    /** Completes once the snapshot is in the store. */
    ready,

    /** Whether the app is still starting, so that a crash may come from what the snapshot holds. */
    isStarting: () => Date.now() - startedAt < startTakes,

    /** Forgets the snapshot, also what this run would still write of it. The next start loads everything anew. */
    drop() {
      isDropped = true;
      return storageDelete(storageKey);
    },
  };
}
