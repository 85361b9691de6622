import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import {
  connectionActions,
  connectionChanges,
  connectionState,
  type ConnectionState,
} from './socket-connection-slice';
import { listActions, listChanges, listState, type ListState } from './socket-list-slice';
import { offersActions, offersChanges, offersState, type OffersState } from './socket-offers-slice';
import { threadActions, threadChanges, threadState, type ThreadState } from './socket-thread-slice';

export type * from './socket-list-slice';
export type * from './socket-offers-slice';
export type * from './socket-thread-slice';

/** Everything about chats, in one slice of four parts. An action of one part can change the others, too. */
export interface SocketState extends ConnectionState, ThreadState, ListState, OffersState {}

export const initialState: SocketState = { ...connectionState, ...threadState, ...listState, ...offersState };

export const { Creators: SocketActions, Types: SocketTypes } = createActions({
  ...connectionActions,
  ...threadActions,
  ...listActions,
  ...offersActions,
});

export const SocketReducer = createReducer(initialState, SocketActions, {
  ...connectionChanges,
  ...threadChanges,
  ...listChanges,
  ...offersChanges,
});
