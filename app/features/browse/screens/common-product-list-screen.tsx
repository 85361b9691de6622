import { useEffect } from 'react';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer } from '#/components/basic';
import { useOpenList } from '#/components/use-open-list';
import type { MainRoutes } from '#/core/navigation/route-params';
import type { ProductSearchQuery } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { ProductResults } from '#/features/browse/components/product-results';
import { useFilterButton } from '#/features/browse/components/use-filter-button';
import { useOwnFilter } from '#/features/browse/components/use-own-filter';
import { commonProductListWithFilterRootSelector } from '#/features/browse/state/common-product-list-selectors';
import {
  commonProductList,
  CommonProductListWithFilterActions as Actions,
  commonProductListWithFilterReducer,
} from '#/features/browse/state/common-product-list-slice';
import { FilterActions } from '#/features/browse/state/filter-slice';

/** The products of any search that its opener describes. */
export default function CommonProductListWithFilter() {
  useSlice('commonProductListWithFilter', commonProductListWithFilterReducer);
  const dispatch = useDispatch();
  const { params } = useRoute<RouteProp<MainRoutes, 'CommonProductListWithFilter'>>();
  const { viewType, offset } = useSelector(commonProductListWithFilterRootSelector);
  const filter = useOwnFilter();
  useFilterButton({ filter });
  useEffect(() => void dispatch(FilterActions.resetAll()), [dispatch]);

  const query: ProductSearchQuery = { ...filter, ...params?.queryParamsData };
  const loadFrom = (start: number) => dispatch(Actions.allProductRequest({ ...query, offset: start }));
  const list = useOpenList({
    slice: commonProductListWithFilterRootSelector,
    paging: commonProductList,
    filter: JSON.stringify(query),
    load: () => {
      dispatch(Actions.reset());
      loadFrom(0);
    },
  });
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <ProductResults list={list} filter={filter} viewType={viewType} onNextPage={() => loadFrom(offset)} />
    </ScrolledContainer>
  );
}
