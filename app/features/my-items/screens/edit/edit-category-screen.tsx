import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { navigate } from '#/core/navigation/navigation-service';
import type { Named } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { useOwnItem } from '#/features/my-items/components/edit/use-own-item';
import { CategoryPage } from '#/features/sell/components/category-page';
import {
  CategorySelectActions,
  sellSelectCategoryReducer,
} from '#/features/sell/state/sell-select-category-slice';

/** Moves a stored item to another category, which asks for a brand and attributes of its own. */
export default function EditCategoryScreen() {
  useSlice('sellSelectCategory', sellSelectCategoryReducer);
  const dispatch = useDispatch();
  const { item, isDraft } = useOwnItem();
  const [isMoving, setIsMoving] = useState(false);
  const choose = (category: Named) => {
    // Its own category again: the item keeps its brand and its answers, unless it is on its way to another one already.
    if (category.id === item?.category?.id && !isMoving) {
      navigate('EditItemSpecsScreen');
      return;
    }
    setIsMoving(true);
    const { editingDraftCategory, editingListingCategory } = CategorySelectActions;
    dispatch(isDraft ? editingDraftCategory(category) : editingListingCategory(category));
    navigate('EditItemSpecsScreen', { newCategoryId: category.id });
  };
  return <CategoryPage onChoose={({ id, name }) => choose({ id, name })} />;
}
