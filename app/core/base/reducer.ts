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

/** A slice's update function. An action that changes nothing returns the very same state object. */
export function createReducer<State extends object, Table extends ActionTable>(
  initialState: State,
  creators: Creators<Table>,
  changes: Changes<State, Table>,
): Reducer<State> {
  const byType = new Map<string, (state: State, action: never) => Partial<State> | undefined>();
  for (const name of Object.keys(changes)) {
    const change = changes[name];
    if (change) byType.set(creators[name].type, change);
  }
  return (state = initialState, action) => {
    const changed = byType.get(action.type)?.(state, action as never);
    return changed ? { ...state, ...changed } : state;
  };
}
