import type { Middleware } from 'redux';
import type { AnyAction, Reducer } from '#/core/base/reducer';
import { isUsersOwn, userLeft, type SliceKey } from '#/core/base/slices';
import type { RootState } from '#/core/session/root-slice';
import type { ReducerTable } from './reducers';

/** What belongs to the running app inside a user's slice: the realtime connection. */
const staying: Partial<Record<SliceKey, string[]>> = { socket: ['socket', 'announcedId'] };

/** Makes each slice with a user's own data begin anew when that user leaves. */
export const emptiedWithUser = (reducers: ReducerTable) =>
  Object.fromEntries(
    Object.entries(reducers as Record<string, Reducer<object>>).map(([key, reducer]) => {
      if (!isUsersOwn(key)) return [key, reducer];
      const kept = staying[key as SliceKey] ?? [];
      const emptied: Reducer<object> = (state, action) => {
        if (action.type !== userLeft.type) return reducer(state, action);
        const fields = Object.entries(state ?? {}).filter(([field]) => kept.includes(field));
        return { ...reducer(undefined, action), ...Object.fromEntries(fields) };
      };
      return [key, emptied];
    }),
  );

/** A guest's start ends no session, and a new token of the same user neither. */
export const hasLeft = (before: RootState, after: RootState) =>
  before.userId !== null && before.userId !== after.userId;

export const tellWhenUserLeaves: Middleware<object, { root: RootState }> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const before = getState().root;
    const result = next(action as AnyAction);
    if (hasLeft(before, getState().root)) next(userLeft);
    return result;
  };
