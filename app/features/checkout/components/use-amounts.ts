import { useSelector } from 'react-redux';
import { useCurrency } from '#/components/amount';
import type { ProductRecord } from '#/core/records';
import { amountsAt } from '#/features/checkout/state/amounts';
import { checkoutStateSelector } from '#/features/checkout/state/checkout-selectors';
import { useMoney } from './use-money';

/** The amounts of the open checkout, for every section that shows some, with the means to write them. */
export function useAmounts(product: ProductRecord, offerPrice?: number) {
  const checkout = useSelector(checkoutStateSelector);
  const currency = useCurrency(product.currency);
  const { billed, asSent } = useMoney(product.currency);
  return {
    ...amountsAt(checkout, product, offerPrice, currency),
    coupon: checkout.selectedCouponCode,
    billed,
    asSent,
  };
}
