/*
 * Lets a seller work through the orders that buyers have placed: list them, accept or reject a
 * paid one, pack an accepted one, and print two PDF papers. The routes reach an order through
 * `sales`, so an order of another seller is as unknown here as an id that does not exist. Before a
 * status changes, `saleIn` checks the present one, and `moveOrder` then makes the change.
 */
import type { OrderStatus } from '#/core/records';
import { find, type Call, type Routes } from './call';
import type { Order } from './marketplace';
import { moveOrder, orderRecord } from './orders';
import { pdf } from './pdf';
import { badRequest, notFound, unprocessable } from './refusals';
import { saleEarning } from './selling-prices';
import { ownSeller } from './selling-seller';

/** What buyers have ordered from the caller, what changed last first. */
function sales(call: Call): Order[] {
  const seller = ownSeller(call);
  const { orderNumber } = call.filter().where ?? {};
  // The filters build a new array, so the sorting below leaves `market.orders` in its own order.
  // Without an order number in the filter, all of the seller's orders but the unpaid ones stay.
  return call.market.orders
    .filter(({ listing, status }) => listing.seller === seller && status !== 'unpaid')
    .filter((order) => orderNumber === undefined || order.orderNumber === orderNumber)
    .sort((a, b) => b.modifiedOn.localeCompare(a.modifiedOn));
}
const sale = (call: Call) =>
  find(sales(call), call.path.orderId, () => notFound('You have no such order.', 'ليس لديك طلب كهذا.'));

/** An order that can still take the step: another phone of the seller may have been faster. */
function saleIn(call: Call, status: OrderStatus): Order {
  const order = sale(call);
  // If two phones accept the same paid order, the first moves it to "accepted". The second then
  // finds "accepted" instead of "paid" and gets this refusal, so a step is not taken twice.
  if (order.status !== status) {
    throw unprocessable('This order has moved on already.', 'لقد تغيّرت حالة هذا الطلب.');
  }
  return order;
}

/** The papers exist once a courier has been called. */
function collected(call: Call): Order {
  const order = sale(call);
  // The date is tested and not the status, so an order that has moved on from "packed" keeps its
  // papers.
  if (!order.dates.packedDate) throw notFound('This order is not packed yet.', 'لم يُجهّز هذا الطلب بعد.');
  return order;
}

/**
 * Three decimals even for round amounts: 12.5 with the currency "KWD" becomes "12.500 KWD".
 */
const money = ({ currency }: Order, amount: number) => `${amount.toFixed(3)} ${currency}`;

export const deskOrderRoutes: Routes = {
  'GET api/Sellers/:sellerId/orders': (call) =>
    call.page(sales(call)).map((order) => orderRecord(call, order)),
  'GET api/Sellers/:sellerId/orders/:orderId': (call) => orderRecord(call, sale(call)),

  'POST api/Sellers/:sellerId/orders/:orderId/accept': (call) =>
    moveOrder(call.market, saleIn(call, 'paid'), 'accepted'),
  'POST api/Sellers/:sellerId/orders/:orderId/reject': (call) => {
    const order = saleIn(call, 'paid');
    // The reason is stored before the move, so `moveOrder` already finds it on the order.
    order.rejectionReason = call.text('reason');
    moveOrder(call.market, order, 'rejected');
  },
  'POST api/Sellers/:sellerId/orders/:orderId/packed': (call) => {
    const order = saleIn(call, 'accepted');
    // Takes a single slot as well as a list of them, of which the first counts. A missing slot
    // gives `[undefined]`, which the check below refuses before the order is touched. A slot of `{
    // time: '8 am' }` without a display name is stored as "8 am".
    const [slot] = [call.body.pickupSlot].flat() as { time?: unknown; displayName?: unknown }[];
    if (typeof slot?.time !== 'string') throw badRequest('"pickupSlot" must hold a time.');
    // The label, which is printed in English, names the slot as couriers know it.
    order.pickupSlot = String(slot.displayName ?? slot.time);
    moveOrder(call.market, order, 'packed');
  },
  'POST api/Sellers/:sellerId/orders-return/:orderId/acknowledge': (call) => {
    if (sale(call).returns.length === 0) {
      throw unprocessable('Nothing of this order comes back.', 'لا يوجد إرجاع لهذا الطلب.');
    }
  },

  'GET api/Sellers/:sellerId/orders/:orderId/download-shipping-label': (call) => {
    const order = collected(call);
    // Both addresses are optional, and so are their parts. What is missing is filtered out before
    // the joining, so no stray commas are printed.
    const { shippingAddress: to, pickupAddress: from } = order;
    return pdf([
      { text: 'Varko', size: 28, bold: true },
      { text: `Parcel ${order.orderNumber}`, size: 22, bold: true },
      { text: `To: ${order.buyer.displayName}`, size: 16 },
      { text: [to?.street, to?.building, to?.area?.name, to?.city?.name].filter(Boolean).join(', ') },
      { text: `From: ${order.listing.seller.account.displayName}`, size: 16 },
      { text: [from?.street, from?.building, from?.area?.name, from?.city?.name].filter(Boolean).join(', ') },
      { text: `Pickup: ${order.pickupSlot ?? 'as agreed'}` },
    ]);
  },
  'GET api/Sellers/:sellerId/orders/:orderId/download-seller-note': (call) => {
    const order = collected(call);
    return pdf([
      { text: 'Varko', size: 28, bold: true },
      { text: `Seller invoice ${order.orderNumber}`, size: 16 },
      { text: order.listing.title.en ?? '', bold: true },
      { text: `Price: ${money(order, order.price)}` },
      { text: `Your earning: ${money(order, saleEarning(order))}`, size: 16, bold: true },
    ]);
  },
};
