import type { ActionTable, Creators } from './actions';

export interface AnyAction {
  type: string;
}
export type Reducer<State> = (state: State | undefined, action: AnyAction) => State;

/** What each action changes, by creator name: the fields that change, or nothing. */
export type Changes<State, Table extends ActionTable> = {
  [Name in keyof Table & string]?: (
    state: State,
    action: ReturnType<Creators<Table>[Name]>,
  ) => Partial<State> | undefined;
};

/** Lets the compiler refuse a change of an unknown field or for an unknown creator, which `Partial` lets through. */
type Known<State, Table, Own> = {
  [Name in keyof Own]: Name extends keyof Table
    ? Own[Name] extends (...args: never[]) => infer Change
      ? [StrangeField<State, Change>] extends [never]
        ? Own[Name]
        : `no field "${StrangeField<State, Change>}"`
      : Own[Name]
    : 'no such creator';
};
type StrangeField<State, Change> = Change extends object
  ? Exclude<keyof Change & string, keyof State>
  : never;

/**
 * A slice's update function. An action that changes nothing returns the very same state object. Type strings can be
 * shared: an action of another slice's creator may come without the arguments that this slice's own creator takes.
 */
export function createReducer<
  State extends object,
  Table extends ActionTable,
  Own extends Changes<State, Table>,
>(initialState: State, creators: Creators<Table>, changes: Own & Known<State, Table, Own>): Reducer<State> {
  const byType = new Map<string, (state: State, action: never) => Partial<State> | undefined>();
  for (const [name, change] of Object.entries(changes as Changes<State, Table>)) {
    if (change) byType.set(creators[name].type, change);
  }
  return (state = initialState, action) => {
    const changed = byType.get(action.type)?.(state, action as never);
    return changed ? { ...state, ...changed } : state;
  };
}
