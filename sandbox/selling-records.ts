/*
 * Builds the records in which a seller sees their own drafts and listings. Each starts from a
 * general record, `itemRecord` for a draft and `productRecord` for a listing, and spreads
 * `ownFields` over it, so the seller's values win where names coincide. There `price` is what
 * remains after commission: a sale price of 90 gives 79.2, with 10.8 as commission and delivery
 * not yet taken off.
 */
import type { SellerItemRecord } from '#/core/records';
import type { Call } from './call';
import type { Draft, Item, Listing } from './marketplace';
import { addressRecord, itemRecord, productRecord } from './records';
import { earningOf } from './selling-prices';

/** Items as their own seller sees them. */

const ownFields = (call: Call, item: Partial<Item>, record: ReturnType<typeof itemRecord>) => ({
  categoryId: item.kind?.id,
  brandId: item.brand?.id ?? null,
  itemConditionId: record.itemCondition?.id,
  warrantyNote: item.warrantyNote,
  pickupAddress: item.pickupAddress && addressRecord(call, item.pickupAddress),
  price: earningOf(record.salePrice),
  sellerEarning: earningOf(record.salePrice),
  commissionAmount: Math.round((record.salePrice - earningOf(record.salePrice)) * 1000) / 1000,
  authenticBadgeRequest: item.proofs ? [{ verified: false }] : [],
});

export function draftRecord(call: Call, draft: Draft): SellerItemRecord {
  const record = itemRecord(call, draft);
  // Later keys win, so the draft's own values must stay below both spreads.
  return {
    ...record,
    ...ownFields(call, draft, record),
    id: draft.id,
    draft: true,
    draftCode: draft.code,
    discountedPrice: record.salePrice,
    createdOn: draft.createdOn,
    modifiedOn: draft.modifiedOn,
  };
}

/** A listing with the edits that wait, which buyers don't see yet. */
export function listingRecord(call: Call, listing: Listing): SellerItemRecord {
  const { changes, review } = listing;
  const pickupAddress = listing.pickupAddress ?? listing.seller.account.address[0];
  // Waiting edits come last and so win over the listing's values and the fallback address. The
  // spread makes a new object, so the listing itself keeps what buyers see.
  const edited = { ...listing, pickupAddress, ...changes?.fields };
  // `published` depends on which list holds the listing, and `approved` only on `review`, so a
  // listing off sale can still be approved.
  return {
    ...productRecord(call, edited),
    ...ownFields(call, edited, itemRecord(call, edited)),
    draft: false,
    createdOn: listing.createdOn ?? listing.modifiedOn,
    approved: !review,
    published: call.market.listings.includes(listing),
    rejected: review === 'rejected',
    rejectionReason: call.say(listing.rejectionReason),
    unPublished: listing.blocked ?? false,
    unpublished: false,
    updates: { status: changes?.status ?? 'up-to-date' },
    promotedTill: listing.promotedTill,
  };
}
