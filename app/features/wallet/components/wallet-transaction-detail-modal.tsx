import { StyleSheet, View } from 'react-native';
import { useCurrency } from '#/components/amount';
import { T } from '#/components/basic';
import { BottomSheet } from '#/components/composite';
import { useLocalDate } from '#/core/local-date';
import type { WalletTransaction } from '#/core/records';
import { withdrawalStatus } from '#/features/wallet/state/withdrawal-status';
import { quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

interface WalletTransactionDetailModalProps {
  visible: boolean;
  visibleFun: () => void;
  data: WalletTransaction | null;
}

/** Everything that is known of one movement of money. */
export function WalletTransactionDetailModal({
  visible,
  visibleFun,
  data,
}: WalletTransactionDetailModalProps) {
  const { symbol = '', digitsAfterDecimal = 0 } = useCurrency() ?? {};
  const localDate = useLocalDate();
  const amount = parseFloat(String(data?.amount));
  return (
    <BottomSheet
      visible={visible}
      visibleFun={visibleFun}
      title="transaction_detail"
      intlType="wallet"
      modalStyle={styles.sheet}
    >
      {data && (
        <View style={styles.lines}>
          <Line label="date" value={localDate(data.date).format('{numeric-uk} {time-24}')} isPlain />
          <Line label="currency" value={symbol} isPlain />
          <Line label="transaction_type" value={data.transactionType} />
          <Line
            label="amount"
            value={Number.isNaN(amount) ? '' : amount.toFixed(digitsAfterDecimal)}
            isPlain
          />
          {data.withdrawalRequestId && (
            <Line label="status" value={withdrawalStatus(data.withdrawalRequest)} />
          )}
          {data.withdrawalRequest?.transactionReference && (
            <Line label="transaction_id" value={data.withdrawalRequest.transactionReference} isPlain />
          )}
        </View>
      )}
    </BottomSheet>
  );
}

/** Label and value are keys of the namespace "wallet"; a plain value is the text itself. */
const Line = ({ label, value, isPlain }: { label: string; value: string; isPlain?: boolean }) => (
  <View style={styles.line}>
    <T title={label} intlType="wallet" color={quietTextColor} size={16} />
    <T
      title={value}
      intlType="wallet"
      isPlain={isPlain}
      textStyle={[Typography.style.standardU(), styles.value]}
    />
  </View>
);

const styles = StyleSheet.create({
  sheet: { minHeight: '50%' },
  lines: { marginTop: 12 },
  line: { ...Mixins.rowBetween, gap: 16, minHeight: 44 },
  value: { flexShrink: 1 },
});
