import type { AppliedFilter } from '#/core/records';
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

/** How many things the user has chosen. A price range is one. */
export const countChoices = (choices: FilterState) =>
  [
    choices.sortBy,
    choices.isHideSoldOut,
    choices.isDiscountedItem,
    choices.isAuthenticItem,
    choices.priceRange,
    ...choices.selectedCategoryData,
    ...choices.selectedBrandData,
    ...choices.selectedItemConditionData,
  ].filter(Boolean).length;
