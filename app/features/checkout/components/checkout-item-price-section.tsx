import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { VarkooDivider } from '#/components/basic';
import { percentFunc } from '#/core/base/converters';
import type { ProductRecord } from '#/core/records';
import { checkoutStateSelector } from '#/features/checkout/state/checkout-selectors';
import { priceToPay } from '#/features/product/state/price-to-pay';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import { PriceLine } from './price-line';
import { Section } from './section';
import { useAmounts } from './use-amounts';

interface CheckoutItemPriceSectionProps {
  data: ProductRecord;
  offerPrice?: number;
}

/** How the amount to pay comes about. */
export function CheckoutItemPriceSection({ data, offerPrice }: CheckoutItemPriceSectionProps) {
  const { rateAndFeesData } = useSelector(checkoutStateSelector);
  const t = useTranslation('product');
  const { coupon, couponValue, usesWallet, walletPart, toPay, billed, asSent } = useAmounts(data, offerPrice);
  const { salePrice } = data;
  const lowered = priceToPay(data);
  const taxRate = rateAndFeesData?.taxRate ?? 0;
  return (
    <Section>
      <PriceLine title="item_price" amount={billed(salePrice)} />
      {offerPrice !== undefined && <PriceLine title="offer_price" amount={billed(offerPrice)} />}
      {lowered !== salePrice && (
        <PriceLine
          title="discount_percent"
          value={percentFunc(salePrice, lowered)}
          amount={billed(lowered)}
        />
      )}
      {coupon && (
        <PriceLine
          title="coupon_discount"
          value={billed(couponValue)}
          amount={billed(-couponValue)}
          amountStyle={styles.saving}
        />
      )}
      <PriceLine title="delivery" amount={t('free')} />
      {taxRate > 0 && <PriceLine title="tax" amount={asSent(taxRate)} />}
      {usesWallet && <PriceLine title="varko_wallet_balance" amount={billed(-walletPart)} />}
      <VarkooDivider small marginStyle={styles.divider} />
      <PriceLine title="you_Pay" amount={billed(toPay)} textStyle={Typography.style.standardBold()} />
      <VarkooDivider small marginStyle={styles.divider} />
    </Section>
  );
}

const styles = StyleSheet.create({
  saving: { color: Colors.primaryColor },
  divider: { marginVertical: 8 },
});
