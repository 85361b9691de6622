import { expect, it } from 'vitest';
import type { SellerItemRecord } from '#/core/records';
import { listingOptions, listingStatus } from './listing-rules';

const live = { approved: true, published: true };
const inADay = new Date(Date.now() + 86_400_000).toISOString();
const aDayAgo = new Date(Date.now() - 86_400_000).toISOString();
const liveOptions = ['view', 'promote', 'edit', 'unpublish', 'share', 'delete'];

it.each<[Partial<SellerItemRecord>, string, string[]]>([
  [{ ...live, unPublished: true, updates: { status: 'pending' } }, 'blocked_by_admin', liveOptions],
  [{ ...live, updates: { status: 'not-submitted' } }, 'changes_needs_submit', liveOptions],
  [{ ...live, updates: { status: 'rejected' } }, 'changes_rejected_by_admin', liveOptions],
  [{ ...live, updates: { status: 'up-to-date' }, promotedTill: aDayAgo }, 'available', liveOptions],
  [
    { ...live, promotedTill: inADay },
    'available',
    ['view', 'cancelPromotion', 'edit', 'unpublish', 'share', 'delete'],
  ],
  [{ approved: true, published: false }, 'waiting_to_published', ['publish', 'delete']],
  [{ approved: true, published: false, unpublished: true }, 'waiting_approval', ['publish', 'delete']],
  [{ approved: false, rejected: true }, 'reject_by_admin', ['edit', 'delete']],
  // A state that the marketplace has added since.
  [{ rejected: true, updates: { status: 'in-review' as never } }, 'reject_by_admin', ['edit', 'delete']],
  [{ approved: false }, 'waiting_approval', ['delete']],
])('%o is "%s"', (listing, status, options) => {
  expect(listingStatus(listing as SellerItemRecord)).toBe(status);
  expect(listingOptions(listing as SellerItemRecord)).toEqual(options);
});
