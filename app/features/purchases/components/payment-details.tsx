import { StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import { useKuwaitTime } from '#/core/kuwait-time';
import type { OrderRecord } from '#/core/records';
import { Section } from '#/features/checkout/components/section';
import { useMoney } from '#/features/checkout/components/use-money';
import { checkPaymentTypeUsed } from '#/features/purchases/state/order-payments';
import { quietTextColor } from '#/theme/colors';

/** `title` is a key of the namespace "product". */
const Detail = ({ title, value }: { title: string; value?: string }) => (
  <View style={styles.detail}>
    <T title={title} intlType="product" color={quietTextColor} />
    <T isPlain title={value} />
  </View>
);

interface PaymentDetailsProps {
  data: OrderRecord['paymentTransaction'];
  /** The currency of the order, if it isn't that of the chosen country. */
  currencyCode?: string;
}

/** How an order was paid: through the payment service, from the wallet, or by both. */
export function PaymentDetails({ data, currencyCode }: PaymentDetailsProps) {
  const { gateway, wallet } = checkPaymentTypeUsed(data);
  const { money } = useMoney(currencyCode);
  const kuwaitTime = useKuwaitTime();
  const paidOn = (gateway ?? wallet)?.transactionDate;
  const { Result, PaymentID, TranID, Ref } = gateway?.gatewayResponse ?? {};
  return (
    <Section title="payment_details">
      <Detail
        title="payment_method"
        value={gateway ? gateway.paymentMethod?.name : wallet?.gatewayResponse?.paymentMode}
      />
      {gateway && (
        <>
          <Detail title="result" value={Result} />
          <Detail title="payment_id" value={PaymentID} />
          <Detail title="transaction_id" value={TranID} />
          <Detail title="ref" value={Ref} />
          <Detail title="transaction_amount" value={money(gateway.amount)} />
        </>
      )}
      <Detail title="transaction_date_and_time" value={paidOn && kuwaitTime(paidOn)} />
      {wallet && <Detail title="varko_wallet_balance" value={money(wallet.amount)} />}
    </Section>
  );
}

const styles = StyleSheet.create({ detail: { gap: 2, paddingVertical: 6 } });
