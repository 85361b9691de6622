import { find, type Routes } from './call';
import { productRecord } from './records';
import { forbidden, unprocessable } from './refusals';

export const orderRoutes: Routes = {
  'GET api/Users/:userId/unrate-orders': (call) => {
    const account = call.owner();
    return call.market.orders
      .filter((order) => order.buyer === account && !order.rated)
      .map(({ id, orderNumber, status, price, deliveryDate, listing }) => ({
        id,
        orderNumber,
        status,
        price,
        deliveryDate,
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
    if (!Number.isInteger(rating) || rating < 1 || rating > 5) {
      throw unprocessable('Choose 1 to 5 stars.', 'اختر من نجمة إلى 5 نجوم.');
    }
    if (order.rated) throw unprocessable('You have rated this order already.', 'لقد قيّمت هذا الطلب من قبل.');
    order.rated = true;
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
    if (seller?.id !== call.path.sellerId) throw forbidden();
    const sold = call.market.orders.filter(({ listing }) => listing.seller === seller);
    return sold.filter(({ status }) => status === call.query('status')).length;
  },
};
