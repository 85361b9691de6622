import type { Store } from 'redux';
import { itemsOf } from '#/core/base/items-of';
import type { AnyAction } from '#/core/base/reducer';
import type { StoreState } from '#/core/base/selectors';
import { storageRead, storageWrite } from '#/core/base/storage';
import type { Id } from '#/core/records';
import { selectWaitingMessages } from './socket-selectors';
import { SocketActions } from './socket-slice';
import type { WaitingMessage } from './waiting-rules';

const key = 'waitingMessages';
const waitingOf = selectWaitingMessages();

/**
 * Takes over the messages that the last run of the app could not send, and from then on stores those that wait. The
 * store drops them when their author leaves.
 */
export async function keepWaiting({
  getState,
  dispatch,
  subscribe,
}: Pick<Store<object, AnyAction>, 'getState' | 'dispatch' | 'subscribe'>) {
  const kept = itemsOf(await storageRead<WaitingMessage[]>(key));
  const userId = await storageRead<Id>('userId');
  const own = kept.filter(({ messagePayload }) => messagePayload?.user_id === userId);
  if (own.length > 0) dispatch(SocketActions.waitingRestored(own));
  let last = kept;
  const keep = () => {
    const waiting = waitingOf(getState() as StoreState);
    if (waiting !== last) void storageWrite(key, waiting);
    last = waiting;
  };
  // Also what was written while the storage was being read. It takes the place of what another user has left there.
  keep();
  subscribe(keep);
}
