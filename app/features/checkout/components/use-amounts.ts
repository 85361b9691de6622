import { useSelector } from 'react-redux';
import type { ProductRecord } from '#/core/records';
import { amountsOf } from '#/features/checkout/state/amounts';
import { checkoutStateSelector } from '#/features/checkout/state/checkout-selectors';
import { useMoney } from './use-money';

/** The amounts of the open checkout, for every section that shows some, with the means to write them. */
export function useAmounts(product: ProductRecord, offerPrice?: number) {
  const { selectedCouponCode: coupon, walletData, useWalletBalance } = useSelector(checkoutStateSelector);
  const { code, decimals, billed, asSent } = useMoney(product.currency);
  const [wallet] = walletData;
  // A wallet in the money of another country can't pay for this.
  const balance = wallet?.currency === code ? wallet.amount : 0;
  const usesWallet = useWalletBalance && balance > 0;
  return {
    ...amountsOf({ product, offerPrice, coupon, balance, usesWallet, decimals }),
    balance,
    usesWallet,
    coupon,
    billed,
    asSent,
  };
}
