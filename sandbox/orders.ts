import type { AddressRecord, OrderRecord, OrderStatus } from '#/core/records';
import type { Call } from './call';
import { shippingMethods } from './data/settings';
import { newId, type Account, type Listing, type Marketplace, type Order } from './marketplace';
import { dateOf } from './order-dates';
import { addressRecord, productRecord } from './records';
import { saleEarning } from './selling-prices';
import { credit, texts } from './wallet';

/** What comes after a status by itself, and after how many seconds. A seller with a person behind it decides alone. */
const next: Partial<Record<OrderStatus, { status: OrderStatus; after: number; bySeller?: boolean }>> = {
  paid: { status: 'accepted', after: 6, bySeller: true },
  accepted: { status: 'packed', after: 6, bySeller: true },
  packed: { status: 'out-for-pickup', after: 5 },
  'out-for-pickup': { status: 'picked', after: 5 },
  picked: { status: 'out-for-delivery', after: 5 },
  'out-for-delivery': { status: 'delivered', after: 5 },
  // The time in which the buyer can ask for a return.
  delivered: { status: 'completed', after: 120 },
  'delivery-confirmed': { status: 'completed', after: 4 },
};

/** Somebody can log in to this account, and plays its part. */
const hasPerson = ({ password }: Account) => password !== undefined;

/** An order reaches a status, and goes on from there by itself. */
export function moveOrder(market: Marketplace, order: Order, status: OrderStatus) {
  order.status = status;
  order.modifiedOn = new Date().toISOString();
  const date = dateOf[status];
  if (date) order.dates[date] = order.modifiedOn;
  if (status === 'rejected') {
    order.listing.currentStock += 1;
    credit(market, order.buyer, { amount: order.price, order, narration: texts.refund });
  }
  if (status === 'completed') {
    credit(market, order.listing.seller.account, { amount: saleEarning(order), order });
  }
  const step = next[status];
  if (!step || (step.bySeller && hasPerson(order.listing.seller.account))) return;
  setTimeout(() => {
    if (order.status === status && order.returns.length === 0) moveOrder(market, order, step.status);
  }, step.after * 1000).unref();
}

/** Whether the buyer has the parcel, and hasn't said yet how the seller was. */
export const isUnrated = ({ status, ratedOn, returns }: Order) =>
  ['delivered', 'delivery-confirmed', 'completed'].includes(status) && !ratedOn && returns.length === 0;

interface NewOrder {
  buyer: Account;
  listing: Listing;
  price: number;
  shippingAddress?: AddressRecord;
}

/** A new order, which waits for its payment. */
export function openOrder(market: Marketplace, { listing, ...order }: NewOrder & Partial<Order>): Order {
  const date = new Date().toISOString();
  const opened: Order = {
    id: newId(),
    orderNumber: `${100_231 + market.orders.length}`,
    listing,
    currency: listing.currency,
    status: 'unpaid',
    date,
    modifiedOn: date,
    dates: {},
    payments: [],
    pickupAddress: listing.pickupAddress ?? listing.seller.account.address[0],
    returns: [],
    ...order,
  };
  market.orders.unshift(opened);
  return opened;
}

const bySeller = { id: 'by-seller', nameI18n: { en: 'Brought by the seller', ar: 'يوصله البائع' } };

function methodOf(call: Call, { freeShipping, shippingMethodId }: Listing) {
  const byCourier = shippingMethods.find(({ id }) => id === shippingMethodId) ?? shippingMethods[0];
  const method = freeShipping ? bySeller : byCourier;
  return { ...method, name: call.say(method.nameI18n) };
}

/** An order as its buyer and its seller see it. */
export function orderRecord(call: Call, order: Order): OrderRecord {
  const { buyer, listing } = order;
  const shippingAddress = order.shippingAddress && addressRecord(call, order.shippingAddress);
  return {
    id: order.id,
    orderNumber: order.orderNumber,
    status: order.status,
    date: order.date,
    ...order.dates,
    price: order.price,
    currency: order.currency,
    offerId: order.offerId,
    coupon: order.coupon,
    priceDiscount: order.priceDiscount,
    useWallet: order.useWallet ?? false,
    freeShipping: listing.freeShipping,
    paymentTransaction: order.payments,
    productDetails: {
      ...productRecord(call, listing),
      shippingMethod: methodOf(call, listing),
    },
    shippingAddress,
    billingAddress: shippingAddress,
    pickupAddress: order.pickupAddress && addressRecord(call, order.pickupAddress),
    user: { displayName: buyer.displayName, profileImage: buyer.profileImage },
    sellerId: listing.seller.id,
    sellerEarning: saleEarning(order),
    feedbacks: order.ratedOn ? [{ createdOn: order.ratedOn }] : [],
    returns: order.returns,
  };
}
