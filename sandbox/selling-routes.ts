/*
 * Serves a seller's listings, on sale or hidden, and joins them with the account, choice and draft
 * routes into one table.
 */
import { find, type Call, type Routes } from './call';
import type { Listing } from './marketplace';
import { sellingChoices } from './selling-choices';
import { draftRoutes } from './selling-drafts';
import { listingRecord } from './selling-records';
import { ownSeller, sellerAccountRoutes } from './selling-seller';

/** Every listing of the seller, in the shop or not. */
export function ownListings(call: Call): Listing[] {
  const seller = ownSeller(call);
  // Sellers are compared by reference, not by id. The result is a new array, so the route can sort
  // it in place without reordering the shop.
  return [...call.market.listings, ...call.market.hidden].filter((listing) => listing.seller === seller);
}

const listingRoutes: Routes = {
  'GET api/Sellers/:sellerId/listings': (call) =>
    call
      .page(ownListings(call).sort((a, b) => b.modifiedOn.localeCompare(a.modifiedOn)))
      .map((listing) => listingRecord(call, listing)),
  'GET api/Sellers/:sellerId/listings/:listingId': (call) =>
    listingRecord(call, find(ownListings(call), call.path.listingId)),
};

/**
 * If two tables shared a key, the later spread would win.
 */
export const sellingRoutes: Routes = {
  ...sellerAccountRoutes,
  ...sellingChoices,
  ...draftRoutes,
  ...listingRoutes,
};
