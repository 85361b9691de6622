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
  /** What has been taken off, the latest first, and where it stood: the marketplace may refuse. */
  removed: { product: ProductRecord; place: number }[];
}

export const initalState: FavouriteState = {
  ...nothingLoaded,
  productData: [],
  viewType: 'grid',
  paginationLoader: false,
  removed: [],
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
  removeFromFavouriteFail: (productId: Id, errorMessage?: string) => ({ productId, errorMessage }),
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
  removeFromFavouriteRequest: ({ productData, removed }, { productId }) => ({
    productData: productData.filter(({ id }) => id !== productId),
    removed: [
      ...productData.flatMap((product, place) => (product.id === productId ? [{ product, place }] : [])),
      ...removed,
    ],
  }),
  removeFromFavouriteFail({ productData, removed }, { productId, errorMessage = null }) {
    const kept = removed.find(({ product }) => product.id === productId);
    // A reload can have brought it back already.
    if (!kept || productData.some(({ id }) => id === productId)) return { errorMessage };
    const { product, place } = kept;
    return {
      errorMessage,
      productData: [...productData.slice(0, place), product, ...productData.slice(place)],
    };
  },
  resetFavouriteScreen: () => initalState,
});
