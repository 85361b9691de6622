import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCurrency } from '#/components/amount';
import { Spinner, T } from '#/components/basic';
import { FailureNote } from '#/components/composite';
import type { TProps } from '#/components/text';
import type { PriceBreakdown } from '#/core/records';
import { isRTL } from '#/platform/direction';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

/** A deducted amount, which has its decimals already: the minus sign stands where the reader starts. */
export function formatValue(value: string, isRightToLeft: boolean) {
  const isDeducted = Number(value) > 0;
  if (isRightToLeft) return isDeducted ? `${value} -` : value;
  return isDeducted ? `- ${value}` : ` ${value}`;
}

interface RowProps extends Pick<TProps, 'title' | 'intlType' | 'textStyle'> {
  isLoading: boolean;
  /** The amount with its currency. */
  children: ReactNode;
}

const Row = ({ isLoading, children, textStyle, ...label }: RowProps) => (
  <View style={styles.row}>
    <T {...label} textStyle={[styles.label, textStyle]} />
    <View style={styles.amount}>{isLoading ? <Spinner size="small" /> : children}</View>
  </View>
);

interface SellPriceBreakupSectionProps {
  /** The currency of an item that exists already. */
  currencyCode?: string;
  /** Only the price itself, until the marketplace has reckoned with it. */
  breakdown: Partial<PriceBreakdown>;
  isLoading: boolean;
  onRetry: () => void;
}

/** What the marketplace reckons from the seller's price: its fee, the delivery, and what is left for the seller. */
export function SellPriceBreakupSection({
  currencyCode,
  breakdown,
  isLoading,
  onRetry,
}: SellPriceBreakupSectionProps) {
  const { symbol, digitsAfterDecimal } = useCurrency(currencyCode) ?? {};
  const { salePrice, commissionAmount, shippingPrice, price } = breakdown;
  if (!(Number(salePrice) > 0)) return null;

  const written = (value?: number) => Number(value).toFixed(digitsAfterDecimal);
  const deducted = (value?: number) => formatValue(written(value), isRTL());
  // A calculation that failed leaves nothing but the price itself, and an offer to try again.
  const isKnown = isLoading || price !== undefined;
  return (
    <View style={styles.section}>
      <Row title="selling_price" intlType="sell" isLoading={isLoading}>
        <T title="money_dynamic" value={written(salePrice)} value2={symbol} />
      </Row>
      {isKnown && (
        <>
          <Row title="service_fee_advertising_cost" intlType="sell" isLoading={isLoading}>
            <T
              title="dynamic_commission"
              intlType="sell"
              value2={deducted(commissionAmount)}
              value3={symbol}
            />
          </Row>
          {typeof shippingPrice === 'number' && (
            <Row title="delivery" intlType="product" isLoading={isLoading}>
              <T title="money_dynamic" value={deducted(shippingPrice)} value2={symbol} />
            </Row>
          )}
          <View style={styles.line} />
          <Row
            title="your_earning"
            intlType="sell"
            isLoading={isLoading}
            textStyle={Typography.weights.boldU()}
          >
            <T
              title="money_dynamic"
              value={written(price)}
              value2={symbol}
              textStyle={Typography.weights.boldU()}
            />
          </Row>
        </>
      )}
      {!isKnown && <FailureNote onRetry={onRetry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10, marginTop: 20, padding: 16, borderRadius: 8, backgroundColor: Colors.lightGrey },
  row: { ...Mixins.rowBetween, gap: 16, minHeight: 24 },
  label: { flexShrink: 1, textTransform: 'capitalize' },
  // In a narrow window the label takes a second line, never the amount.
  amount: { flexShrink: 0 },
  line: { height: 1, backgroundColor: Colors.verticalLineColor },
});
