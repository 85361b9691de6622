import { useEffect } from 'react';
import { useStore } from 'react-redux';
import type { StoreState } from '#/core/base/selectors';
import { selectAccessToken } from '#/core/session/root-selectors';
import { tapScript } from '#/core/store/late-scripts';
import { openConnection } from '#/features/chat/state/connection';
import { selectSocketDetail } from '#/features/chat/state/socket-selectors';
import { reportError } from '#/platform/crash-reports';

const accessTokenOf = selectAccessToken();
const socketOf = selectSocketDetail();

/** Connects the app to the chat service, right behind the first screen. A conversation that opens before doesn't wait. */
export function Socket() {
  const store = useStore<StoreState>();
  useEffect(() => {
    const token = accessTokenOf(store.getState());
    tapScript.watchers
      .then(() => (socketOf(store.getState()) ? undefined : openConnection(store, token)))
      .catch((error: unknown) => reportError(error, 'Chat connection'));
  }, [store]);
  return null;
}
