/*
 * Makes up the listings on sale in each country. `seedListings` walks through the kinds and starts
 * another round when they run out; `listingOf` turns one kind, round and country into a listing,
 * with a brand, a condition, prices and a seller from that country. The random choices of a
 * listing come from one stream of draws keyed on country, kind and round, so the order of the
 * draws is part of the result. The accounts have to be seeded first, because the sellers come from
 * them.
 */
import type { Localised } from '#/core/records';
import { attributes } from './data/attributes';
import { brands, type Brand } from './data/brands';
import { kinds, pathOf, type Kind } from './data/catalogue';
import { countries } from './data/countries';
import { chanceFrom, idOf, type Chance } from './data/deterministic';
import { closings, conditions, departmentNotes, reasons } from './data/phrases';
import type { Account, Listing } from './marketplace';
import { photosOf } from './pictures';
import { daysAgo } from './seed-accounts';

const join = (...texts: Localised[]): Localised => ({
  en: texts.map((text) => text.en).join(' '),
  ar: texts.map((text) => text.ar).join(' '),
});
/**
 * Without a brand the English item stands first in the title, so its first letter is raised; the
 * Arabic text stays as it is.
 */
const titleOf = (item: Localised, brand?: Brand): Localised =>
  brand
    ? { en: `${brand.nameI18n.en} ${item.en}`, ar: `${item.ar} من ${brand.nameI18n.ar}` }
    : { en: `${item.en?.[0].toUpperCase()}${item.en?.slice(1)}`, ar: item.ar };

function conditionBy(chance: Chance) {
  // Walks along the shares until the draw is used up. With shares of 0.3 and 0.5, a draw of 0.6
  // leaves 0.3 after the first and -0.2 after the second, which is chosen. If the shares add up to
  // too little, the first condition is taken.
  let rest = chance.between(0, 1);
  return conditions.find(({ share }) => (rest -= share) < 0) ?? conditions[0];
}

/** One listing of a kind; each `round` brings another item, maker, state and price. */
export function listingOf(
  kind: Kind,
  round: number,
  country: (typeof countries)[number],
  accounts: Account[],
): Listing {
  const chance = chanceFrom('listing', country.alpha2Code, kind.id, round);
  const department = pathOf(kind)[0].nameI18n.en ?? '';
  const makers = brands.filter((brand) => brand.departments.includes(department));
  // Steps through the makers from round to round: with 5 makers, the kind at index 3 gets maker 3
  // in round 0, 4 in round 1 and 0 in round 2. Without makers the index is NaN, and the listing
  // has no brand.
  const brand = chance.happens(0.92) ? makers[(round + kinds.indexOf(kind)) % makers.length] : undefined;
  const condition = conditionBy(chance);
  // The first condition stands for new, so the order of `conditions` matters here.
  const isNew = condition === conditions[0];
  const sellers = accounts.flatMap(({ seller, country: home }) =>
    seller && home === country.alpha2Code && seller.departments.includes(department) ? [seller] : [],
  );

  const { priceFactor, priceStep } = country;
  // Rounds to whole price steps, with one step as the least. At factor 1 and step 0.5, an amount
  // of 12.3 becomes 25 steps, which is 12.5.
  const price = (amount: number) => Math.max(1, Math.round((amount * priceFactor) / priceStep)) * priceStep;
  const asked = chance.between(...kind.price) * condition.price;
  const reduction = chance.happens(0.32) ? chance.pick([0.1, 0.15, 0.2, 0.25, 0.4]) : 0;

  const description = isNew
    ? [chance.pick(condition.openings), chance.pick(closings)]
    : [
        chance.pick(condition.openings),
        chance.pick(departmentNotes[department]),
        ...(chance.happens(0.7) ? [chance.pick(reasons)] : []),
        ...(chance.happens(0.6) ? [chance.pick(closings)] : []),
      ];
  // Compares the amount before the country's factor, so the limit is the same in each country.
  const luxury = department === 'Accessories' && asked > 45;
  const freeShipping = chance.happens(0.35);
  // Draws happen in the order of these fields, and a condition such as `isNew ||` skips one.
  // Moving a field or adding a draw changes the values that come after it.
  return {
    id: idOf('listing', country.alpha2Code, kind.id, round),
    country: country.alpha2Code,
    kind,
    brand,
    genericBrandName: brand ? undefined : { en: 'Other', ar: 'أخرى' },
    title: titleOf(kind.items[round % kind.items.length], brand),
    description: join(...description),
    condition: condition.slug,
    attributes: kind.attributes.map((name) => ({
      name: attributes[name].name,
      value: chance.pick(attributes[name].values),
    })),
    images: photosOf(kind.picture, Math.floor(chance.between(0, 8)), isNew),
    video: chance.happens(0.1) ? '/media/parcel.mp4' : undefined,
    salePrice: price(asked),
    discountedPrice: price(asked * (1 - reduction)),
    currency: country.currency[0].code,
    currentStock: chance.happens(0.07) ? 0 : isNew ? Math.ceil(chance.between(0, 4)) : 1,
    seller: chance.pick(sellers),
    acceptOffers: chance.happens(0.75),
    acceptReturns: chance.happens(0.4),
    boxAvailability: isNew || chance.happens(0.4),
    itemInWarranty: isNew || chance.happens(0.2),
    authenticProduct: luxury && chance.happens(0.85),
    featured: chance.happens(0.14),
    freeShipping,
    modifiedOn: daysAgo(chance.between(0.02, 60)),
  };
}

export function seedListings(accounts: Account[], size: number): Listing[] {
  return countries.flatMap((country) => {
    // Kuwait gets the full size and the others two fifths, rounded up: 12 there means 5 elsewhere.
    const count = country.alpha2Code === 'KW' ? size : Math.ceil(size * 0.4);
    // With 50 kinds, index 103 is kind 3 in round 2. No pair of kind and round comes twice in a
    // country, which keeps the ingredients of the listing ids apart.
    return Array.from({ length: count }, (_, index) =>
      listingOf(kinds[index % kinds.length], Math.floor(index / kinds.length), country, accounts),
    );
  });
}
