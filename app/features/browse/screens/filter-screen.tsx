import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { Button, Loader, ScrolledContainer, VarkooDivider } from '#/components/basic';
import { SortByItem } from '#/components/composite';
import {
  FilterBrandModal,
  FilterBy,
  FilterCategoriesModal,
  FilterItemConditionModal,
  SortBy,
} from '#/components/feature';
import { navigateBack } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import { useSlice } from '#/core/store/use-slice';
import { ChoiceCount } from '#/features/browse/components/choice-count';
import { appliedFilter, countChoices } from '#/features/browse/state/applied-filter';
import { BrandProductsActions } from '#/features/browse/state/brand-products-slice';
import { filterStateSelector } from '#/features/browse/state/filter-selectors';
import { FilterActions, filterReducer } from '#/features/browse/state/filter-slice';
import { ViewAllActions } from '#/features/browse/state/view-all-slice';
import { isProductOrder } from '#/features/product/state/product-search';
import { Colors } from '#/theme/colors';

/** Shows the applied filter in the controls again: what it holds is switched on, nothing is switched off. */
function useAppliedChoices() {
  const dispatch = useDispatch();
  const applied = useSelector(filterStateSelector).selectedFilterData;
  const restore = useEffectEvent(() => {
    if (!applied) return;
    const { order, inStock, discounted, authenticProduct, minPrice, maxPrice } = applied;
    if (isProductOrder(order)) dispatch(FilterActions.setSortBy(order));
    if (inStock) dispatch(FilterActions.toggleHideSoldOut(true));
    if (discounted) dispatch(FilterActions.toggleDiscountedItem(true));
    if (authenticProduct) dispatch(FilterActions.toggleAuthenticItem(true));
    if (minPrice !== undefined && maxPrice !== undefined) {
      dispatch(FilterActions.setPriceRange([minPrice, maxPrice]));
    }
  });
  useEffect(() => restore(), []);
}

/** Sorts and filters the product list that opened it. */
export default function Filter() {
  useSlice('filter', filterReducer);
  const dispatch = useDispatch();
  const { listName, brandId, hideBrands, hideCategories } =
    useRoute<RouteProp<MainRoutes, 'Filter'>>().params ?? {};
  const choices = useSelector(filterStateSelector);
  const { isLoading, isHideSoldOut, isAuthenticItem, isDiscountedItem } = choices;
  const [sheet, setSheet] = useState<'categories' | 'brands' | 'item_condition' | null>(null);
  const sheetProps = (title: typeof sheet & string) =>
    ({ title, intlType: 'filter', visible: sheet === title, visibleFun: () => setSheet(null) }) as const;
  useAppliedChoices();

  const apply = () => {
    const body = appliedFilter(choices);
    // The other lists follow the applied filter by themselves.
    if (listName === 'brands') {
      if (brandId) dispatch(BrandProductsActions.brandProductFilterRequest(brandId, body));
    } else if (listName && listName !== 'categories') {
      dispatch(ViewAllActions.viewAllFilterRequest(listName, body));
    }
    dispatch(FilterActions.applyFilter(body));
    navigateBack();
  };
  const reset = () => {
    dispatch(FilterActions.resetAll());
    dispatch(FilterActions.selectBrands([]));
    dispatch(FilterActions.brandRequest());
    navigateBack();
  };

  const switches = [
    ['hide_sold_out', isHideSoldOut, FilterActions.toggleHideSoldOut],
    ['authentic_items', isAuthenticItem, FilterActions.toggleAuthenticItem],
    ['discounted_items', isDiscountedItem, FilterActions.toggleDiscountedItem],
  ] as const;
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <ScrollView>
        <SortBy />
        <VarkooDivider noMargin />
        <FilterBy
          catModalShow={() => setSheet('categories')}
          brandModalShow={() => setSheet('brands')}
          itemConditionModalShow={() => setSheet('item_condition')}
          hideBrands={hideBrands}
          hideCategories={hideCategories}
        />
        {switches.map(([title, isOn, toggle]) => (
          <View key={title}>
            <VarkooDivider noMargin />
            <SortByItem
              title={title}
              intlType="filter"
              isChecked={isOn}
              onPress={() => dispatch(toggle(!isOn))}
            />
          </View>
        ))}
      </ScrollView>
      <View style={styles.buttons}>
        <Button outline title="reset_all" buttonStyle={styles.button} onPress={reset} />
        <Button
          iconRight
          title="apply"
          icon={<ChoiceCount isOnButton count={countChoices(appliedFilter(choices))} />}
          buttonStyle={styles.button}
          onPress={apply}
        />
      </View>
      <Loader isVisible={isLoading} />
      <FilterCategoriesModal {...sheetProps('categories')} />
      <FilterBrandModal {...sheetProps('brands')} />
      <FilterItemConditionModal {...sheetProps('item_condition')} />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  buttons: {
    flexDirection: 'row',
    gap: 16,
    padding: 12,
    borderTopWidth: 1,
    borderColor: Colors.borderListColor,
  },
  button: { flex: 1 },
});
