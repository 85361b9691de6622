import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { StoreState } from '#/core/base/selectors';
import { selectedCountrySelector } from '#/core/preference/preference-selectors';
import { useCountryCode } from '#/core/preference/use-country-code';
import type { MainRoutes } from '#/core/navigation/route-params';
import type { SelectedCategory } from '#/core/records';
import { FacebookEvent, webEngageLogEvent } from '#/device/marketing';
import { categoryProductsRootSelector } from '#/features/browse/state/category-products-selectors';
import {
  categoryProductList,
  CategoryProductsActions as Actions,
} from '#/features/browse/state/category-products-slice';
import { selectSelectedFilterData } from '#/features/browse/state/filter-selectors';

const appliedFilter = selectSelectedFilterData();
const countryOf = selectedCountrySelector();

/** Tells once which category the user has come for. */
function useCategoryViewed(category?: SelectedCategory) {
  const { alpha3Code } = useSelector(countryOf);
  const tell = useEffectEvent(({ categoryId, categoryName }: SelectedCategory) => {
    webEngageLogEvent('Category Viewed', {
      'Category ID': categoryId,
      'Category Name': categoryName,
      Country: alpha3Code,
    });
    FacebookEvent('Category Viewed', { categoryId, categoryName, Country: alpha3Code ?? '' });
  });
  useEffect(() => {
    if (category) tell(category);
  }, [category]);
}

/** The levels that the user goes down and up again, from the category of the route. */
export function useCategoryLevels({ selectedCategory, categoryId }: MainRoutes['CategoryProducts']) {
  const dispatch = useDispatch();
  const store = useStore<StoreState>();
  const country = useCountryCode();
  const filter = useSelector(appliedFilter);
  const levels = useSelector(categoryProductsRootSelector);
  const { categoryDataStack } = levels;
  const category = categoryDataStack.at(-1);
  const listedBy = useRef(filter);

  // Another link starts from the top, and so does another country, where no level's products are for sale.
  const linkedId = selectedCategory ? undefined : categoryId;
  useLayoutEffect(() => {
    // The category before has taken its filter along, which this drawing still knows.
    listedBy.current = appliedFilter(store.getState());
    if (selectedCategory) dispatch(Actions.pushCategory(selectedCategory));
    else if (linkedId) dispatch(Actions.linkedCategoryRequest(linkedId));
    return () => void dispatch(Actions.categoryProductReset());
  }, [dispatch, store, selectedCategory, linkedId, country]);

  const list = ({ categoryId: id }: SelectedCategory) =>
    dispatch(Actions.categoryProductRequest({ ...filter, categories: [id] }));
  const keepListed = useEffectEvent(() => {
    const shown = () => categoryProductsRootSelector(store.getState());
    const level = shown().categoryDataStack.at(-1);
    if (!level) return;
    if (listedBy.current !== filter) {
      // Another filter was applied. A level that is taken away and put back has lost its old list.
      dispatch(Actions.pop());
      dispatch(Actions.pushCategory(level));
    }
    listedBy.current = filter;
    const { isLoading, productDataStack, categoryDataStack: stack } = shown();
    if (!isLoading && !productDataStack[stack.length - 1]) list(level);
  });
  // Before the first frame, which would say that the list is empty.
  useLayoutEffect(() => keepListed(), [categoryDataStack, filter]);

  const reload = () => {
    if (category) list(category);
    else if (linkedId) dispatch(Actions.linkedCategoryRequest(linkedId));
  };

  useCategoryViewed(categoryDataStack[0]);
  return {
    category,
    depth: categoryDataStack.length,
    // The level's own category takes the place of those that were chosen.
    filter: { ...filter, categories: undefined },
    viewType: levels.viewType,
    list: { ...categoryProductList.view(levels), reload },
    more: () => levels.query && dispatch(Actions.paginatedCategoryProductRequest(levels.query)),
  };
}
