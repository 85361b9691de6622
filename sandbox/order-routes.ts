/*
 * Answers what buyers and sellers ask about orders: a buyer's purchases, those still to be rated,
 * the rating itself, and how many sales a seller has in one status. The buyer's calls look only at
 * orders of the owner's account. A rating marks the order and adds a review to the seller; on a
 * delivered order it also confirms the delivery, so that, without a return, completion and the
 * seller's credit follow after 4 seconds instead of 120.
 */
import { find, type Routes } from './call';
import { isUnrated, moveOrder, orderRecord } from './orders';
import { productRecord } from './records';
import { forbidden, unprocessable } from './refusals';

export const orderRoutes: Routes = {
  /** Whatever the user has bought; the latest first. */
  'GET api/Users/:userId/orders': (call) => {
    const account = call.owner();
    return call
      .page(call.market.orders.filter(({ buyer }) => buyer === account))
      .map((order) => orderRecord(call, order));
  },
  'GET api/Users/:userId/unrate-orders': (call) => {
    const account = call.owner();
    return call.market.orders
      .filter((order) => order.buyer === account && isUnrated(order))
      .map(({ id, orderNumber, status, price, dates, listing }) => ({
        id,
        orderNumber,
        status,
        price,
        deliveryDate: dates.deliveryDate,
        product: productRecord(call, listing),
        seller: { id: listing.seller.id, user: { displayName: listing.seller.account.displayName } },
      }));
  },
  'POST api/Users/:userId/orders/:orderId/feedback': (call) => {
    const account = call.owner();
    const order = find(
      call.market.orders.filter(({ buyer }) => buyer === account),
      call.path.orderId,
    );
    const rating = Number(call.body.rating);
    // A missing rating becomes NaN and fails the integer test, as does 4.5; the text '4' becomes 4
    // and passes.
    if (!Number.isInteger(rating) || rating < 1 || rating > 5) {
      throw unprocessable('Choose 1 to 5 stars.', 'اختر من نجمة إلى 5 نجوم.');
    }
    if (order.ratedOn)
      throw unprocessable('You have rated this order already.', 'لقد قيّمت هذا الطلب من قبل.');
    order.ratedOn = new Date().toISOString();
    // A buyer who rates the seller has got the parcel.
    if (order.status === 'delivered') moveOrder(call.market, order, 'delivery-confirmed');
    order.listing.seller.reviews.unshift({
      rating,
      comment: call.optionalText('comment') ?? '',
      createdOn: new Date().toISOString(),
      author: account,
      listing: order.listing,
    });
    return { message: call.say({ en: 'Thank you for your rating.', ar: 'شكراً على تقييمك.' }) };
  },
  'GET api/Sellers/:sellerId/orders-count': (call) => {
    const { seller } = call.signedIn();
    // An account that doesn't sell has no seller id, so it is refused here just like one that asks
    // for another seller's count.
    if (seller?.id !== call.path.sellerId) throw forbidden();
    const sold = call.market.orders.filter(({ listing }) => listing.seller === seller);
    return sold.filter(({ status }) => status === call.query('status')).length;
  },
};
