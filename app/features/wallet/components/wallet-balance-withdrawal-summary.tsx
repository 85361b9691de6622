import { StyleSheet, View } from 'react-native';
import { Amount } from '#/components/amount';
import { T } from '#/components/basic';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

/** What will be withdrawn, in the decimals of its currency. */
export const WalletBalanceWithdrawalSummary = ({ amount }: { amount?: number }) => (
  <View style={styles.line}>
    <T title="total" intlType="wallet" textStyle={Typography.style.standardBold()} />
    <Amount price={amount ?? 0} textStyle={Typography.style.standardBold()} />
  </View>
);

const styles = StyleSheet.create({ line: { ...Mixins.rowBetween, marginHorizontal: 20 } });
