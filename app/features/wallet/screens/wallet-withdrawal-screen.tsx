import { useLayoutEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { useCurrency } from '#/components/amount';
import { Input, Loader, ScrolledContainer, T, VarkooDivider } from '#/components/basic';
import { FailureNote, FooterButton, FormErrorMessage, SliceMessage } from '#/components/composite';
import { ForwardChevron } from '#/components/forward-chevron';
import { goBackLater } from '#/core/navigation/go-back-later';
import { navigate } from '#/core/navigation/navigation-service';
import { useSlice } from '#/core/store/use-slice';
import { useKnownBalance } from '#/features/wallet/components/use-known-balance';
import { WalletBalanceCard } from '#/features/wallet/components/wallet-balance-card';
import { WalletBalanceWithdrawalSummary } from '#/features/wallet/components/wallet-balance-withdrawal-summary';
import { WalletSelectAccountModal } from '#/features/wallet/components/wallet-select-account-modal';
import { walletStateSelector } from '#/features/wallet/state/wallet-selectors';
import {
  walletWithdrawalRootSelector,
  walletWithdrawalStateSelector,
} from '#/features/wallet/state/wallet-withdrawal-selectors';
import {
  WalletWithdrawalActions,
  walletWithdrawalReducer,
} from '#/features/wallet/state/wallet-withdrawal-slice';
import { readAmount } from '#/features/wallet/state/withdrawal-amount';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';
import { sessionRecording } from '#/platform/session-recording';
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
  const hasBalanceFailed = !isBalanceKnown && wallet.hasFailed && !wallet.isLoading;
  const withdrawal = useSelector(walletWithdrawalStateSelector);
  const { selectedAccount, haveAccountsFailed, isDone } = withdrawal;
  const isWaiting = withdrawal.isLoading || withdrawal.isSending;
  const hasAccounts = withdrawal.withdrawalAccounts.length > 0;
  const isFocused = useIsFocused();
  const [typed, setTyped] = useState('');
  const [isChoosing, setIsChoosing] = useState(false);
  const { amount, error } = readAmount(typed, balance, symbol);

  useLayoutEffect(() => sessionRecording.hide(), []);
  useLayoutEffect(() => void dispatch(WalletWithdrawalActions.resetWalletWithdrawal()), [dispatch]);
  // Whoever comes back from the saved accounts may have one by now.
  useLayoutEffect(() => {
    if (isFocused && !hasAccounts) dispatch(WalletWithdrawalActions.getWithdrawalAccountRequest());
  }, [dispatch, isFocused, hasAccounts]);
  const loadAgain = () => {
    loadBalance();
    if (haveAccountsFailed) dispatch(WalletWithdrawalActions.getWithdrawalAccountRequest());
  };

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

  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <WalletBalanceCard />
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
          {haveAccountsFailed || hasBalanceFailed ? (
            <FailureNote onRetry={loadAgain} />
          ) : (
            <AccountRow onChoose={() => setIsChoosing(true)} />
          )}
        </View>
        <VarkooDivider />
        <WalletBalanceWithdrawalSummary amount={amount} />
      </KeyboardAwareScrollView>
      <FooterButton
        title="request_withdrawal"
        intlType="wallet"
        disabled={amount === undefined || error !== undefined || !selectedAccount || isWaiting || isDone}
        footerButtonStyle={styles.foot}
        onPress={withdrawalRequestSubmit}
      />
      <Loader isVisible={isWaiting} />
      <WalletSelectAccountModal
        title="select_account"
        visible={isChoosing}
        visibleFun={() => setIsChoosing(false)}
      />
      <SliceMessage
        slice={walletWithdrawalRootSelector}
        reset={WalletWithdrawalActions.resetMessage}
        onSuccess={goBackLater}
        intlType="wallet"
      />
    </ScrolledContainer>
  );
}

/** The bank account that gets the money. Whoever has none is led to where one can be added. */
function AccountRow({ onChoose }: { onChoose: () => void }) {
  const { withdrawalAccounts, selectedAccount, isLoading } = useSelector(walletWithdrawalStateSelector);
  if (withdrawalAccounts.length > 0) {
    return (
      <Pressable role="button" style={styles.account} onPress={onChoose}>
        <View style={styles.texts}>
          <T title="select_account" intlType="wallet" size={16} />
          {selectedAccount && <T isPlain title={selectedAccount.nameOnAccount} />}
          {selectedAccount && (
            <T isPlain title={selectedAccount.accountNumber ?? selectedAccount.ibanNumber} />
          )}
        </View>
        <ForwardChevron />
      </Pressable>
    );
  }
  // Nobody is asked for an account before it is known that there is none.
  if (isLoading) return <View style={styles.account} />;
  return (
    <Pressable role="link" style={styles.account} onPress={() => navigate('WalletPaymentAccountsScreen')}>
      <T title="add_bank_account" intlType="wallet" size={16} />
      <ForwardChevron />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 20, flexGrow: 1, paddingBottom: 24 },
  form: { gap: 8, marginTop: 28, marginHorizontal: 20 },
  error: { width: 'auto', alignSelf: 'flex-start' },
  account: { ...Mixins.rowBetween, gap: 12, minHeight: 56, paddingVertical: 12 },
  texts: { flexShrink: 1, gap: 4 },
  foot: { flexGrow: 0, paddingHorizontal: 20, paddingVertical: 12 },
});
