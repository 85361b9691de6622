import { Pressable, StyleSheet, View } from 'react-native';
import { Amount } from '#/components/amount';
import { ProductImageOptimized, T } from '#/components/basic';
import { useLocalDate } from '#/core/local-date';
import type { WalletTransaction } from '#/core/records';
import { Colors, quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';

interface WalletHistoryItemProps {
  data: WalletTransaction;
  onPress: () => void;
}

/** One movement of money. What came in shows the order that it came from. */
export function WalletHistoryItem({ data, onPress }: WalletHistoryItemProps) {
  const { transactionType, date, narration, amount, currency, order } = data;
  const localDate = useLocalDate();
  const isDebit = transactionType === 'debit';
  const isCredit = transactionType === 'credit';
  const color = isDebit ? Colors.dangerRed : Colors.textColor;
  return (
    <Pressable role="button" style={styles.row} onPress={onPress}>
      {isCredit && (
        <ProductImageOptimized
          isThumb
          useFallback
          url={order?.productDetails?.images?.[0]}
          style={styles.picture}
        />
      )}
      <View style={styles.texts}>
        <T isPlain title={localDate(date).format('{date} {month-short}, {year}')} size={14} />
        {isCredit && <T title="order" intlType="wallet" value={order?.orderNumber ?? ''} size={14} />}
        <T isPlain title={narration} size={14} color={quietTextColor} />
      </View>
      <View style={styles.amount}>
        <Amount
          withCode
          price={amount}
          currencyCode={currency}
          textStyle={[Typography.style.standardBold(), { color }]}
        />
        <T title={isDebit ? 'debited' : 'credited'} intlType="wallet" size={14} color={color} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 72,
    paddingVertical: 12,
    marginHorizontal: 20,
    borderBottomWidth: 1,
    borderColor: Colors.borderListColor,
  },
  picture: { width: 90, height: 110, borderRadius: 8 },
  texts: { flex: 1, gap: 6 },
  amount: { alignItems: 'flex-end', gap: 6 },
});
