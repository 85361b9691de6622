import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { AnimatedLoader, ScrolledContainer, T } from '#/components/basic';
import { FailureNote, FooterButton, VarkoAlert } from '#/components/composite';
import type { StoreState } from '#/core/base/selectors';
import { navigate } from '#/core/navigation/navigation-service';
import type { Id } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { WalletBankDetailCard } from '#/features/wallet/components/wallet-bank-detail-card';
import { walletPaymentAccountsStateSelector } from '#/features/wallet/state/payment-accounts-selectors';
import {
  WalletPaymentAccountsActions,
  walletPaymentAccountsReducer,
} from '#/features/wallet/state/payment-accounts-slice';
import { sessionRecording } from '#/platform/session-recording';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';

/** The bank accounts that the wallet can pay out to. */
export default function WalletPaymentAccounts() {
  useSlice('walletPaymentAccounts', walletPaymentAccountsReducer);
  const dispatch = useDispatch();
  const store = useStore<StoreState>();
  const { accountList, isLoading, hasFailed } = useSelector(walletPaymentAccountsStateSelector);
  const [accountToDelete, setAccountToDelete] = useState<Id | null>(null);
  const [isAsking, setIsAsking] = useState(false);
  const load = () => dispatch(WalletPaymentAccountsActions.getAccountsRequest());
  const open = useEffectEvent(load);
  useLayoutEffect(() => sessionRecording.hide(), []);
  // Before the first frame, which would say that there are none.
  useLayoutEffect(() => void open(), []);

  const deleteAccount = () => {
    setIsAsking(false);
    // The list may have been loaded again since the question was asked.
    const list = walletPaymentAccountsStateSelector(store.getState()).accountList;
    const index = list.findIndex(({ id }) => id === accountToDelete);
    if (index >= 0) dispatch(WalletPaymentAccountsActions.deleteAccountRequest(list[index].id, index));
  };

  return (
    <ScrolledContainer safeEdgesBottom>
      {accountList.length > 0 && (
        <T
          role="heading"
          title="saved_bank_detail"
          intlType="wallet"
          textStyle={[Typography.style.header2(), styles.heading]}
        />
      )}
      {isLoading ? (
        <AnimatedLoader size="large" color={Colors.primaryColor} loaderStyle={styles.loader} />
      ) : (
        <FlatList
          data={accountList}
          keyExtractor={({ id }) => id}
          contentContainerStyle={styles.list}
          ListEmptyComponent={
            hasFailed ? (
              <FailureNote onRetry={load} />
            ) : (
              <View style={styles.empty}>
                <T title="no_bank_account_available" intlType="wallet" size={16} />
              </View>
            )
          }
          renderItem={({ item }) => (
            <WalletBankDetailCard
              data={item}
              onDeletePress={() => {
                setAccountToDelete(item.id);
                setIsAsking(true);
              }}
            />
          )}
        />
      )}
      <FooterButton
        title="add_bank_account"
        footerButtonStyle={styles.foot}
        titleStyle={Typography.size.smallU()}
        onPress={() => navigate('WalletAddBankAccountScreen')}
      />
      <VarkoAlert
        visible={isAsking}
        visibleFun={() => setIsAsking(false)}
        message="delete_bank_msg"
        intlType="wallet"
        onYesPress={deleteAccount}
      />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  heading: { marginHorizontal: 20, marginBottom: 16 },
  loader: { justifyContent: 'center' },
  list: { flexGrow: 1, paddingHorizontal: 20 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 12 },
  foot: { flexGrow: 0, paddingHorizontal: 20, paddingVertical: 12 },
});
