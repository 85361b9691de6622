/*
 * Checks what a seller sends about an item and turns it into fields of `Item`. `itemChanges` hands
 * each part of the body to the reader of that name and merges what the readers return; an unknown
 * name or a bad value throws a Refusal before anything is changed. A reader that returns a field
 * as undefined clears it when the result is assigned to an item. Answers to attributes come by
 * their ids and go through `attributeOf` and `withAnswers` instead.
 */
import type { AddressRecord, Localised } from '#/core/records';
import type { Call } from './call';
import { attributeIds, attributes } from './data/attributes';
import { brands } from './data/brands';
import { kinds } from './data/catalogue';
import { idOf } from './data/deterministic';
import { conditions } from './data/phrases';
import { boxSizes, shippingMethods } from './data/settings';
import type { Item } from './marketplace';
import { badRequest, unprocessable } from './refusals';

type Fields = Partial<Item>;
type Reader = (value: unknown, name: string) => Fields;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A record that the body names by its id; null takes an earlier choice back. */
function chosen<T extends { id: string }>(list: readonly T[], id: unknown, name: string): T | undefined {
  // Null is told apart from an unknown id: the first clears the field, the second is an error.
  if (id === null) return undefined;
  const found = list.find((record) => record.id === id);
  if (!found) throw badRequest(`"${name}" names nothing that exists.`);
  return found;
}

/** What a seller wrote stands in one language, and counts for both until somebody translates it. */
function written(value: unknown, name: string): Localised | undefined {
  if (!isRecord(value)) throw badRequest(`"${name}" must have the parts "en" and "ar".`);
  const texts = [value.en, value.ar].filter((text): text is string => typeof text === 'string');
  // With only `en` or only `ar` given, the first and the last text are the same one and fill both
  // languages; with both given, each keeps its own. With neither, the field is cleared.
  return texts.length > 0 ? { en: texts[0], ar: texts.at(-1) } : undefined;
}

/**
 * Makes a reader for one yes-or-no field. `field` is the key in the item, `name` the word used in
 * the error message.
 */
const flag =
  (field: 'acceptOffers' | 'acceptReturns' | 'boxAvailability' | 'itemInWarranty' | 'freeShipping'): Reader =>
  (value, name) => {
    if (typeof value !== 'boolean') throw badRequest(`"${name}" must be true or false.`);
    return { [field]: value };
  };

function amount(value: unknown, name: string): number {
  // `!(value >= 0)` also catches NaN, which `value < 0` would let through. Zero is accepted here.
  if (typeof value !== 'number' || !(value >= 0)) throw badRequest(`"${name}" must be a number from 0.`);
  return value;
}

export function addressOf(value: unknown): AddressRecord | undefined {
  if (value === null) return undefined;
  if (!isRecord(value) || typeof value.id !== 'string') throw badRequest('That is no address.');
  return value as unknown as AddressRecord;
}

export function stockOf(value: unknown): number {
  // `Number.isInteger` refuses 2.5 as well as the text "3". The conversions with `Number` are
  // there for the types alone.
  if (!Number.isInteger(value) || Number(value) < 1 || Number(value) > 99) {
    throw unprocessable('Offer between 1 and 99 pieces.', 'اعرض من 1 إلى 99 قطعة.');
  }
  return Number(value);
}

/**
 * The keys are the names used in the body, which can differ from those in the item: `categoryId`
 * sets `kind`, and `price` sets `salePrice`.
 */
const readers: Record<string, Reader> = {
  categoryId: (value, name) => ({ kind: chosen(kinds, value, name) }),
  brandId: (value, name) => ({ brand: chosen(brands, value, name) }),
  genericBrandName: (value) => ({
    genericBrandName: typeof value === 'string' && value ? { en: value, ar: value } : undefined,
  }),
  title: (value, name) => ({ title: written(value, name) }),
  description: (value, name) => ({ description: written(value, name) }),
  itemConditionId: (value, name) => {
    // Conditions are chosen by an id made from their slug, so the ids are worked out here, and the
    // item keeps the slug.
    const known = conditions.map(({ slug }) => ({ id: idOf('condition', slug), slug }));
    return { condition: chosen(known, value, name)?.slug };
  },
  // Anything but a record becomes `false`, which matches no id and is refused. To take the choice
  // back, the body sends a record whose id is null.
  boxSize: (value, name) => ({ boxSizeId: chosen(boxSizes, isRecord(value) && value.id, name)?.id }),
  boxSizeId: (value, name) => ({ boxSizeId: chosen(boxSizes, value, name)?.id }),
  shippingMethodId: (value, name) => ({ shippingMethodId: chosen(shippingMethods, value, name)?.id }),
  acceptOffers: flag('acceptOffers'),
  acceptReturns: flag('acceptReturns'),
  boxAvailability: flag('boxAvailability'),
  itemInWarranty: flag('itemInWarranty'),
  freeShipping: flag('freeShipping'),
  warrantyNote: (value) => ({ warrantyNote: typeof value === 'string' ? value : undefined }),
  currentStock: (value) => ({ currentStock: stockOf(value) }),
  price: (value, name) => ({ salePrice: amount(value, name) }),
  currency: (value) => ({ currency: String(value) }),
  pickupFrom: (value) => ({ pickupAddress: addressOf(value) }),
  // The marketplace keeps neither: the first follows from `freeShipping`, the second is asked for nowhere.
  shippingByVarkoo: () => ({}),
  originalBuyingPrice: () => ({}),
};

/** What a call changes in an item. A body may carry any part of it, and no call has to have one. */
export function itemChanges(call: Call): Fields {
  // A call without a body changes nothing.
  if (!call.request.body) return {};
  // The parts are merged in the order of the body, so if `boxSize` and `boxSizeId` both come, the
  // later one counts.
  return Object.assign(
    {},
    ...Object.entries(call.body).map(([name, value]) => {
      // Looks at own keys, because `readers[name]` would also find inherited names such as
      // "toString".
      if (!Object.hasOwn(readers, name)) throw badRequest(`An item has no "${name}".`);
      return readers[name](value, name);
    }),
  );
}

type Answer = Item['attributes'][number];
/**
 * Each possible pair of attribute and value, laid out flat for `attributeOf` to search.
 */
const answers: Answer[] = Object.values(attributes).flatMap(({ name, values }) =>
  values.map((value) => ({ name, value })),
);

/** The answer to an attribute, by the ids under which the marketplace offered it. */
export function attributeOf(value: unknown): Answer {
  // The ids are worked out anew for each pair, and both must match: a value's id under another
  // attribute is refused.
  const found = answers.find((answer) => {
    const { attributeId, attributeValueId } = attributeIds(answer.name, answer.value);
    return (
      isRecord(value) && value.attributeId === attributeId && value.attributeValueId === attributeValueId
    );
  });
  if (!found) throw badRequest('There is no such attribute value.');
  return found;
}

export const isAnswerTo = ({ name, value }: Answer, attributeId: string) =>
  attributeIds(name, value).attributeId === attributeId;

/** Puts answers in the place of earlier ones to the same attributes. */
export const withAnswers = (earlier: Answer[] = [], added: Answer[]) => [
  ...earlier.filter(({ name }) => !added.some((answer) => answer.name.en === name.en)),
  ...added,
];
