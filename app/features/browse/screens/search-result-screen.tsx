import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer } from '#/components/basic';
import { useOpenList } from '#/components/use-open-list';
import type { MainRoutes } from '#/core/navigation/route-params';
import type { ProductSearchQuery } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { ProductResults } from '#/features/browse/components/product-results';
import { useFilterButton } from '#/features/browse/components/use-filter-button';
import { selectSelectedFilterData } from '#/features/browse/state/filter-selectors';
import { searchResultRootSelector } from '#/features/browse/state/search-result-selectors';
import {
  SearchResultActions as Actions,
  searchResultList,
  searchResultReducer,
} from '#/features/browse/state/search-result-slice';

const appliedFilter = selectSelectedFilterData();

/** Every product that a keyword finds, in one category or in all. */
export default function SearchResult() {
  useSlice('searchResult', searchResultReducer);
  const dispatch = useDispatch();
  const { keyword, category } = useRoute<RouteProp<MainRoutes, 'SearchResult'>>().params;
  const applied = useSelector(appliedFilter);
  const filter = category?.categoryId ? { ...applied, categories: undefined } : applied;
  useFilterButton({ filter });
  const { viewType, offset } = useSelector(searchResultRootSelector);

  const query: ProductSearchQuery = {
    ...filter,
    keywords: keyword,
    ...(category?.categoryId && { categories: [category.categoryId] }),
  };
  const reset = () => dispatch(Actions.searchResultReset());
  const loadFrom = (start: number) =>
    dispatch(Actions.searchResultProductRequest({ ...query, offset: start }));
  const list = useOpenList({
    slice: searchResultRootSelector,
    paging: searchResultList,
    filter: JSON.stringify(query),
    load: () => {
      reset();
      loadFrom(0);
    },
    reset,
  });
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <ProductResults
        list={list}
        filter={filter}
        viewType={viewType}
        title="Search Result"
        onNextPage={() => loadFrom(offset)}
      />
    </ScrolledContainer>
  );
}
