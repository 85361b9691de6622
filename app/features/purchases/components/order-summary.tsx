import { StyleSheet } from 'react-native';
import { VarkooDivider } from '#/components/basic';
import { itemsOf } from '#/core/base/items-of';
import { percentFunc } from '#/core/base/converters';
import type { OrderRecord } from '#/core/records';
import { PriceLine } from '#/features/checkout/components/price-line';
import { Section } from '#/features/checkout/components/section';
import { useMoney } from '#/features/checkout/components/use-money';
import { priceToPay } from '#/features/product/state/price-to-pay';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';

/** How the total of an order came about. */
export function OrderSummary({ data }: { data: OrderRecord }) {
  const t = useTranslation('product');
  const { money, billed, asSent } = useMoney(data.currency);
  const { productDetails: product, offerId, coupon, useWallet, price } = data;
  const priceDiscount = Number(data.priceDiscount ?? 0);
  const salePrice = product?.salePrice;
  const lowered = product && priceToPay(product);
  const fromWallet = itemsOf(data.paymentTransaction).find(
    ({ gatewayResponse }) => gatewayResponse?.paymentMode === 'Wallet',
  );
  return (
    <Section title="order_summary">
      <PriceLine title="item_price" amount={money(salePrice)} />
      {/* The order's price is what a coupon has left of the offer. */}
      {offerId ? <PriceLine title="offer_price" amount={billed(Number(price) + priceDiscount)} /> : null}
      {salePrice && lowered && lowered !== salePrice ? (
        <PriceLine
          title="discount_percent"
          value={percentFunc(salePrice, lowered)}
          amount={billed(lowered)}
        />
      ) : null}
      {coupon ? (
        <PriceLine
          title="coupon_discount"
          value={asSent(priceDiscount)}
          amount={billed(-priceDiscount)}
          amountStyle={styles.saving}
        />
      ) : null}
      <PriceLine title="delivery" amount={t('free')} />
      {useWallet && fromWallet && (
        <PriceLine title="varko_wallet_balance" amount={billed(fromWallet.amount)} />
      )}
      <VarkooDivider small marginStyle={styles.divider} />
      <PriceLine title="order_total" amount={money(price)} textStyle={Typography.style.standardBold()} />
      <VarkooDivider small marginStyle={styles.divider} />
    </Section>
  );
}

const styles = StyleSheet.create({
  saving: { color: Colors.primaryColor },
  divider: { marginVertical: 8 },
});
