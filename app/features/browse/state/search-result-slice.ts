/*
 * Holds the state of the search result list: its products, its paging and the way it is displayed.
 * Paging is left to the shared pagedList rules, and view type and favourites to the rules that
 * product lists have in common, so little more than the wiring is decided here.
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

export interface SearchResultState extends PagedState {
  productData: ProductRecord[];
  viewType: ViewType;
  isGridShowing: boolean;
  flRenderCount: number;
}

export const initalState: SearchResultState = {
  ...nothingLoaded,
  productData: [],
  viewType: 'grid',
  isGridShowing: true,
  flRenderCount: 0,
};

export const { Creators: SearchResultActions, Types: SearchResultTypes } = createActions({
  // The offset in postBody decides which page is asked for; the reducer and the worker both read
  // it from this one action.
  searchResultProductRequest: (postBody: ProductSearchQuery) => ({ postBody }),
  searchResultProductRequestSuccess: (data: ProductRecord[]) => ({ data }),
  searchResultRequestFail: (errorMessage?: string) => ({ errorMessage }),
  ...viewTypeActions,
  searchResultToggleFavouriteRequest: favouriteToggle,
  searchResultReset: () => ({}),
});

/**
 * Tells the shared paging rules which field holds the items. Pages of 20, 7 and 0 products move
 * the offset to 20, then 27, and the empty one sets isLastItem.
 */
export const searchResultList = pagedList<SearchResultState, ProductRecord>({ items: 'productData' });

export const searchResultReducer = createReducer(initalState, SearchResultActions, {
  ...viewTypeChanges,
  searchResultProductRequest: (state, { postBody }) => searchResultList.pageFrom(state, postBody.offset),
  searchResultProductRequestSuccess: searchResultList.added,
  searchResultRequestFail: searchResultList.failed,
  // Marks the product as soon as the user taps, before the marketplace has answered.
  searchResultToggleFavouriteRequest: ({ productData }, toggled) => ({
    productData: withToggledFavourite(productData, toggled),
  }),
  searchResultReset: searchResultList.emptied,
});
