import type { AddressRecord, Coupon } from '#/core/records';
import { find, type Call, type Routes } from './call';
import { couponFor, couponsOf } from './checkout-coupons';
import { written } from './checkout-money';
import { cities } from './data/countries';
import type { Listing, Order } from './marketplace';
import { openOrder, orderRecord } from './orders';
import { badRequest, notFound, unprocessable } from './refusals';

const exact = (amount: number, { currency }: Listing) => Number(written(amount, currency));

function discountOf(coupon: Coupon, price: number, listing: Listing) {
  const { discountType, discountValue, maximumDiscount = Infinity } = coupon;
  const discount = discountType === 'percent' ? (discountValue / 100) * price : discountValue;
  return exact(Math.min(discount, maximumDiscount, price), listing);
}

/** Where the parcel goes. The courier stays in the country. */
function shippingAddress(call: Call, { country }: Listing): AddressRecord {
  const address = call.body.shippingAddress as AddressRecord | undefined;
  if (!address || typeof address !== 'object') throw badRequest('"shippingAddress" is missing.');
  const city = cities.find(({ areas }) => areas.some(({ id }) => id === address.areaId));
  if (city?.country !== country) {
    throw unprocessable(
      'We do not deliver this item to that address.',
      'لا نوصل هذا المنتج إلى هذا العنوان.',
    );
  }
  return address;
}

/** Opens an order, which waits for its payment. The marketplace reckons the price itself. */
function placeOrder(call: Call, listing: Listing, price: number, more: Partial<Order> = {}) {
  const buyer = call.signedIn();
  if (listing.seller.account === buyer) {
    throw unprocessable('You cannot buy your own item.', 'لا يمكنك شراء منتجك.');
  }
  if (listing.currentStock < 1) throw unprocessable('This item has been sold.', 'تم بيع هذا المنتج.');
  const code = call.optionalText('discountCoupon');
  const coupon = code ? couponFor(call, code, listing) : undefined;
  const priceDiscount = coupon && discountOf(coupon, price, listing);
  const order = openOrder(call.market, {
    buyer,
    listing,
    price: exact(price - (priceDiscount ?? 0), listing),
    shippingAddress: shippingAddress(call, listing),
    coupon: coupon?.couponCode,
    priceDiscount,
    useWallet: call.body.useWallet === true,
    ...more,
  });
  return orderRecord(call, order);
}

const noProduct = () => notFound('This item is no longer there.', 'لم يعد هذا المنتج موجوداً.');

export const checkoutRoutes: Routes = {
  'GET api/Orders/coupons-list': couponsOf,
  'GET api/Orders/check-coupon': (call) =>
    couponFor(
      call,
      call.requiredQuery('couponCode'),
      find(call.market.listings, call.requiredQuery('productId'), noProduct),
    ),
  'POST api/Orders/new-order': (call) => {
    const listing = find(call.market.listings, call.text('productId'), noProduct);
    return placeOrder(call, listing, listing.discountedPrice);
  },
  'POST api/Orders/offer/new-order': (call) => {
    const buyer = call.signedIn();
    const own = call.market.offers.filter((offer) => offer.buyer === buyer);
    const offer = find(own, call.text('offerId'), () =>
      notFound('You have made no such offer.', 'لم تقدّم عرضاً كهذا.'),
    );
    const isOpen = offer.status === 'accepted' && (offer.checkoutValidTill ?? '9') > new Date().toISOString();
    if (!isOpen) {
      throw unprocessable('This offer can no longer be paid.', 'لم يعد بالإمكان الدفع مقابل هذا العرض.');
    }
    return placeOrder(call, offer.listing, offer.price, { offerId: offer.id });
  },
};
