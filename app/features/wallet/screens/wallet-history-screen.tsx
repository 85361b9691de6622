import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Loader, ScrolledContainer, T, VarkooDivider } from '#/components/basic';
import { FailureNote } from '#/components/composite';
import type { WalletTransaction } from '#/core/records';
import { selectUserProfile } from '#/core/session/root-selectors';
import { useSlice } from '#/core/store/use-slice';
import { useKnownBalance } from '#/features/wallet/components/use-known-balance';
import { WalletBalanceCard } from '#/features/wallet/components/wallet-balance-card';
import { WalletHistoryItem } from '#/features/wallet/components/wallet-history-item';
import { WalletTransactionDetailModal } from '#/features/wallet/components/wallet-transaction-detail-modal';
import { walletHistoryStateSelector } from '#/features/wallet/state/wallet-history-selectors';
import { WalletHistoryActions, walletHistoryReducer } from '#/features/wallet/state/wallet-history-slice';
import { Mixins } from '#/theme/mixins';

const profileOf = selectUserProfile();

/** What came into the wallet, and what left it. */
export default function WalletHistory() {
  useSlice('walletHistory', walletHistoryReducer);
  const loadBalance = useKnownBalance();
  const dispatch = useDispatch();
  const { walletHistoryData, isLoading, hasFailed } = useSelector(walletHistoryStateSelector);
  const [opened, setOpened] = useState<WalletTransaction | null>(null);
  const [isOpen, setIsOpen] = useState(false);
  const load = () => dispatch(WalletHistoryActions.getUserWalletHistoryRequest());
  const open = useEffectEvent(load);
  // Before the first frame, which would say that there is no history.
  useLayoutEffect(() => {
    open();
    return () => void dispatch(WalletHistoryActions.resetWalletHistory());
  }, [dispatch]);

  const loadAgain = () => {
    loadBalance();
    load();
  };
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <FlatList
        data={walletHistoryData}
        keyExtractor={({ id }) => id}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <>
            <WalletBalanceCard />
            <VarkooDivider marginStyle={styles.divider} />
          </>
        }
        ListEmptyComponent={
          <View style={styles.empty}>
            {hasFailed ? <FailureNote onRetry={loadAgain} /> : !isLoading && <NoHistory />}
          </View>
        }
        renderItem={({ item }) => (
          <WalletHistoryItem
            data={item}
            onPress={() => {
              setOpened(item);
              setIsOpen(true);
            }}
          />
        )}
      />
      <Loader isVisible={isLoading} />
      <WalletTransactionDetailModal visible={isOpen} visibleFun={() => setIsOpen(false)} data={opened} />
    </ScrolledContainer>
  );
}

function NoHistory() {
  const firstName = useSelector(profileOf)?.firstName ?? '';
  return (
    <>
      <T title="hi" intlType="wallet" value={firstName} size={20} />
      <T title="there_is_no_transaction_history" intlType="wallet" size={16} textStyle={styles.text} />
      <T title="sell_to_earn_today" intlType="wallet" size={16} textStyle={styles.text} />
    </>
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: 20, flexGrow: 1, paddingBottom: 24 },
  divider: { marginBottom: 0 },
  empty: { ...Mixins.columnCenter, flex: 1, gap: 12, padding: 12 },
  text: { textAlign: 'center' },
});
