import { useLayoutEffect } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch } from 'react-redux';
import { NavHeaderLeft, ScrolledContainer, T } from '#/components/basic';
import { ResultCountAndViewType } from '#/components/composite';
import { navigate, navigateBack } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import type { SelectedCategory } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { NoMatches } from '#/features/browse/components/no-matches';
import { useFilterButton } from '#/features/browse/components/use-filter-button';
import {
  CategoryProductsActions,
  categoryProductsReducer,
} from '#/features/browse/state/category-products-slice';
import { FilterActions } from '#/features/browse/state/filter-slice';
import { ProductList } from '#/features/product/components/product-list';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { useCategoryLevels } from './use-category-levels';

/** The back button of the header goes up one category level, and leaves the screen from the top level. */
function useLevelsBack(depth: number) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  useLayoutEffect(() => {
    const back = () => {
      if (depth > 1) {
        dispatch(CategoryProductsActions.pop());
        return;
      }
      navigateBack();
    };
    navigation.setOptions({ headerLeft: () => <NavHeaderLeft canGoBack onBackPress={back} /> });
  }, [dispatch, navigation, depth]);
}

/** Takes the filter away with its category, however the user leaves that. It would narrow the next list. */
function useFilterEnd({ selectedCategory, categoryId }: MainRoutes['CategoryProducts']) {
  const dispatch = useDispatch();
  useLayoutEffect(
    () => () => void dispatch(FilterActions.resetAll()),
    [dispatch, selectedCategory, categoryId],
  );
}

/** The products of a category, and the way down into those below it. */
export default function CategoryProducts() {
  useSlice('categoryProducts', categoryProductsReducer);
  const { params } = useRoute<RouteProp<MainRoutes, 'CategoryProducts'>>();
  const { category, depth, list, filter, viewType, more } = useCategoryLevels(params);
  useFilterButton({ filter, listName: 'categories', hideCategories: true });
  useLevelsBack(depth);
  useFilterEnd(params);
  return (
    <ScrolledContainer containerStyle={{ paddingTop: 0 }}>
      {category && <Title category={category} />}
      <ProductList
        // A new list for each level, so that it starts scrolled to its top.
        key={depth}
        list={list}
        viewType={viewType}
        header={<ResultCountAndViewType hideCount hideButtons />}
        empty={<NoMatches filter={filter} />}
        onNextPage={more}
      />
    </ScrolledContainer>
  );
}

function Title({ category }: { category: SelectedCategory }) {
  const dispatch = useDispatch();
  const { categoryName, categoryHasChild = false } = category;
  const choose = () => {
    dispatch(FilterActions.resetAll());
    navigate('SelectCategory', { selectedCategory: category });
  };
  return (
    <Pressable
      role={categoryHasChild ? 'button' : 'heading'}
      aria-label={categoryName}
      disabled={!categoryHasChild}
      style={styles.title}
      onPress={choose}
    >
      <T title={categoryName} isPlain textStyle={[Typography.style.header1(), styles.name]} />
      {categoryHasChild && <Ionicons name="caret-down" size={16} color={Colors.textColor} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  title: { ...Mixins.rowStart, gap: 8, minHeight: 44, marginHorizontal: 10 },
  name: { flexShrink: 1 },
});
