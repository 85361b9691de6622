/*
 * Lets sellers put a listing on or off sale, discount it, end the discount and delete it. Each
 * handler finds the listing among the seller's own and makes its checks before it changes
 * anything. Changes are written into the shared listing object itself, which orders refer to as
 * well.
 */
import type { OrderStatus } from '#/core/records';
import { find, type Call, type Routes } from './call';
import type { Listing } from './marketplace';
import { badRequest, unprocessable } from './refusals';
import { listingRecord } from './selling-records';
import { publish, takeOffSale } from './selling-review';
import { ownListings } from './selling-routes';

const listingOf = (call: Call) => find(ownListings(call), call.path.listingId);

/** The listing as it is after a change. */
const changed = (call: Call, listing: Listing, fields: Partial<Listing>) =>
  listingRecord(call, Object.assign(listing, fields, { modifiedOn: new Date().toISOString() }));

/**
 * A status that isn't named here counts as still running and prevents deletion. An unpaid order
 * doesn't.
 */
const isOver = (status: OrderStatus) =>
  ['unpaid', 'cancelled', 'rejected', 'delivery-confirmed', 'completed'].includes(status);

export const deskListingRoutes: Routes = {
  'POST api/Sellers/:sellerId/listings/:listingId/publishing-status': (call) => {
    const listing = listingOf(call);
    if (listing.review || listing.blocked) {
      throw unprocessable('This item is not approved.', 'لم تتم الموافقة على هذا المنتج.');
    }
    // Only the exact text 'true' puts the item on sale; any other value takes it off.
    const isOnSale = call.requiredQuery('status') === 'true';
    if (isOnSale) publish(call.market, listing);
    else takeOffSale(call.market, listing);
    // Without fields to change, this just renews `modifiedOn`.
    changed(call, listing, {});
    return {
      message: isOnSale
        ? call.say({ en: 'Your item is on sale.', ar: 'منتجك معروض للبيع.' })
        : call.say({ en: 'Your item is off sale.', ar: 'لم يعد منتجك معروضاً للبيع.' }),
    };
  },

  'POST api/Sellers/:sellerId/listings/:listingId/promote': (call) => {
    const listing = listingOf(call);
    const { discountPercentage: percent, endDate } = call.body;
    // Refuses 0 and 100 as well as a number sent as text.
    if (typeof percent !== 'number' || !(percent > 0 && percent < 100)) {
      throw badRequest('"discountPercentage" must be a percentage.');
    }
    if (!call.market.listings.includes(listing)) {
      throw unprocessable('Only items on sale can be promoted.', 'يمكن ترويج المنتجات المعروضة للبيع فقط.');
    }
    // Rounds to three decimals, as many as the dinar has: 7.255 less 33 % is 4.86085 and becomes
    // 4.861.
    const discountedPrice = Math.round(listing.salePrice * (100 - percent) * 10) / 1000;
    return changed(call, listing, { discountedPrice, promotedTill: String(endDate) });
  },
  'POST api/Sellers/:sellerId/listings/:listingId/cancel-promotion': (call) => {
    const listing = listingOf(call);
    // Without a discount both prices are equal; the field isn't emptied.
    return changed(call, listing, { discountedPrice: listing.salePrice, promotedTill: undefined });
  },

  'DELETE api/Sellers/:sellerId/listings/:listingId': (call) => {
    const gone = listingOf(call);
    if (call.market.orders.some(({ listing, status }) => listing === gone && !isOver(status))) {
      throw unprocessable(
        'Somebody has ordered this item. Finish the order first.',
        'هناك طلب على هذا المنتج. أكمل الطلب أولاً.',
      );
    }
    takeOffSale(call.market, gone);
    // Done last, so the listing is gone from `hidden` whatever the call before it put there.
    call.market.hidden = call.market.hidden.filter((listing) => listing !== gone);
  },
};
