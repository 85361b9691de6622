import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '#/core/navigation/navigation-service';
import type { Id } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { myItemsStateSelector, selectedListing } from '#/features/my-items/state/my-items-selectors';
import { CategoryPage } from '#/features/sell/components/category-page';
import { SpecsActions, specsReducer } from '#/features/sell/state/item-specs-slice';
import {
  CategorySelectActions,
  sellSelectCategoryReducer,
} from '#/features/sell/state/sell-select-category-slice';

/** Moves a stored item to another category, which asks for a brand and attributes of its own. */
export default function EditCategoryScreen() {
  useSlice('sellSelectCategory', sellSelectCategoryReducer);
  useSlice('itemSpecs', specsReducer);
  const dispatch = useDispatch();
  const itemId = useSelector(selectedListing)?.id;
  const { isDraft } = useSelector(myItemsStateSelector);
  const choose = (categoryId: Id) => {
    if (!itemId) return;
    dispatch(CategorySelectActions.selectCategory(categoryId));
    dispatch(SpecsActions.clearBrandForCategorySelected({ itemId, categoryId }));
    dispatch(
      isDraft ? CategorySelectActions.editingDraftCategory() : CategorySelectActions.editingListingCategory(),
    );
    navigate('EditItemSpecsScreen');
  };
  return <CategoryPage onChoose={({ id }) => choose(id)} />;
}
