import { showFlashMessage } from '#/core/flash-messages';

/** Says that nobody knows whether an order has gone through, and where the buyer can look before paying again. */
export const warnOfUnconfirmedOrder = () =>
  showFlashMessage({
    type: 'warning',
    message: 'order_unconfirmed',
    description: 'order_unconfirmed_hint',
    ns: 'product',
    autoHide: false,
  });
