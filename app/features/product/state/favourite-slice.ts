import { createActions } from '#/core/base/actions';
import { pagedList } from '#/core/base/paged-list';
import { createReducer } from '#/core/base/reducer';
import type { Id, ProductRecord } from '#/core/records';
import { viewTypeActions, viewTypeChanges, type ViewType } from './product-list-slice';

export const favouritesPerPage = 20;

export interface FavouriteState {
  isLoading: boolean;
  errorMessage: string | null;
  productData: ProductRecord[];
  viewType: ViewType;
  /** Of the last page asked for. Removals do not change it. */
  offset: number;
  isLastItem: boolean;
  paginationLoader: boolean;
}

export const initalState: FavouriteState = {
  isLoading: false,
  errorMessage: null,
  productData: [],
  viewType: 'grid',
  offset: 0,
  isLastItem: false,
  paginationLoader: false,
};

export const { Creators: FavouriteActions, Types: FavouriteTypes } = createActions({
  favouriteProductRequest: (userId: Id) => ({ userId }),
  favouriteProductRequestSuccess: (data: ProductRecord[]) => ({ data }),
  favouriteProductRequestFail: (errorMessage?: string) => ({ errorMessage }),
  favouriteProductPaginationRequest: (userId: Id) => ({ userId }),
  favouriteProductPaginationRequestSuccess: (data: ProductRecord[]) => ({ data }),
  favouriteProductPaginationRequestFail: (errorMessage?: string) => ({ errorMessage }),
  ...viewTypeActions,
  removeFromFavouriteRequest: (userId: Id, productId: Id) => ({ userId, productId }),
  resetFavouriteScreen: () => ({}),
});

export const favouriteList = pagedList<FavouriteState, ProductRecord>(
  { items: 'productData', isLast: 'isLastItem', paging: 'paginationLoader' },
  favouritesPerPage,
);

export const favouriteReducer = createReducer(initalState, FavouriteActions, {
  ...viewTypeChanges,
  favouriteProductRequest: (state) => favouriteList.first(state),
  favouriteProductRequestSuccess: favouriteList.loaded,
  favouriteProductRequestFail: favouriteList.firstFailed,
  favouriteProductPaginationRequest: favouriteList.next,
  favouriteProductPaginationRequestSuccess: favouriteList.added,
  favouriteProductPaginationRequestFail: favouriteList.nextFailed,
  removeFromFavouriteRequest: ({ productData }, { productId }) => ({
    productData: productData.filter(({ id }) => id !== productId),
  }),
  resetFavouriteScreen: () => initalState,
});
