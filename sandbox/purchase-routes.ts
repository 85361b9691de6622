/*
 * Serves the buyer's side of an order: its record, its invoice and its return. Routes find the
 * order through `bought`, which searches the caller's own orders only. A return request is stored
 * in `order.returns`, and the timers of `review` later change that same object, so reading the
 * order again shows the progress until the price is credited.
 */
import type { OrderReturn } from '#/core/records';
import { find, type Call, type Routes } from './call';
import { written } from './checkout-money';
import { newId, type Account, type Marketplace, type Order } from './marketplace';
import { keepUpload } from './media-routes';
import { orderRecord } from './orders';
import { pdf } from './pdf';
import { notFound, unprocessable } from './refusals';
import { credit } from './wallet';

/**
 * Filtering by buyer first gives somebody else's order the same refusal as an order that doesn't
 * exist.
 */
const bought = (call: Call, account: Account) =>
  find(
    call.market.orders.filter(({ buyer }) => buyer === account),
    call.path.orderId,
    () => notFound('You have no such order.', 'ليس لديك طلب كهذا.'),
  );

const money = ({ currency }: Order, amount: number) => `${written(amount, currency)} ${currency}`;

/**
 * Uses the English title because `pdf` replaces characters outside basic Latin with question
 * marks. The first ten characters of the date are its year, month and day.
 */
const invoiceOf = (order: Order) =>
  pdf([
    { text: 'Varko', size: 28, bold: true },
    { text: `Invoice ${order.orderNumber}`, size: 16 },
    { text: `Ordered on ${order.date.slice(0, 10)} by ${order.buyer.displayName}` },
    { text: '' },
    { text: order.listing.title.en ?? '', bold: true },
    { text: `Sold by ${order.listing.seller.account.displayName}` },
    { text: `Price: ${money(order, order.listing.salePrice)}` },
    { text: `Total: ${money(order, order.price)}`, size: 16, bold: true },
  ]);

/**
 * Both delays are in milliseconds. The second starts when the first ends, so the refund comes
 * about 30 seconds after the request.
 */
const reviewAfter = 10_000;
const backAfter = 20_000;

/** Somebody looks at the request, and approves it. Some time later the item is back, and the buyer has the money. */
function review(market: Marketplace, order: Order, request: OrderReturn) {
  const now = () => new Date().toISOString();
  // `unref` lets the process exit while a timer is waiting; the steps that remain are then not
  // carried out.
  setTimeout(() => {
    Object.assign(request, { status: 'approved', approvedDate: now() });
    setTimeout(() => {
      request.returnCompletedDate = now();
      const narration = { en: 'Refund of a returned item', ar: 'استرداد مبلغ منتج مُرجع' };
      credit(market, order.buyer, { amount: order.price, order, narration });
    }, backAfter).unref();
  }, reviewAfter).unref();
}

/** What buyers do with an order once they have paid it. */
export const purchaseRoutes: Routes = {
  'GET api/Users/:userId/orders/:orderId': (call) => orderRecord(call, bought(call, call.owner())),

  'GET api/Users/:userId/orders/:orderId/download-invoice': (call) => {
    const order = bought(call, call.owner());
    if (order.status === 'unpaid') throw notFound('There is no invoice yet.', 'لا توجد فاتورة بعد.');
    return invoiceOf(order);
  },

  'POST api/Orders/:orderId/return-request': async (call) => {
    const order = bought(call, call.signedIn());
    const reason = call.requiredQuery('reason');
    const comment = call.requiredQuery('comment');
    const files = await call.files();
    // Checked after the files have arrived, with no `await` between here and the push below. Two
    // requests sent at once therefore can't both find `returns` empty.
    if (order.status !== 'delivered' || order.returns.length > 0) {
      throw unprocessable('This order can no longer be returned.', 'لم يعد بالإمكان إرجاع هذا الطلب.');
    }
    if (files.length < 1 || files.length > 5) {
      throw unprocessable('Please send 1 to 5 photos.', 'يرجى إرسال صورة واحدة إلى 5 صور.');
    }
    const request: OrderReturn = {
      id: newId(),
      orderId: order.id,
      status: 'pending',
      createdOn: new Date().toISOString(),
      reason,
      comment,
      attachments: files.map((file) => keepUpload(call.market, file)),
    };
    order.returns.push(request);
    review(call.market, order, request);
    return request;
  },
  'POST api/Orders/:orderId/return-request/:returnId/accept-shipping-payment': (call) =>
    find(bought(call, call.signedIn()).returns, call.path.returnId),
};
