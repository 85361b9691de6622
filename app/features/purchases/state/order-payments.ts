import { itemsOf } from '#/core/base/items-of';
import type { OrderRecord, PaymentTransaction } from '#/core/records';

const isFromWallet = ({ gatewayResponse }: PaymentTransaction) => gatewayResponse?.paymentMode === 'Wallet';

/** The payment through the payment service and the one from the wallet. An order can have either, or both. */
export function checkPaymentTypeUsed(payments: OrderRecord['paymentTransaction']) {
  const all = itemsOf(payments);
  return {
    // A payment that was tried again comes last.
    gateway: all.filter((payment) => !isFromWallet(payment)).at(-1),
    wallet: all.filter(isFromWallet).at(-1),
  };
}
