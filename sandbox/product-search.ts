import type { Call } from './call';
import { pathOf, type Kind } from './data/catalogue';
import type { Listing } from './marketplace';
import { conditionRecord } from './records';
import { badRequest } from './refusals';

const latest = (a: Listing, b: Listing) => b.modifiedOn.localeCompare(a.modifiedOn);
const orders: Record<string, (a: Listing, b: Listing) => number> = {
  latest,
  'modifiedOn DESC': latest,
  price_LH: (a, b) => a.discountedPrice - b.discountedPrice,
  price_HL: (a, b) => b.discountedPrice - a.discountedPrice,
};

const plainText = (text: string) => text.toLowerCase().normalize('NFKD').replace(/\p{M}/gu, '');

/** How well a listing fits the keywords: a word in the title counts most. 0 when any word is missing. */
function fit(listing: Listing, words: string[]) {
  const texts = (...parts: ({ en?: string; ar?: string } | undefined)[]) =>
    plainText(parts.flatMap((part) => [part?.en, part?.ar]).join(' '));
  const title = texts(listing.title, listing.brand?.nameI18n);
  const rest = texts(...pathOf(listing.kind).map(({ nameI18n }) => nameI18n), listing.description);
  const scores = words.map((word) => (title.includes(word) ? 3 : rest.includes(word) ? 1 : 0));
  return scores.includes(0) ? 0 : scores.reduce<number>((sum, score) => sum + score, 0);
}

/**
 * What every product list has in common: the filter, the order and the page that the call asks for. Plain
 * parameters win over those inside `filter`; without an order the best fit comes first, then the latest.
 */
export function selectProducts(call: Call, listings: readonly Listing[], ownOrder = false): Listing[] {
  const flag = (name: string) => call.query(name) === 'true';
  const categories = call.queryList('categories');
  const brands = call.queryList('brands');
  const conditions = call.queryList('itemConditions');
  const lowest = call.queryNumber('minPrice') ?? 0;
  const highest = call.queryNumber('maxPrice') ?? Infinity;
  const words = plainText(call.query('keywords') ?? '')
    .split(/\s+/)
    .filter(Boolean);
  const order = call.query('order') ?? call.filter().order;
  if (order && order !== 'relevence' && !Object.hasOwn(orders, order)) {
    throw badRequest(`Products can't be ordered by "${order}".`);
  }

  const found = listings.filter(
    (listing) =>
      (!call.country || listing.country === call.country) &&
      (!flag('featured') || listing.featured) &&
      (!flag('discounted') || listing.discountedPrice < listing.salePrice) &&
      (!flag('authenticProduct') || listing.authenticProduct) &&
      (!flag('inStock') || listing.currentStock > 0) &&
      listing.discountedPrice >= lowest &&
      listing.discountedPrice <= highest &&
      (categories.length === 0 || pathOf(listing.kind).some(({ id }) => categories.includes(id))) &&
      (brands.length === 0 || brands.includes(listing.brand?.id ?? '')) &&
      (conditions.length === 0 || conditions.includes(conditionRecord(call, listing.condition).id)) &&
      (words.length === 0 || fit(listing, words) > 0),
  );
  if (order && order !== 'relevence') found.sort(orders[order]);
  else if (words.length > 0) found.sort((a, b) => fit(b, words) - fit(a, words) || latest(a, b));
  else if (!ownOrder) found.sort(latest);
  return call.page(found);
}

/** Whether a kind of item belongs to one of these departments or kinds, which are given by their English names. */
export const isCovered = (kind: Kind, covers: readonly string[]) =>
  pathOf(kind).some(({ nameI18n }) => covers.includes(nameI18n.en ?? ''));
