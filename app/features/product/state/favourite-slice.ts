import { createActions } from '#/core/base/actions';
import { nothingLoaded, pagedList, type PagedState } from '#/core/base/paged-list';
import { createReducer } from '#/core/base/reducer';
import type { Id, ProductRecord } from '#/core/records';
import { viewTypeActions, viewTypeChanges, type ViewType } from './product-list-rules';

export const favouritesPerPage = 20;

export interface FavouriteState extends PagedState {
  productData: ProductRecord[];
  viewType: ViewType;
  paginationLoader: boolean;
}

export const initalState: FavouriteState = {
  ...nothingLoaded,
  productData: [],
  viewType: 'grid',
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
  { items: 'productData', paging: 'paginationLoader' },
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
