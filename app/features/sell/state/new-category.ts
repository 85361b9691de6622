import type { StoreState } from '#/core/base/selectors';
import type { Id } from '#/core/records';
import { selectedListing } from '#/features/my-items/state/my-items-selectors';
import itemSpecsStateSelector from './item-specs-selectors';

/** The category that the current item has been given, until a brand and answers that fit it are saved. */
export function newCategoryOf(state: StoreState): Id | undefined {
  const { newCategory, unanswered } = itemSpecsStateSelector(state);
  const itemId = selectedListing(state)?.id;
  if (!itemId) return undefined;
  return newCategory?.itemId === itemId ? newCategory.categoryId : unanswered[itemId];
}
