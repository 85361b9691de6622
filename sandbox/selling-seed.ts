/*
 * Prepares the sample seller's desk. It marks four listings that are already on sale, changing
 * them in place, and builds further hidden listings and drafts, which it only returns for the
 * caller to store. The states are set directly, without the review functions, so no timer started
 * here ever moves them on.
 */
import { kinds, pathOf } from './data/catalogue';
import { countries } from './data/countries';
import { idOf } from './data/deterministic';
import type { Account, Draft, Listing } from './marketplace';
import { daysAgo } from './seed-accounts';
import { listingOf } from './seed-listings';

/** A round of the seed that the shop never reaches, so that these items stand nowhere else. */
const ownRound = 100;

/** Gives the sample seller something in every state that a listing can be in, and drafts to go on with. */
export function seedDesk(accounts: Account[], listings: Listing[]): { hidden: Listing[]; drafts: Draft[] } {
  const { seller, address } = accounts[1];
  const onSale = listings.filter((listing) => listing.seller === seller && listing.currentStock > 0);
  // The four listings taken apart below must exist; with fewer, nothing is changed or added.
  if (!seller || onSale.length < 4) return { hidden: [], drafts: [] };

  const [edited, waiting, refused, promoted] = onSale;
  edited.changes = {
    status: 'not-submitted',
    fields: { title: { en: `${edited.title.en}, serviced`, ar: `${edited.title.ar}، تمت صيانته` } },
  };
  waiting.changes = { status: 'pending', fields: { salePrice: waiting.salePrice + 2 } };
  refused.changes = { status: 'rejected', fields: { salePrice: refused.salePrice * 3 } };
  // Ten percent off, rounded to two decimals: 25 becomes 2250 / 100 = 22.5.
  promoted.discountedPrice = Math.round(promoted.salePrice * 90) / 100;
  promoted.promotedTill = daysAgo(-30);

  const sold = kinds.filter((kind) => seller.departments.includes(pathOf(kind)[0].nameI18n.en ?? ''));
  // `fields` comes last so that it can override any default. Doubling the index takes every other
  // kind, so index 5 needs an eleventh entry in `sold`.
  const another = (index: number, days: number, fields: Partial<Listing>): Listing => ({
    ...listingOf(sold[index * 2], ownRound, countries[0], accounts),
    seller,
    pickupAddress: address[0],
    modifiedOn: daysAgo(days),
    createdOn: daysAgo(days + 1),
    ...fields,
  });
  const rejectionReason = { en: 'The photos are too dark.', ar: 'الصور معتمة جداً.' };
  const hidden = [
    another(0, 0.02, { review: 'waiting' }),
    another(1, 1, { review: 'rejected', rejectionReason }),
    another(2, 3, {}),
    another(3, 9, { blocked: true }),
  ];

  const nearlyDone = another(4, 2, {});
  const { kind, images } = another(5, 4, {});
  const begun = { seller, createdOn: daysAgo(4), modifiedOn: daysAgo(4), currentStock: 1 };
  // `begun` overrides the dates and stock of `nearlyDone`. Without a sale price, `submitDraft`
  // refuses the draft until the seller sets one.
  const drafts: Draft[] = [
    { ...nearlyDone, ...begun, id: idOf('draft', 'nearly done'), code: 'D-1000', salePrice: undefined },
    { ...begun, id: idOf('draft', 'photos only'), code: 'D-1001', kind, images },
  ];
  return { hidden, drafts };
}
