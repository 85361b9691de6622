/*
 * Holds one flat, paged list of products with its view type. A request carries the whole search
 * body, and the shared paged-list rules handle the loading, adding, failing and emptying of pages.
 * Unlike a list with separate first and next requests, one action serves all pages, and the offset
 * in its body tells them apart.
 */
import { createActions } from '#/core/base/actions';
import { nothingLoaded, pagedList, type PagedState } from '#/core/base/paged-list';
import { createReducer } from '#/core/base/reducer';
import type { ProductRecord, ProductSearchQuery } from '#/core/records';
import {
  favouriteToggle,
  viewTypeActions,
  viewTypeChanges,
  withToggledFavourite,
  type ViewType,
} from '#/features/product/state/product-list-rules';

export interface CommonProductListWithFilterState extends PagedState {
  productList: ProductRecord[];
  viewType: ViewType;
}

export const initalState: CommonProductListWithFilterState = {
  ...nothingLoaded,
  productList: [],
  viewType: 'grid',
};

export const { Creators: CommonProductListWithFilterActions, Types: CommonProductListWithFilterTypes } =
  createActions({
    allProductRequest: (postBody: ProductSearchQuery) => ({ postBody }),
    allProductRequestSuccess: (data: ProductRecord[]) => ({ data }),
    commonProductsFiltersRequestFail: (errorMessage?: string) => ({ errorMessage }),
    ...viewTypeActions,
    commonToggleFavouriteRequest: favouriteToggle,
    reset: () => ({}),
  });

export const commonProductList = pagedList<CommonProductListWithFilterState, ProductRecord>({
  items: 'productList',
});

export const commonProductListWithFilterReducer = createReducer(
  initalState,
  CommonProductListWithFilterActions,
  {
    ...viewTypeChanges,
    // The place comes from the request's own offset and is noted before the answer arrives. The
    // answer brings products alone, so the success action can't tell which page it belongs to.
    allProductRequest: (state, { postBody }) => commonProductList.pageFrom(state, postBody.offset),
    allProductRequestSuccess: commonProductList.added,
    commonProductsFiltersRequestFail: commonProductList.failed,
    // The list changes on the request itself, before any answer from the server. Paging, loader
    // and error fields stay as they are.
    commonToggleFavouriteRequest: ({ productList }, toggled) => ({
      productList: withToggledFavourite(productList, toggled),
    }),
    reset: commonProductList.emptied,
  },
);
