import type { SliceKey } from './slices';

/** The state of the store, as selectors see it. Any slice can be missing. */
export type StoreState = Readonly<Record<string, unknown>>;
type Slice<State> = (state: StoreState) => State;

/** Reads a slice, or its initial state while no screen has added it. */
export const sliceSelector =
  <State>(key: SliceKey, initialState: State): Slice<State> =>
  (state) =>
    (state[key] as State | undefined) ?? initialState;

/**
 * Makes functions that make a selector of one field. They need no memo, as a field stays the same value until its slice
 * changes it.
 */
export const fieldSelector =
  <State, Field extends keyof State>(slice: Slice<State>, field: Field) =>
  () =>
  (state: StoreState): State[Field] =>
    slice(state)[field];

/** The selectors of several fields, for `createStructuredSelector`: `{ nameForReaders: 'field' }`. */
export const fieldSelectors = <State, Fields extends Record<string, keyof State>>(
  slice: Slice<State>,
  fields: Fields,
) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, field]) => [name, fieldSelector(slice, field)()]),
  ) as { [Name in keyof Fields]: Slice<State[Fields[Name]]> };
