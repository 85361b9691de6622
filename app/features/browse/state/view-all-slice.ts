import { createActions } from '#/core/base/actions';
import { nothingLoaded, pagedList, type PagedState } from '#/core/base/paged-list';
import { createReducer } from '#/core/base/reducer';
import type { AppliedFilter, Id, ProductRecord } from '#/core/records';
import type { ViewType } from '#/features/product/state/product-list-rules';

export const viewAllPerPage = 20;

export interface ViewAllState extends PagedState {
  refreshLoader: boolean;
  paginationLoader: boolean;
  isFiltering: boolean;
  viewType: ViewType;
  productList: ProductRecord[];
  /** The list whose products these are. */
  owner: string | null;
}

export const initialState: ViewAllState = {
  ...nothingLoaded,
  refreshLoader: false,
  paginationLoader: false,
  isFiltering: false,
  viewType: 'grid',
  productList: [],
  owner: null,
};

/** Names a list: its kind, and what that kind needs. A link can name a kind that doesn't exist. */
const listOf = (
  APIType: string,
  queryParams: AppliedFilter | null,
  sellerId?: Id,
  productId?: Id,
  categoryId?: Id,
  promotionalCategoryId?: Id,
) => ({ APIType, queryParams, sellerId, productId, categoryId, promotionalCategoryId });
export type ViewAllList = Partial<ReturnType<typeof listOf>>;

const products = (data: ProductRecord[]) => ({ data });

export const { Creators: ViewAllActions, Types: ViewAllTypes } = createActions({
  viewAllRequest: listOf,
  viewAllRequestSuccess: products,
  viewAllRequestFailed: (errorMessage?: string) => ({ errorMessage }),
  viewAllRequestRefresh: listOf,
  viewAllMoreRequest: listOf,
  viewAllMoreSuccess: products,
  viewAllFilterRequest: (APIType: string, queryParams: AppliedFilter) => ({ APIType, queryParams }),
  reachedFinalPage: () => ({}),
  viewTypeGrid: () => ({}),
  viewTypeList: () => ({}),
  viewAllReset: () => ({}),
});

export const viewAllList = pagedList<ViewAllState, ProductRecord>(
  {
    items: 'productList',
    refreshing: 'refreshLoader',
    filtering: 'isFiltering',
    paging: 'paginationLoader',
    owner: 'owner',
  },
  viewAllPerPage,
);

/** Names a list by its kind and by the id or filter that this kind uses. The same name means the same products. */
export function viewAllOwner({ APIType, queryParams, ...ids }: ViewAllList): string {
  const narrowing: Record<string, unknown> = {
    sellerProduct: ids.sellerId,
    relatedProduct: ids.productId,
    category: ids.categoryId,
    promotional: ids.promotionalCategoryId,
    featured: queryParams,
    discounted: queryParams,
  };
  return JSON.stringify([APIType, narrowing[APIType ?? ''] ?? null]);
}

export const viewAllReducer = createReducer(initialState, ViewAllActions, {
  viewAllRequest: (state, list) => viewAllList.first(state, viewAllOwner(list)),
  viewAllRequestSuccess: viewAllList.loaded,
  viewAllRequestFailed: viewAllList.failed,
  viewAllRequestRefresh: (state, list) => viewAllList.refresh(state, viewAllOwner(list)),
  viewAllMoreRequest: viewAllList.next,
  viewAllMoreSuccess: viewAllList.added,
  viewAllFilterRequest: (state, list) => viewAllList.filter(state, viewAllOwner(list)),
  reachedFinalPage: viewAllList.ended,
  viewTypeGrid: () => ({ viewType: 'grid' }),
  viewTypeList: () => ({ viewType: 'list' }),
  viewAllReset: () => initialState,
});
