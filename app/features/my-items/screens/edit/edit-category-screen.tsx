import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '#/core/navigation/navigation-service';
import type { Named } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { useOwnItem } from '#/features/my-items/components/edit/use-own-item';
import { CategoryPage } from '#/features/sell/components/category-page';
import sellSelectCategoryStateSelector from '#/features/sell/state/sell-select-category-selectors';
import {
  CategorySelectActions,
  sellSelectCategoryReducer,
} from '#/features/sell/state/sell-select-category-slice';

/** Moves a stored item to another category, which asks for a brand and attributes of its own. */
export default function EditCategoryScreen() {
  useSlice('sellSelectCategory', sellSelectCategoryReducer);
  const dispatch = useDispatch();
  const { item, isDraft } = useOwnItem();
  const { moving } = useSelector(sellSelectCategoryStateSelector);
  const choose = (category: Named) => {
    if (!item) return;
    // Its own category again: the item keeps its brand and its answers, unless it is on its way to another one already.
    if (category.id === item.category?.id && !moving.includes(item.id)) {
      navigate('EditItemSpecsScreen');
      return;
    }
    // The next page comes first: if the marketplace refuses the category, that one closes.
    navigate('EditItemSpecsScreen', { newCategoryId: category.id });
    const edit = isDraft
      ? CategorySelectActions.editingDraftCategory
      : CategorySelectActions.editingListingCategory;
    dispatch(edit(category, item.id));
  };
  return <CategoryPage onChoose={({ id, name }) => choose({ id, name })} />;
}
