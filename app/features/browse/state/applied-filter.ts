import type { AppliedFilter } from '#/core/records';
import { isProductOrder } from '#/features/product/state/product-search';
import type { FilterState } from './filter-slice';

const ids = (records: { id: string }[]) => records.map(({ id }) => id);

/** What the user has chosen, as the product lists send it. What isn't chosen is left out, never sent as false. */
export const appliedFilter = (choices: FilterState): AppliedFilter => ({
  ...(choices.sortBy && { order: choices.sortBy }),
  ...(choices.isHideSoldOut && { inStock: true }),
  ...(choices.isDiscountedItem && { discounted: true }),
  ...(choices.isAuthenticItem && { authenticProduct: true }),
  ...(choices.priceRange && { minPrice: choices.priceRange[0], maxPrice: choices.priceRange[1] }),
  categories: ids(choices.selectedCategoryData),
  brands: ids(choices.selectedBrandData),
  itemConditions: ids(choices.selectedItemConditionData),
});

/** How many things of a filter the user has chosen. A price range is one. */
export function countChoices(filter: Partial<AppliedFilter> | null) {
  const { order, minPrice, maxPrice, ...others } = filter ?? {};
  return [isProductOrder(order), minPrice ?? maxPrice, ...Object.values(others).flat()].filter(Boolean)
    .length;
}

/** Whether a filter can be why a list is empty. An order alone hides nothing. */
export const isNarrowing = (filter: Partial<AppliedFilter> | null) =>
  countChoices({ ...filter, order: undefined }) > 0;
