/*
 * Makes up the orders that exist at the start, all with listings from Kuwait. `seedOrder` builds
 * one order from a status and an age, and works out its dates and payment from them. `returned`,
 * `withOffer` and `withCoupon` take such an order and give back a changed copy. `seedOrders`
 * chooses buyers and listings, numbers the orders with one running counter and sorts them newest
 * first. Accounts and listings have to be complete before, since orders hold references to both.
 */
import type { OrderReturn, OrderStatus } from '#/core/records';
import { chanceFrom, idOf } from './data/deterministic';
import type { Account, Listing, Order } from './marketplace';
import { dateOf } from './order-dates';
import { daysAgo } from './seed-accounts';

/** The way of an order that nobody stops. */
const way: OrderStatus[] = [
  'paid',
  'accepted',
  'packed',
  'out-for-pickup',
  'picked',
  'out-for-delivery',
  'delivered',
  'delivery-confirmed',
  'completed',
];
/**
 * The time between two steps of an order, in days.
 */
const stepDays = 0.3;

/** An order that reached its status some days ago. */
export function seedOrder(
  buyer: Account,
  listing: Listing,
  status: OrderStatus,
  days: number,
  number: number,
): Order {
  // The steps the order has been through. A rejected one leaves the way after payment. `unpaid`
  // and `cancelled` are not on the way, so `indexOf` gives -1, the slice is empty and the order
  // has no step dates.
  const reached = status === 'rejected' ? ['paid', status] : way.slice(0, way.indexOf(status) + 1);
  // Counts back from the latest step. An order packed 0.7 days ago was accepted 1.0 and paid 1.3
  // days ago. A status without a name in `dateOf` leaves no date, but still takes its 0.3 days.
  const dates = reached.flatMap((one, index) => {
    const name = dateOf[one as OrderStatus];
    return name ? [[name, daysAgo(days + (reached.length - 1 - index) * stepDays)]] : [];
  });
  // One step before the first: 1.6 days ago for that packed order.
  const date = daysAgo(days + reached.length * stepDays);
  // A rejected order keeps its payment here.
  const isPaid = !['unpaid', 'cancelled'].includes(status);
  // The id, the order number and the payment references all come from `number`, so no two orders
  // may share one.
  return {
    id: idOf('order', number),
    orderNumber: `${100_231 + number}`,
    buyer,
    listing,
    price: listing.discountedPrice,
    currency: listing.currency,
    status,
    date,
    modifiedOn: daysAgo(days),
    dates: Object.fromEntries(dates),
    payments: isPaid
      ? [
          {
            amount: listing.discountedPrice,
            transactionDate: date,
            paymentMethod: { name: 'KNET' },
            gatewayResponse: {
              Result: 'CAPTURED',
              PaymentID: `${730_000 + number * 37}`,
              TranID: `${510_000 + number * 53}`,
              Ref: `${880_000 + number * 71}`,
            },
          },
        ]
      : [],
    shippingAddress: buyer.address[0],
    pickupAddress: listing.seller.account.address[0],
    returns: [],
  };
}

/**
 * The order keeps its status; the return is recorded beside it. It was asked for 1.5 days ago and
 * answered 1 day ago, so the order has to have been delivered before that. `ratedOn` is set so
 * that the order does not wait for a rating as well.
 */
const returned = (order: Order, status: OrderReturn['status'], number: number): Order => ({
  ...order,
  ratedOn: order.dates.deliveryDate,
  returns: [
    {
      id: idOf('return', number),
      orderId: order.id,
      status,
      createdOn: daysAgo(1.5),
      reason: 'This item is Defective',
      comment: 'The clasp does not close.',
      approvedDate: status === 'approved' ? daysAgo(1) : undefined,
      rejectedDate: status === 'rejected' ? daysAgo(1) : undefined,
      reviewNote: status === 'rejected' ? 'The clasp closes on the photos.' : undefined,
      attachments: order.listing.images.slice(0, 2),
    },
  ],
});

/** The seller has agreed to a lower price. */
function withOffer(order: Order): Order {
  // A price of 24 becomes 20, from 19.2 rounded up. The payment is rewritten to the same amount,
  // so that price and payment agree.
  const price = Math.ceil(order.price * 0.8);
  return { ...order, offerId: idOf('offer', order.id), price, payments: paid(order.payments, price) };
}

/**
 * Puts another amount into the first payment and leaves the others as they are. An order without
 * payments stays without.
 */
const paid = ([payment, ...others]: Order['payments'], amount: number) =>
  payment ? [{ ...payment, amount }, ...others] : [];

/** A coupon has paid a part of the order, and the wallet another one. */
function withCoupon(order: Order): Order {
  // A price of 24 gets 3 off and leaves 21. The wallet pays 10 of it and the first payment 11, so
  // the payments again add up to the price.
  const priceDiscount = Math.ceil(order.price * 0.1);
  const price = order.price - priceDiscount;
  const fromWallet = Math.floor(price / 2);
  const wallet = {
    amount: fromWallet,
    transactionDate: order.date,
    gatewayResponse: { paymentMode: 'Wallet' },
  };
  const payments = [...paid(order.payments, price - fromWallet), wallet];
  return { ...order, coupon: 'VARKO10', priceDiscount, price, useWallet: true, payments };
}

/**
 * Orders in every state: what the sample buyer has bought and what the sample seller has sold. The first two wait for
 * the buyer's rating.
 */
export function seedOrders([buyer, seller, ...others]: Account[], listings: Listing[]): Order[] {
  const chance = chanceFrom('orders');
  const inKuwait = listings.filter(({ country }) => country === 'KW');
  // Leaves out what the buyer or the sample seller offers, so the purchases and the sales below do
  // not share a listing.
  const foreign = inKuwait.filter(({ seller: owner }) => owner !== buyer.seller && owner !== seller.seller);
  const soldOut = foreign.filter(({ currentStock }) => currentStock === 0);
  // Sold-out listings are preferred for purchases; if there are none, those still in stock serve.
  const bought = soldOut.length > 0 ? soldOut : foreign;
  const sold = inKuwait.filter(({ seller: owner }) => owner === seller.seller);
  const customers = others.filter(({ address, country }) => address.length > 0 && country === 'KW');

  // A marketplace can be opened with a handful of listings.
  if (bought.length === 0 || sold.length === 0 || customers.length === 0) return [];

  // Shared by purchases and sales, and raised as the arrays below are built: purchases take 0 to
  // 11, sales 12 to 22, the rest starts at 23. An order put in between shifts the numbers, and so
  // the ids, of those after it.
  let number = 0;
  const rated = (order: Order): Order => ({ ...order, ratedOn: order.dates.deliveryDate });
  // Arguments are evaluated from left to right, so the listing is chosen with the same number that
  // the order then gets.
  const purchase = (status: OrderStatus, days: number) =>
    seedOrder(buyer, bought[number % bought.length], status, days, number++);
  const sale = (status: OrderStatus, days: number) =>
    seedOrder(chance.pick(customers), sold[number % sold.length], status, days, number++);

  // `seedHistory` and `seedWallet` look for orders in here: the two delivered ones without a
  // rating, and the cancelled one.
  const purchases = [
    purchase('delivered', 2),
    purchase('delivered', 5),
    purchase('paid', 0.1),
    purchase('accepted', 0.4),
    purchase('out-for-delivery', 0.6),
    purchase('rejected', 8),
    purchase('unpaid', 9),
    rated(purchase('completed', 20)),
    returned(purchase('delivered', 3), 'pending', 1),
    returned(purchase('delivered', 4), 'approved', 2),
    returned(purchase('delivered', 6), 'rejected', 3),
    purchase('cancelled', 30),
  ];
  const sales = [
    sale('paid', 0.05),
    sale('paid', 0.2),
    sale('accepted', 0.5),
    sale('packed', 0.8),
    sale('picked', 1),
    sale('out-for-delivery', 1.2),
    sale('delivered', 2.5),
    returned(sale('delivered', 3), 'approved', 4),
    sale('rejected', 7),
    rated(sale('completed', 15)),
    rated(sale('completed', 24)),
  ];
  const more = [
    // These can still be returned.
    rated(purchase('delivered', 1.2)),
    rated(purchase('delivered', 1.4)),
    purchase('packed', 0.7),
    purchase('picked', 0.9),
    rated(purchase('delivery-confirmed', 7)),
    withOffer(purchase('accepted', 1)),
    withCoupon(rated(purchase('completed', 40))),
    ...[50, 62, 71, 85, 96, 110, 128, 150].map((days) => rated(purchase('completed', days))),
    // More for whoever tries both answers, again and again.
    ...[0.3, 0.35, 0.4, 0.45, 0.6, 0.7].map((days) => sale('paid', days)),
  ];
  // ISO dates in UTC sort as text in the order of time.
  return [...purchases, ...sales, ...more].sort((a, b) => b.modifiedOn.localeCompare(a.modifiedOn));
}
