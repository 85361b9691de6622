/** The whole store, as far as a selector may rely on it: any slice can be absent. */
export type StoreState = Readonly<Record<string, unknown>>;

/** Reads a slice; until a screen has added it, its initial state stands in. */
export const sliceSelector =
  <State>(key: string, initialState: State) =>
  (state: StoreState) =>
    (state[key] as State | undefined) ?? initialState;

/** A factory of selectors of one field. A field keeps its identity until its slice changes it, so no memo is needed. */
export const fieldSelector =
  <State, Field extends keyof State>(slice: (state: StoreState) => State, field: Field) =>
  () =>
  (state: StoreState): State[Field] =>
    slice(state)[field];
