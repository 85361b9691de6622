import type { SellerItemRecord } from '#/core/records';

/** Whether buyers see the item. */
export const isLive = ({ approved, published }: SellerItemRecord) => Boolean(approved && published);

/** Whether the seller has lowered the price for a while, and it still is. */
export const isPromoted = ({ promotedTill }: SellerItemRecord) =>
  Boolean(promotedTill) && Date.parse(promotedTill!) > Date.now();

/** What the reviewers are looking at can't be changed meanwhile. */
export const isUnderReview = ({ updates }: SellerItemRecord) => updates?.status === 'pending';

/** Whatever else an update's state may be, the item's own flags tell where it stands. */
const changes = new Map<string | undefined, string>([
  ['pending', 'pending_update_approval'],
  ['not-submitted', 'changes_needs_submit'],
  ['rejected', 'changes_rejected_by_admin'],
]);

/** Where a listing stands with the reviewers and the buyers: a key of the namespace "myitems". */
export function listingStatus(listing: SellerItemRecord): string {
  const { unPublished, unpublished, approved, published, rejected, updates } = listing;
  if (unPublished) return 'blocked_by_admin';
  const change = changes.get(updates?.status);
  if (change) return change;
  if (approved && !unpublished) return published ? 'available' : 'waiting_to_published';
  return rejected && !approved ? 'reject_by_admin' : 'waiting_approval';
}

export type ListingOption =
  'view' | 'promote' | 'cancelPromotion' | 'edit' | 'publish' | 'unpublish' | 'share' | 'delete';

/** What the seller can do with a listing, in the order of the sheet. */
export function listingOptions(listing: SellerItemRecord): ListingOption[] {
  const { approved, published, rejected } = listing;
  const live = isLive(listing);
  const options: [ListingOption, boolean][] = [
    ['view', live],
    ['promote', live && !isPromoted(listing)],
    ['cancelPromotion', live && isPromoted(listing)],
    ['edit', live || Boolean(rejected && !approved)],
    ['publish', Boolean(approved && !published)],
    ['unpublish', live],
    ['share', live],
    ['delete', true],
  ];
  return options.flatMap(([option, isOffered]) => (isOffered ? [option] : []));
}
