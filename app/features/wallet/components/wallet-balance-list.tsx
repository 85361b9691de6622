import { Fragment } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useDispatch, useSelector } from 'react-redux';
import { useCurrency } from '#/components/amount';
import { T, VarkooDivider } from '#/components/basic';
import { RootScreenActions } from '#/core/session/root-slice';
import { walletStateSelector } from '#/features/wallet/state/wallet-selectors';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

/** The money that is on its way: to the wallet, and from it to a bank. */
export function WalletBalanceList({ loading }: { loading: boolean }) {
  const dispatch = useDispatch();
  const [wallet] = useSelector(walletStateSelector).walletData;
  const { digitsAfterDecimal = 3 } = useCurrency() ?? {};
  if (loading) return null;
  const rows = [
    { label: 'pending_balance', amount: wallet?.earnings },
    { label: 'withdrawal_request', amount: wallet?.withdrawalRequest },
  ];
  return (
    <>
      <T
        role="heading"
        title="pending"
        intlType="wallet"
        textStyle={[Typography.style.header1(), styles.heading]}
      />
      {rows.map(({ label, amount }) => (
        <Fragment key={label}>
          <Pressable
            role="button"
            style={styles.row}
            onPress={() => dispatch(RootScreenActions.infoModalOpen(label))}
          >
            <T title={label} intlType="wallet" size={16} />
            <Ionicons aria-hidden name="information-circle-outline" size={20} color={Colors.textColor} />
            {amount !== undefined && (
              <T
                title="money_dynamic"
                // A sum can come as 5.300000000000001: what lies behind the currency's last decimal is an error.
                value={Number(Number(amount).toFixed(digitsAfterDecimal))}
                value2={wallet?.currency}
                size={16}
                textStyle={styles.amount}
              />
            )}
          </Pressable>
          <VarkooDivider small noMargin marginStyle={styles.line} />
        </Fragment>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: 28, marginBottom: 4, marginHorizontal: 20 },
  row: { ...Mixins.rowStart, gap: 8, minHeight: 56, marginHorizontal: 20 },
  amount: { marginStart: 'auto' },
  line: { marginHorizontal: 20 },
});
