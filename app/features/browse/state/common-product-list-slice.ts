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

export interface CommonProductListWithFilterState {
  isLoading: boolean;
  errorMessage: string | null;
  viewType: ViewType;
  productList: ProductRecord[];
  /** How many products have come: where the next page begins. */
  offset: number;
  isLastItem: boolean;
}

export const initalState: CommonProductListWithFilterState = {
  isLoading: false,
  errorMessage: null,
  viewType: 'grid',
  productList: [],
  offset: 0,
  isLastItem: false,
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
  isLast: 'isLastItem',
});

export const commonProductListWithFilterReducer = createReducer(
  initalState,
  CommonProductListWithFilterActions,
  {
    ...viewTypeChanges,
    allProductRequest: (state, { postBody }) =>
      postBody.offset ? commonProductList.next(state) : { ...commonProductList.emptied(), isLoading: true },
    allProductRequestSuccess: commonProductList.added,
    commonProductsFiltersRequestFail: commonProductList.failed,
    commonToggleFavouriteRequest: ({ productList }, toggled) => ({
      productList: withToggledFavourite(productList, toggled),
    }),
    reset: commonProductList.emptied,
  },
);
