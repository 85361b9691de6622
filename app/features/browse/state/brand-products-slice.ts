import { createActions } from '#/core/base/actions';
import { pagedList, type PagedState } from '#/core/base/paged-list';
import { createReducer } from '#/core/base/reducer';
import type { AppliedFilter, Id, ProductRecord } from '#/core/records';
import {
  favouriteToggle,
  viewTypeActions,
  viewTypeChanges,
  withToggledFavourite,
  type ViewType,
} from '#/features/product/state/product-list-rules';

export const brandProductsPerPage = 10;

export interface BrandProductsState extends Omit<PagedState, 'isLastItem'> {
  isGridShowing: boolean;
  viewType: ViewType;
  productList: ProductRecord[];
  refreshLoader: boolean;
  paginationLoader: boolean;
  lastPageReach: boolean;
  isFiltering: boolean;
  /** The filter that the list was started with. Its next pages carry it too. */
  queryParams: AppliedFilter | null;
  /** The brand or tag whose products these are, and the filter that they have passed. */
  owner: string | null;
}

export const initalState: BrandProductsState = {
  isLoading: false,
  errorMessage: null,
  isGridShowing: true,
  viewType: 'grid',
  productList: [],
  offset: 0,
  hasFailed: false,
  refreshLoader: false,
  paginationLoader: false,
  lastPageReach: false,
  isFiltering: false,
  queryParams: null,
  owner: null,
};

const ofBrand = (brandId: Id) => ({ brandId });
const products = (data: ProductRecord[]) => ({ data });

export const { Creators: BrandProductsActions, Types: BrandProductsTypes } = createActions({
  brandProductRequest: ofBrand,
  brandProductRequestSuccess: products,
  brandProductRequestRefresh: ofBrand,
  brandProductFilterRequest: (brandId: Id, queryParams: AppliedFilter) => ({ brandId, queryParams }),
  paginatedBrandProductRequest: (brandId?: Id) => ({ brandId }),
  paginatedBrandProductSuccess: products,
  paginatedBrandLastItem: () => ({}),
  brandMenuReset: () => ({}),
  tagProductRequest: (tagId: Id) => ({ tagId }),
  tagProductRequestSuccess: products,
  brandProductRequestFail: (errorMessage?: string) => ({ errorMessage }),
  ...viewTypeActions,
  brandToggleFavouriteRequest: favouriteToggle,
});

export const brandList = pagedList<BrandProductsState, ProductRecord>(
  {
    items: 'productList',
    isLast: 'lastPageReach',
    refreshing: 'refreshLoader',
    filtering: 'isFiltering',
    paging: 'paginationLoader',
    owner: 'owner',
  },
  brandProductsPerPage,
);

/** The owner of a list: brands and tags can have the same ids. */
export const brandOwner = (brandId: Id, filter: AppliedFilter | null = null) =>
  `brand ${brandId} ${JSON.stringify(filter)}`;
export const tagOwner = (tagId: Id) => `tag ${tagId}`;

const unfiltered = { viewType: 'grid', queryParams: null } as const;

export const brandProductsReducer = createReducer(initalState, BrandProductsActions, {
  ...viewTypeChanges,
  brandProductRequest: (state, { brandId }) => ({
    ...brandList.first(state, brandOwner(brandId)),
    queryParams: null,
  }),
  brandProductRequestSuccess: brandList.loaded,
  brandProductRequestRefresh: (state, { brandId }) => ({
    ...brandList.refresh(state, brandOwner(brandId)),
    ...unfiltered,
  }),
  brandProductFilterRequest: (state, { brandId, queryParams }) => ({
    ...brandList.filter(state, brandOwner(brandId, queryParams)),
    viewType: 'grid',
    queryParams,
  }),
  paginatedBrandProductRequest: brandList.next,
  paginatedBrandProductSuccess: brandList.added,
  paginatedBrandLastItem: brandList.ended,
  brandMenuReset: () => initalState,
  tagProductRequest: (state, { tagId }) => brandList.first(state, tagOwner(tagId)),
  tagProductRequestSuccess: brandList.loaded,
  brandProductRequestFail: brandList.failed,
  brandToggleFavouriteRequest: ({ productList }, toggled) => ({
    productList: withToggledFavourite(productList, toggled),
  }),
});
