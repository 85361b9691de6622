import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { Id, ProductRecord } from '#/core/records';

export const favouritesPerPage = 20;

export interface FavouriteState {
  isLoading: boolean;
  errorMessage: string | null;
  productData: ProductRecord[];
  viewType: 'grid' | 'list';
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
  changeViewTypeToGrid: () => ({}),
  changeViewTypeToList: () => ({}),
  removeFromFavouriteRequest: (userId: Id, productId: Id) => ({ userId, productId }),
  resetFavouriteScreen: () => ({}),
});

export const favouriteReducer = createReducer(initalState, FavouriteActions, {
  // The next page that may be under way is void from here on.
  favouriteProductRequest: () => ({ isLoading: true, offset: 0, isLastItem: false, paginationLoader: false }),
  favouriteProductRequestSuccess: (_, { data }) => ({ isLoading: false, productData: data }),
  favouriteProductRequestFail: (_, { errorMessage }) => ({
    isLoading: false,
    errorMessage: errorMessage ?? null,
  }),
  // Asked twice, the same page is loaded again: none is skipped.
  favouriteProductPaginationRequest: ({ offset, paginationLoader }) => ({
    paginationLoader: true,
    offset: paginationLoader ? offset : offset + favouritesPerPage,
  }),
  favouriteProductPaginationRequestSuccess: ({ productData }, { data }) => {
    // A favourite added since the last page moves the others on, so that a page can repeat a row.
    const held = new Set(productData.map(({ id }) => id));
    return {
      paginationLoader: false,
      productData: [...productData, ...data.filter(({ id }) => !held.has(id))],
      isLastItem: data.length === 0,
    };
  },
  favouriteProductPaginationRequestFail: ({ offset }, { errorMessage }) => ({
    paginationLoader: false,
    errorMessage: errorMessage ?? null,
    offset: Math.max(0, offset - favouritesPerPage),
  }),
  changeViewTypeToGrid: () => ({ viewType: 'grid' }),
  changeViewTypeToList: () => ({ viewType: 'list' }),
  removeFromFavouriteRequest: ({ productData }, { productId }) => ({
    productData: productData.filter(({ id }) => id !== productId),
  }),
  resetFavouriteScreen: () => initalState,
});
