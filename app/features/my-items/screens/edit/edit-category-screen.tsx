import { useDispatch } from 'react-redux';
import { navigate } from '#/core/navigation/navigation-service';
import type { Id } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { useOwnItem } from '#/features/my-items/components/edit/use-own-item';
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
  const { item, isDraft } = useOwnItem();
  const choose = (categoryId: Id) => {
    if (!item) return;
    dispatch(CategorySelectActions.selectCategory(categoryId));
    dispatch(SpecsActions.clearBrandForCategorySelected({ itemId: item.id, categoryId }));
    dispatch(
      isDraft ? CategorySelectActions.editingDraftCategory() : CategorySelectActions.editingListingCategory(),
    );
    navigate('EditItemSpecsScreen');
  };
  return <CategoryPage onChoose={({ id }) => choose(id)} />;
}
