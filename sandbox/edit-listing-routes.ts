/*
 * Lets a seller edit a listing while its own fields stay as they are. Edits gather in
 * `listing.changes`, from where they are dropped, submitted for review or, if the listing itself
 * was rejected, taken over before it is sent to review again. Routes that alter a listing end in
 * `stored`, which renews `modifiedOn` and builds the answer.
 */
import { find, type Call, type Routes } from './call';
import { itemRoutes } from './edit-item-routes';
import type { Item, Listing } from './marketplace';
import { unprocessable } from './refusals';
import { listingRecord } from './selling-records';
import { reviewChanges, sendToReview, takeOverChanges } from './selling-review';
import { ownListings } from './selling-routes';

const listingOf = (call: Call) => find(ownListings(call), call.path.listingId);

/** Buyers see nothing of a change until it has been submitted and approved. */
function change(call: Call, fields: Partial<Item>) {
  const listing = listingOf(call);
  // Later edits are laid over earlier ones: a new price and then a new stock leave both in
  // `fields`. The status goes back to "not-submitted" even if the earlier edits were pending or
  // rejected, so the sum of them has to be submitted again.
  listing.changes = { status: 'not-submitted', fields: { ...listing.changes?.fields, ...fields } };
  return stored(call, listing);
}

function stored(call: Call, listing: Listing) {
  listing.modifiedOn = new Date().toISOString();
  return listingRecord(call, listing);
}

const path = 'api/Sellers/:sellerId/listings/:listingId';

export const editListingRoutes: Routes = {
  ...itemRoutes(path, {
    itemOf: (call) => {
      const listing = listingOf(call);
      // With the edits on top, a second photo is added to an unsubmitted first one instead of
      // replacing it.
      return { ...listing, ...listing.changes?.fields };
    },
    change,
  }),
  [`GET ${path}/pending-update-id`]: (call) => {
    const { id, changes } = listingOf(call);
    // A listing holds one set of changes at most, so its own id is enough to name the update.
    return { data: { productUpdateId: changes ? `update-${id}` : null } };
  },
  [`DELETE ${path}/updates`]: (call) => {
    const listing = listingOf(call);
    listing.changes = undefined;
    return stored(call, listing);
  },
  [`POST ${path}/submit-updates`]: (call) => {
    const listing = listingOf(call);
    // Pending edits are refused, so submitting twice does not start a second review. Rejected ones
    // may be sent again.
    if (!listing.changes || listing.changes.status === 'pending') {
      throw unprocessable('There is nothing new to submit.', 'لا يوجد ما يمكن إرساله.');
    }
    reviewChanges(call.market, listing);
    return stored(call, listing);
  },
  [`POST ${path}/submit-rejected`]: (call) => {
    const listing = listingOf(call);
    if (listing.review !== 'rejected') {
      throw unprocessable('This item has not been rejected.', 'لم يُرفض هذا المنتج.');
    }
    takeOverChanges(listing);
    sendToReview(call.market, listing);
    return stored(call, listing);
  },
};
