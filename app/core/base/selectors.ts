/** The whole store, as far as a selector may rely on it: any slice can be absent. */
export type StoreState = Readonly<Record<string, unknown>>;
type Slice<State> = (state: StoreState) => State;

/** Reads a slice; until a screen has added it, its initial state stands in. */
export const sliceSelector =
  <State>(key: string, initialState: State): Slice<State> =>
  (state) =>
    (state[key] as State | undefined) ?? initialState;

/** A factory of selectors of one field. A field keeps its identity until its slice changes it, so no memo is needed. */
export const fieldSelector =
  <State, Field extends keyof State>(slice: Slice<State>, field: Field) =>
  () =>
  (state: StoreState): State[Field] =>
    slice(state)[field];

/** The selectors of several fields for a structured selector: the name that readers use, and the field. */
export const fieldSelectors = <State, Fields extends Record<string, keyof State>>(
  slice: Slice<State>,
  fields: Fields,
) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, field]) => [name, fieldSelector(slice, field)()]),
  ) as { [Name in keyof Fields]: Slice<State[Fields[Name]]> };
