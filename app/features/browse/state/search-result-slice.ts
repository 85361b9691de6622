import { createActions } from '#/core/base/actions';
import { pagedList } from '#/core/base/paged-list';
import { createReducer } from '#/core/base/reducer';
import type { ProductRecord, ProductSearchQuery } from '#/core/records';
import {
  favouriteToggle,
  viewTypeActions,
  viewTypeChanges,
  withToggledFavourite,
  type ViewType,
} from '#/features/product/state/product-list-slice';

export interface SearchResultState {
  isLoading: boolean;
  errorMessage: string | null;
  productData: ProductRecord[];
  viewType: ViewType;
  /** How many products have come: where the next page begins. */
  offset: number;
  isLastItem: boolean;
  isGridShowing: boolean;
  flRenderCount: number;
}

export const initalState: SearchResultState = {
  isLoading: false,
  errorMessage: null,
  productData: [],
  viewType: 'grid',
  offset: 0,
  isLastItem: false,
  isGridShowing: true,
  flRenderCount: 0,
};

export const { Creators: SearchResultActions, Types: SearchResultTypes } = createActions({
  searchResultProductRequest: (postBody: ProductSearchQuery) => ({ postBody }),
  searchResultProductRequestSuccess: (data: ProductRecord[]) => ({ data }),
  searchResultRequestFail: (errorMessage?: string) => ({ errorMessage }),
  ...viewTypeActions,
  searchResultToggleFavouriteRequest: favouriteToggle,
  searchResultReset: () => ({}),
});

export const searchResultList = pagedList<SearchResultState, ProductRecord>({
  items: 'productData',
  isLast: 'isLastItem',
});

export const searchResultReducer = createReducer(initalState, SearchResultActions, {
  ...viewTypeChanges,
  searchResultProductRequest: (state, { postBody }) =>
    postBody.offset ? searchResultList.next(state) : { ...searchResultList.emptied(), isLoading: true },
  searchResultProductRequestSuccess: searchResultList.added,
  searchResultRequestFail: searchResultList.failed,
  searchResultToggleFavouriteRequest: ({ productData }, toggled) => ({
    productData: withToggledFavourite(productData, toggled),
  }),
  searchResultReset: searchResultList.emptied,
});
