import { itemsOf } from '#/core/base/items-of';
import type { OrderRecord } from '#/core/records';

const gatewayMethods = ['KNET', 'Credit Card'];

/** The payment through the payment service and the one from the wallet. An order can have either, or both. */
export function checkPaymentTypeUsed(payments: OrderRecord['paymentTransaction']) {
  const all = itemsOf(payments);
  return {
    // A payment that was tried again comes last.
    gateway: all.filter(({ paymentMethod }) => gatewayMethods.includes(paymentMethod?.name ?? '')).at(-1),
    wallet: all.filter(({ gatewayResponse }) => gatewayResponse?.paymentMode === 'Wallet').at(-1),
  };
}
