import { useLayoutEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { useCurrency } from '#/components/amount';
import { Input, Loader, ScrolledContainer, T, VarkooDivider } from '#/components/basic';
import { FooterButton, FormErrorMessage, MessageModal } from '#/components/composite';
import { FailureNote } from '#/components/failure-note';
import { ForwardChevron } from '#/components/forward-chevron';
import { goBackLater } from '#/core/navigation/go-back-later';
import { navigate } from '#/core/navigation/navigation-service';
import { useSlice } from '#/core/store/use-slice';
import { useKnownBalance } from '#/features/wallet/components/use-known-balance';
import { WalletBalanceCard } from '#/features/wallet/components/wallet-balance-card';
import { WalletBalanceWithdrawalSummary } from '#/features/wallet/components/wallet-balance-withdrawal-summary';
import { WalletSelectAccountModal } from '#/features/wallet/components/wallet-select-account-modal';
import { walletStateSelector } from '#/features/wallet/state/wallet-selectors';
import { walletWithdrawalStateSelector } from '#/features/wallet/state/wallet-withdrawal-selectors';
import {
  WalletWithdrawalActions,
  walletWithdrawalReducer,
} from '#/features/wallet/state/wallet-withdrawal-slice';
import { readAmount } from '#/features/wallet/state/withdrawal-amount';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

/** Asks for money to be sent from the wallet to a bank account. */
export default function WalletWithdrawal() {
  useSlice('walletWithdrawal', walletWithdrawalReducer);
  const loadBalance = useKnownBalance();
  const dispatch = useDispatch();
  const { symbol = '' } = useCurrency() ?? {};
  const wallet = useSelector(walletStateSelector);
  const balance = Number(wallet.walletData[0]?.amount) || 0;
  const isBalanceKnown = wallet.lastUpdated !== null;
  const { withdrawalAccounts, selectedAccount, isLoading, isDone, message, messageType } = useSelector(
    walletWithdrawalStateSelector,
  );
  const [typed, setTyped] = useState('');
  const [isChoosing, setIsChoosing] = useState(false);
  const { amount, error } = readAmount(typed, balance, symbol);

  useLayoutEffect(() => {
    dispatch(WalletWithdrawalActions.resetWalletWithdrawal());
    dispatch(WalletWithdrawalActions.getWithdrawalAccountRequest());
  }, [dispatch]);

  const withdrawalRequestSubmit = () => {
    if (amount === undefined || !selectedAccount) return;
    dispatch(
      WalletWithdrawalActions.createWithdrawalRequest({
        amount,
        currency: symbol,
        userWithdrawalAccountId: selectedAccount.id,
      }),
    );
  };
  const hideMessageModal = () => {
    if (messageType === 'Success') goBackLater();
    dispatch(WalletWithdrawalActions.resetMessage());
  };

  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <WalletBalanceCard />
        {!isBalanceKnown && wallet.hasFailed && !wallet.isLoading && <FailureNote onRetry={loadBalance} />}
        <View style={styles.form}>
          <T title="amount" intlType="wallet" textStyle={Typography.style.standardBold()} />
          <Input
            placeholder="enter_amount"
            intlType="wallet"
            keyboardType="decimal-pad"
            value={typed}
            onChangeText={setTyped}
            rightIcon={<T isPlain title={symbol} size={16} />}
          />
          {/* After a success the balance is a new one, which says nothing of the amount that was sent. */}
          {error && isBalanceKnown && !isDone && (
            <FormErrorMessage
              errorMessage={error.text}
              value={error.value}
              value2={error.value2}
              errorStyle={styles.error}
            />
          )}
          {withdrawalAccounts.length === 0 && isLoading ? (
            // Nobody is asked for an account before it is known that there is none.
            <View style={styles.account} />
          ) : withdrawalAccounts.length > 0 ? (
            <Pressable role="button" style={styles.account} onPress={() => setIsChoosing(true)}>
              <View style={styles.texts}>
                <T title="select_account" intlType="wallet" size={16} />
                {selectedAccount && <T isPlain title={selectedAccount.nameOnAccount} />}
                {selectedAccount && (
                  <T isPlain title={selectedAccount.accountNumber ?? selectedAccount.ibanNumber} />
                )}
              </View>
              <ForwardChevron />
            </Pressable>
          ) : (
            <Pressable
              role="link"
              style={styles.account}
              onPress={() => navigate('WalletPaymentAccountsScreen')}
            >
              <T title="add_bank_account" intlType="wallet" size={16} />
              <ForwardChevron />
            </Pressable>
          )}
        </View>
        <VarkooDivider />
        <WalletBalanceWithdrawalSummary amount={amount} />
      </KeyboardAwareScrollView>
      <FooterButton
        title="request_withdrawal"
        intlType="wallet"
        disabled={amount === undefined || error !== undefined || !selectedAccount || isLoading || isDone}
        footerButtonStyle={styles.foot}
        onPress={withdrawalRequestSubmit}
      />
      <Loader isVisible={isLoading} />
      <WalletSelectAccountModal
        title="select_account"
        visible={isChoosing}
        visibleFun={() => setIsChoosing(false)}
      />
      <MessageModal
        // It waits for its own screen: closing it goes back from there.
        visible={Boolean(message)}
        visibleFun={hideMessageModal}
        message={message}
        intlType="wallet"
        type={messageType}
      />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 20, flexGrow: 1, paddingBottom: 24 },
  form: { gap: 8, marginTop: 28, marginHorizontal: 20 },
  error: { width: 'auto', alignSelf: 'flex-start' },
  account: { ...Mixins.rowBetween, minHeight: 56, paddingVertical: 12 },
  texts: { gap: 4 },
  foot: { flexGrow: 0, paddingHorizontal: 20, paddingVertical: 12 },
});
