import type { StoreState } from '#/core/base/selectors';
import type { Id } from '#/core/records';
import { selectedListing } from '#/features/my-items/state/my-items-selectors';
import itemSpecsStateSelector from './item-specs-selectors';

/**
 * The category that the current item has just been given, until its brand is saved. A change that was left half way
 * concerns no other item.
 */
export function newCategoryOf(state: StoreState): Id | undefined {
  const { editCategory, newCategory } = itemSpecsStateSelector(state);
  return editCategory && newCategory?.itemId === selectedListing(state)?.id
    ? newCategory?.categoryId
    : undefined;
}
