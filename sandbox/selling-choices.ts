/*
 * Answers the questions of a seller who is describing an item: which brands and attributes fit the
 * category, and what the sale will cost. Brands depend on the department at the top of the
 * category's path, attributes on the category itself. The routes about prices and commission call
 * `ownSeller` before they work out an answer, and the two price routes read the parcel through
 * `parcelOf`.
 */
import type { SpecAttributeRecord } from '#/core/records';
import { find, type Call, type Routes } from './call';
import { attributeIds, attributes } from './data/attributes';
import { brands } from './data/brands';
import { categories, pathOf, type Category, type Kind } from './data/catalogue';
import { brandRecord } from './records';
import { badRequest } from './refusals';
import { ownSeller } from './selling-seller';
import { commissionRate, minimumPrice, priceBreakdown } from './selling-prices';

/** Things that people make themselves, so that no brand is theirs. */
const withoutBrands = ['Beads & bracelets'];
/** Things that need no further words. */
const withoutAttributes = ['Vases'];

const isOneOf = (names: string[], { nameI18n }: Category) => names.includes(nameI18n.en ?? '');
const categoryOf = (call: Call) => find(categories, call.path.categoryId);

/** Short values stand three in a row, longer ones below each other. */
const styleOf = (values: { en?: string }[]) =>
  values.every(({ en }) => (en ?? '').length < 8) ? 'grid' : 'list';

/**
 * A category may be a group above the kinds and then carries no `attributes`; it gets an empty
 * list, like the names in `withoutAttributes`.
 */
export const specOf = (category: Category): SpecAttributeRecord[] =>
  isOneOf(withoutAttributes, category)
    ? []
    : ((category as Partial<Kind>).attributes ?? []).map((key) => {
        const { name, values } = attributes[key];
        // The attribute's id is asked for with an empty value, while `attributeOf` and
        // `isAnswerTo` ask with a real one. They match as long as `attributeId` depends on the
        // name alone.
        return {
          id: attributeIds(name, {}).attributeId,
          name,
          style: styleOf(values),
          options: values.map((value) => {
            const { attributeValueId } = attributeIds(name, value);
            return { id: attributeValueId, value, attributeValueSetId: attributeValueId };
          }),
        };
      });

const parcelOf = (call: Call) => ({
  shippingMethodId: call.optionalText('shippingMethodId'),
  boxSizeId: call.optionalText('boxSizeId'),
  areaId: call.optionalText('areaId'),
});

/** What a seller chooses from while an item takes shape, and what it will cost. */
export const sellingChoices: Routes = {
  'GET api/Products/categories/:categoryId/brands': (call) => {
    const category = categoryOf(call);
    if (isOneOf(withoutBrands, category)) return [];
    // Brands are filed under departments, so a category deep in the tree is traced back to the
    // first entry of its path.
    const department = pathOf(category)[0].nameI18n.en ?? '';
    return brands
      .filter((brand) => brand.departments.includes(department))
      .map((brand) => brandRecord(call, brand));
  },
  'GET api/products/brands': (call) => brands.map((brand) => brandRecord(call, brand)),
  'GET api/products/categories/:categoryId/attributes': (call) => specOf(categoryOf(call)),
  'GET api/products/category/:categoryId/brand/:brandId/attributes': (call) => {
    // The answer is the same for each brand; the attributes follow from the category.
    find(brands, call.path.brandId);
    return specOf(categoryOf(call));
  },

  'GET api/Sellers/:sellerId/commission-rate': (call) => {
    ownSeller(call);
    return { data: { commissionRate } };
  },
  'POST api/Sellers/:sellerId/calculate-prices': (call) => {
    ownSeller(call);
    const { salePrice } = call.body;
    // Written as `!(salePrice > 0)` so that NaN is turned down too. A price sent as text, such as
    // "12", is refused as well.
    if (typeof salePrice !== 'number' || !(salePrice > 0)) throw badRequest('"salePrice" must be a price.');
    return priceBreakdown(salePrice, parcelOf(call));
  },
  'POST api/Sellers/:sellerId/minimum-listing-price': (call) => {
    ownSeller(call);
    return { data: { price: minimumPrice(parcelOf(call)) } };
  },
};
