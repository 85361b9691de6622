import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useStore } from 'react-redux';
import type { StoreState } from '#/core/base/selectors';
import { useSlice } from '#/core/store/use-slice';
import { walletRootSelector } from '#/features/wallet/state/wallet-selectors';
import { WalletActions, walletReducer } from '#/features/wallet/state/wallet-slice';

/**
 * Loads the balance for a page that a link has opened, where the wallet itself was never looked at. Gives the function
 * that tries again, as long as there is none.
 */
export function useKnownBalance() {
  useSlice('wallet', walletReducer);
  const dispatch = useDispatch();
  const store = useStore<StoreState>();
  const load = () => {
    if (walletRootSelector(store.getState()).lastUpdated === null) {
      dispatch(WalletActions.getUserWalletRequest());
    }
  };
  const open = useEffectEvent(load);
  useEffect(() => open(), []);
  return load;
}
