import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { navigate } from '#/core/navigation/navigation-service';
import { useSlice } from '#/core/store/use-slice';
import { useFireAnalytics } from '#/device/hooks';
import { webEngageLogEvent } from '#/device/marketing';
import { CategoryPage } from '#/features/sell/components/category-page';
import {
  CategorySelectActions,
  sellSelectCategoryReducer,
} from '#/features/sell/state/sell-select-category-slice';

/** Asks for the category. */
export default function SellSelectCategoryScreen() {
  useSlice('sellSelectCategory', sellSelectCategoryReducer);
  const dispatch = useDispatch();
  const { fireEvent } = useFireAnalytics();
  useEffect(() => webEngageLogEvent('Select Category Sell Screen'), []);
  return (
    <CategoryPage
      onOpen={(category) => fireEvent('sell_category_main_selected', { category })}
      onChoose={(category, isMain) => {
        dispatch(CategorySelectActions.selectCategory(category.id));
        fireEvent(isMain ? 'sell_category_selected_no_subs' : 'sell_category_sub_selected', { category });
        navigate('ItemSpecsScreen');
      }}
    />
  );
}
