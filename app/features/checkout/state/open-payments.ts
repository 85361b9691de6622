import { storageRead, storageWrite } from '#/core/base/storage';
import { flashUnconfirmed, takeBackUnconfirmed } from '#/core/explain-failure';
import type { Id, OrderRecord } from '#/core/records';

/**
 * The payments whose outcome their buyers don't know yet: the user who pays, by order. The phone keeps them, since it can
 * end the app while the buyer reads the bank's SMS. At the next start, the item would otherwise wait to be bought again.
 */
type OpenPayments = Record<Id, Id>;

const key = 'openPayments';
const warning = 'order_unconfirmed';
/** The orders that the warning on the screen is about. One whose id never came is called ''. */
const warnedOf = new Set<Id>();

/** Each change waits for the one before, which it would otherwise undo. */
let lastChange: Promise<unknown> = Promise.resolve();
const change = (update: (payments: OpenPayments) => OpenPayments | Promise<OpenPayments>) => {
  lastChange = lastChange.then(async () =>
    storageWrite(key, await update((await storageRead<OpenPayments>(key)) ?? {})),
  );
};
const forget = (orderIds: readonly Id[]) =>
  change((payments) =>
    Object.fromEntries(Object.entries(payments).filter(([orderId]) => !orderIds.includes(orderId))),
  );

/** The payment page of an order has opened, or nobody knows whether there is an order. */
export const beginPayment = (orderId: Id = '') =>
  change(async (payments) => ({ ...payments, [orderId]: (await storageRead<Id>('userId')) ?? '' }));

/** Warns that an order may go through, or its payment. Until the buyer taps the warning, it shows at every start. */
export function warnOfPayment(orderId: Id = '') {
  warnedOf.add(orderId);
  flashUnconfirmed(warning, 'product', () => {
    forget([...warnedOf]);
    warnedOf.clear();
  });
}

/** These payments have their outcome, so that nobody needs to be warned of them. The warning stays for any other one. */
export function endPayments(...orderIds: Id[]) {
  forget(orderIds);
  orderIds.forEach((orderId) => warnedOf.delete(orderId));
  if (warnedOf.size === 0) takeBackUnconfirmed(warning);
}

/** The same for payments of which a loaded order tells. An unpaid one can still go through. */
export const endPaymentsOf = (orders: readonly OrderRecord[]) =>
  endPayments(...orders.filter(({ status }) => status !== 'unpaid').map(({ id }) => id));

/** Takes the warnings of one user away, whom they concern alone. */
export function hideOpenPayments() {
  warnedOf.clear();
  takeBackUnconfirmed(warning);
}

/** The orders that a user was paying when the app ended, or hasn't looked after since. */
export async function openPaymentsOf(userId: Id | null) {
  const payments = (await storageRead<OpenPayments>(key)) ?? {};
  return Object.keys(payments).filter((orderId) => payments[orderId] === userId);
}
