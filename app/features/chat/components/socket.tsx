import { useEffect } from 'react';
import { useStore } from 'react-redux';
import type { AnyAction } from '#/core/base/reducer';
import type { StoreState } from '#/core/base/selectors';
import { selectAccessToken } from '#/core/session/root-selectors';
import { tapScript } from '#/core/store/late-scripts';
import { whenIdle } from '#/core/when-idle';
import { connect } from '#/features/chat/state/connection';

const accessTokenOf = selectAccessToken();

/** Connects the app to the chat service, some time after the first screen. A conversation that opens before doesn't wait. */
export function Socket() {
  const store = useStore<StoreState, AnyAction>();
  useEffect(() => {
    const token = accessTokenOf(store.getState());
    void tapScript.watchers.then(() => whenIdle(() => connect(store, token)));
  }, [store]);
  return null;
}
