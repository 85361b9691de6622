import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button, ScrolledContainer } from '#/components/basic';
import { FailureNote } from '#/components/composite';
import { RefreshControl } from '#/components/refresh-control';
import { navigate } from '#/core/navigation/navigation-service';
import { useSlice } from '#/core/store/use-slice';
import { RisingPage } from '#/features/wallet/components/rising-page';
import { WalletBalanceCard } from '#/features/wallet/components/wallet-balance-card';
import { WalletBalanceList } from '#/features/wallet/components/wallet-balance-list';
import { WalletNavigationList } from '#/features/wallet/components/wallet-navigation-list';
import { KYCActions, KYCReducer } from '#/features/wallet/state/kyc-slice';
import { walletStateSelector } from '#/features/wallet/state/wallet-selectors';
import { minimumWithdrawal, WalletActions, walletReducer } from '#/features/wallet/state/wallet-slice';

/** The user's money, and the ways to what can be done with it. */
export default function Wallet() {
  useSlice('KYC', KYCReducer);
  useSlice('wallet', walletReducer);
  const dispatch = useDispatch();
  const { walletData, isLoading, hasFailed, lastUpdated } = useSelector(walletStateSelector);
  const load = () => {
    dispatch(WalletActions.getUserWalletRequest());
    // It decides which page the identity check opens first.
    dispatch(KYCActions.getKycRequest());
  };
  const open = useEffectEvent(load);
  useEffect(() => open(), []);

  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl refreshing={false} onRefresh={load} />}
      >
        <RisingPage>
          {hasFailed && lastUpdated === null && !isLoading ? (
            <FailureNote onRetry={load} />
          ) : (
            <>
              <WalletBalanceCard loading={isLoading} />
              <WalletBalanceList loading={isLoading} />
              {!isLoading && (
                <Button
                  outline
                  title="request_withdrawal"
                  intlType="wallet"
                  disabled={!(Number(walletData[0]?.amount) >= minimumWithdrawal)}
                  buttonStyle={styles.button}
                  onPress={() => navigate('WalletWithdrawal')}
                />
              )}
            </>
          )}
          {!isLoading && <WalletNavigationList />}
        </RisingPage>
      </ScrollView>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 20, flexGrow: 1, paddingBottom: 24 },
  button: { marginTop: 28, marginHorizontal: 20 },
});
