import type { Coupon, Currency, ProductRecord } from '#/core/records';
import { priceToPay } from '#/features/product/state/price-to-pay';
import type { TextValues } from '#/i18n/translate';
import type { CheckoutState } from './checkout-slice';

/**
 * What the buyer sees before paying. The marketplace prices the order itself, by the same rules. All amounts are in one
 * currency, of which `decimals` are written.
 */

/** An amount as it is written. Zero is an amount too. */
export const roundOff = (amount: number | null | undefined, decimals: number) =>
  (Number(amount) || 0).toFixed(decimals);

/** An amount in the order of the language: Arabic begins with the currency. No line ends between the two. */
export const amountInWords = (
  t: (key: string, values: TextValues) => string,
  amount: number,
  decimals: number,
  symbol?: string,
) => t('money_dynamic', { value: roundOff(amount, decimals), value2: symbol }).replace(' ', '\u00a0');

const rounded = (amount: number, decimals: number) => Number(roundOff(amount, decimals));

/** The price of an accepted offer. A link can bring anything in its place: that counts as no offer. */
export function offerPriceOf(given: unknown): number | undefined {
  const price = Number(given);
  return Number.isFinite(price) && price > 0 ? price : undefined;
}

/** What a coupon takes off a price: at most its own limit, if it has one, and never more than the price. */
export function calculateCouponValue(coupon: Coupon | null, price: number, decimals: number) {
  if (!coupon) return 0;
  const { discountType, discountValue, maximumDiscount } = coupon;
  const discounts = { percent: (discountValue / 100) * price, flat: discountValue };
  const discount = Object.hasOwn(discounts, discountType) ? discounts[discountType] : 0;
  return rounded(Math.min(discount, maximumDiscount || Infinity, price), decimals);
}

export const calculateTotalPrice = (price: number, couponValue: number, decimals: number) =>
  rounded(price - couponValue, decimals);

/** The part of the wallet that an order uses up. */
export const calculateWalletBalanceUsed = (balance: number, total: number, decimals: number) =>
  rounded(Math.min(balance, total), decimals);

export interface Purchase {
  product: Pick<ProductRecord, 'salePrice' | 'discountedPrice'>;
  offerPrice?: number;
  coupon: Coupon | null;
  /** What the wallet holds, and whether the buyer wants to use it. */
  balance: number;
  usesWallet: boolean;
  decimals: number;
}

/** Every amount of a checkout. */
export function amountsOf({ product, offerPrice, coupon, balance, usesWallet, decimals }: Purchase) {
  const price = offerPrice ?? priceToPay(product);
  const couponValue = calculateCouponValue(coupon, price, decimals);
  const total = calculateTotalPrice(price, couponValue, decimals);
  const walletPart = calculateWalletBalanceUsed(balance, total, decimals);
  return { couponValue, total, walletPart, toPay: rounded(total - (usesWallet ? walletPart : 0), decimals) };
}

export type Choices = Pick<CheckoutState, 'selectedCouponCode' | 'walletData' | 'useWalletBalance'>;

/** Every amount of a checkout where the buyer has made these choices. */
export function amountsAt(
  { selectedCouponCode: coupon, walletData: [wallet], useWalletBalance }: Choices,
  product: ProductRecord,
  offerPrice: number | undefined,
  currency: Currency | undefined,
) {
  // A wallet in the money of another country can't pay for this.
  const balance = wallet && wallet.currency === currency?.code ? wallet.amount : 0;
  const usesWallet = useWalletBalance && balance > 0;
  const decimals = currency?.digitsAfterDecimal ?? 0;
  return {
    ...amountsOf({ product, offerPrice, coupon, balance, usesWallet, decimals }),
    balance,
    usesWallet,
  };
}
