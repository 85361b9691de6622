import { FlatList, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { BottomSheet } from '#/components/composite';
import { walletWithdrawalStateSelector } from '#/features/wallet/state/wallet-withdrawal-selectors';
import { WalletWithdrawalActions } from '#/features/wallet/state/wallet-withdrawal-slice';
import { WithdrawalAccountCard } from './withdrawal-account-card';

interface WalletSelectAccountModalProps {
  /** A key of the namespace "wallet". */
  title: string;
  visible: boolean;
  visibleFun: () => void;
}

/** Lets the user choose the bank account that the money goes to. */
export function WalletSelectAccountModal({ title, visible, visibleFun }: WalletSelectAccountModalProps) {
  const dispatch = useDispatch();
  const { withdrawalAccounts, selectedAccount } = useSelector(walletWithdrawalStateSelector);
  return (
    <BottomSheet
      propagateSwipe
      visible={visible}
      visibleFun={visibleFun}
      title={title}
      intlType="wallet"
      modalStyle={styles.sheet}
      containerStyle={styles.content}
    >
      <FlatList
        style={styles.list}
        data={withdrawalAccounts}
        keyExtractor={({ id }) => id}
        ListFooterComponent={<View style={styles.foot} />}
        renderItem={({ item }) => (
          <WithdrawalAccountCard
            data={item}
            selectedAccount={selectedAccount}
            onPress={() => {
              dispatch(WalletWithdrawalActions.selectWithdrawalAccount(item));
              visibleFun();
            }}
          />
        )}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { height: '50%' },
  content: { flex: 1 },
  list: { marginTop: 12 },
  foot: { height: 40 },
});
