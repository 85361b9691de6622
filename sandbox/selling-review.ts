import type { Localised } from '#/core/records';
import { listingSettings } from './data/settings';
import { newId, type Account, type Draft, type Item, type Listing, type Marketplace } from './marketplace';
import { unprocessable } from './refusals';

/** Seconds until the reviewers have looked at a listing. */
const reviewTime = 8;

const now = () => new Date().toISOString();

/** What a listing can't do without, and how its seller is asked for it. */
const required: [isThere: (item: Partial<Item>) => unknown, en: string, ar: string][] = [
  [
    ({ images = [] }) => images.length >= listingSettings.minimumImages,
    `Add at least ${listingSettings.minimumImages} photos.`,
    `أضف ${listingSettings.minimumImages} صور على الأقل.`,
  ],
  [({ kind }) => kind, 'Choose a category.', 'اختر الفئة.'],
  [({ condition }) => condition, 'Choose the condition.', 'اختر حالة المنتج.'],
  [({ title }) => title, 'Give your item a name.', 'أدخل اسم المنتج.'],
  [({ description }) => description, 'Describe your item.', 'اكتب وصفاً للمنتج.'],
  [({ boxSizeId }) => boxSizeId, 'Choose a box size.', 'اختر حجم الصندوق.'],
  [({ pickupAddress }) => pickupAddress, 'Choose a pickup address.', 'اختر عنوان الاستلام.'],
  [({ salePrice }) => salePrice, 'Set a price.', 'حدّد السعر.'],
];

const tell = (market: Marketplace, account: Account, title: Localised, body: Localised, link: string) =>
  market.notifications.push({ id: newId(), account, isRead: false, creationDate: now(), title, body, link });

/** The one rule of the reviewers here: nobody leads buyers away from the marketplace. */
const leadsAway = ({ description }: Listing) =>
  /\d{8}|https?:|www\./.test(Object.values(description).join(' '));

/** Puts a listing before the reviewers, who answer after a moment. */
export function sendToReview(market: Marketplace, listing: Listing) {
  listing.review = 'waiting';
  setTimeout(() => {
    if (!market.hidden.includes(listing)) return;
    const { account } = listing.seller;
    listing.modifiedOn = now();
    if (leadsAway(listing)) {
      listing.review = 'rejected';
      listing.rejectionReason = {
        en: 'Please take phone numbers and links out of the description.',
        ar: 'يرجى حذف أرقام الهواتف والروابط من الوصف.',
      };
      const title = { en: 'Your item was not approved', ar: 'لم تتم الموافقة على منتجك' };
      tell(market, account, title, listing.rejectionReason, 'varko://selling/listed');
      return;
    }
    listing.review = undefined;
    publish(market, listing);
    const title = { en: 'Your item is on sale', ar: 'منتجك معروض للبيع الآن' };
    tell(market, account, title, listing.title, `varko://product/${listing.id}`);
  }, reviewTime * 1000).unref();
}

/** Makes the changes of a listing its own values, which buyers see from then on. */
export function takeOverChanges(listing: Listing) {
  const { fields } = listing.changes ?? {};
  Object.assign(listing, fields);
  if (fields?.salePrice !== undefined) listing.discountedPrice = fields.salePrice;
  listing.changes = undefined;
}

/** Puts the changes of a listing before the reviewers, while the listing itself stays as it is. */
export function reviewChanges(market: Marketplace, listing: Listing) {
  const { changes } = listing;
  if (!changes) return;
  changes.status = 'pending';
  setTimeout(() => {
    // The seller has taken them back, or changed more.
    if (listing.changes !== changes || changes.status !== 'pending') return;
    const isRefused = leadsAway({ ...listing, ...changes.fields });
    if (isRefused) changes.status = 'rejected';
    else takeOverChanges(listing);
    listing.modifiedOn = now();
    const title = isRefused
      ? { en: 'Your changes were not approved', ar: 'لم تتم الموافقة على تعديلاتك' }
      : { en: 'Your changes are on sale', ar: 'تعديلاتك ظاهرة للمشترين الآن' };
    tell(market, listing.seller.account, title, listing.title, 'varko://selling/listed');
  }, reviewTime * 1000).unref();
}

/** Puts an approved listing into the shop. */
export function publish(market: Marketplace, listing: Listing) {
  market.hidden = market.hidden.filter((other) => other !== listing);
  if (!market.listings.includes(listing)) market.listings.push(listing);
}

/** Takes a listing out of the shop; its seller still has it. */
export function takeOffSale(market: Marketplace, listing: Listing) {
  market.listings = market.listings.filter((other) => other !== listing);
  if (!market.hidden.includes(listing)) market.hidden.push(listing);
}

/** Makes a listing of a draft that is complete, and has it reviewed. */
export function submitDraft(market: Marketplace, draft: Draft): Listing {
  for (const [isThere, en, ar] of required) if (!isThere(draft)) throw unprocessable(en, ar);
  const { code, ...item } = draft as Draft & Item;
  const listing: Listing = {
    ...item,
    id: newId(),
    country: item.seller.account.country,
    discountedPrice: item.salePrice,
    authenticProduct: false,
    featured: false,
    createdOn: now(),
    modifiedOn: now(),
  };
  market.drafts = market.drafts.filter((other) => other !== draft);
  market.hidden.push(listing);
  sendToReview(market, listing);
  return listing;
}
