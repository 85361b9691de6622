import { useEffect, useEffectEvent } from 'react';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch } from 'react-redux';
import { ScrolledContainer } from '#/components/basic';
import { ResultCountAndViewType } from '#/components/composite';
import { useOpenList } from '#/components/use-open-list';
import type { MainRoutes } from '#/core/navigation/route-params';
import type { AppliedFilter } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { resultCount } from '#/features/browse/components/result-count-and-view-type';
import { useFilterButton } from '#/features/browse/components/use-filter-button';
import { useOwnFilter } from '#/features/browse/components/use-own-filter';
import { FilterActions } from '#/features/browse/state/filter-slice';
import { viewAllRootSelector } from '#/features/browse/state/view-all-selectors';
import {
  ViewAllActions as Actions,
  viewAllList,
  viewAllOwner,
  viewAllReducer,
} from '#/features/browse/state/view-all-slice';
import { ProductList } from '#/features/product/components/product-list';

/**
 * Takes the list's own filter away when the screen closes, so that no other list is narrowed by it. The filter of a
 * search below, from which the user came by a product, stays.
 */
function useFilterEnd(ownFilter: AppliedFilter | null) {
  const dispatch = useDispatch();
  const leave = useEffectEvent(() => {
    if (ownFilter) dispatch(FilterActions.resetAll());
  });
  useEffect(() => () => leave(), []);
}

/** The whole list behind a strip of products. */
export default function ViewAll() {
  useSlice('viewAllReducer', viewAllReducer);
  const dispatch = useDispatch();
  const { params } = useRoute<RouteProp<MainRoutes, 'ViewAllScreen'>>();
  const { type, filter = false, categoryId } = params;
  // A link has a single id, called `categoryId`, also where the list needs the id of a seller or a product.
  const { sellerId = categoryId, productId = categoryId, promotionalCategoryId = categoryId } = params;
  const ids = [sellerId, productId, categoryId, promotionalCategoryId] as const;
  const ownFilter = useOwnFilter();
  useFilterEnd(ownFilter);
  useFilterButton({ isShown: filter, filter: ownFilter, listName: type });

  const list = useOpenList({
    slice: viewAllRootSelector,
    paging: viewAllList,
    owner: viewAllOwner({
      APIType: type,
      queryParams: ownFilter,
      sellerId,
      productId,
      categoryId,
      promotionalCategoryId,
    }),
    load: () =>
      dispatch(
        ownFilter
          ? Actions.viewAllFilterRequest(type, ownFilter)
          : Actions.viewAllRequest(type, null, ...ids),
      ),
    reset: () => dispatch(Actions.viewAllReset()),
  });
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <ProductList
        list={list}
        header={<ResultCountAndViewType count={resultCount(list)} hideButtons />}
        endDistance={0.8}
        onNextPage={() => dispatch(Actions.viewAllMoreRequest(type, ownFilter, ...ids))}
        onRefresh={() => dispatch(Actions.viewAllRequestRefresh(type, ownFilter, ...ids))}
      />
    </ScrolledContainer>
  );
}
