import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type {
  CategoryNodeRecord,
  ProductRecord,
  ProductSearchQuery,
  TagRecord,
  UserSearchEntry,
} from '#/core/records';
import {
  favouriteToggle,
  viewTypeActions,
  viewTypeChanges,
  withToggledFavourite,
  type ViewType,
} from '#/features/product/state/product-list-slice';

export interface SearchState {
  /** What stands in the search field. */
  searchValue: string;
  isLoading: boolean;
  errorMessage: string | null;
  /** What the last keyword found. */
  productData: ProductRecord[];
  /** The keyword is known to find no products. */
  isWithoutProducts: boolean;
  userList: UserSearchEntry[];
  /** The users of a new keyword are on their way. */
  isFindingUsers: boolean;
  viewType: ViewType;
  /** The top level of the category tree. */
  categoryData: CategoryNodeRecord[];
  tagData: TagRecord[];
  isGridShowing: boolean;
  flRenderCount: number;
}

export const initalState: SearchState = {
  searchValue: '',
  isLoading: false,
  errorMessage: null,
  productData: [],
  isWithoutProducts: false,
  userList: [],
  isFindingUsers: false,
  viewType: 'grid',
  categoryData: [],
  tagData: [],
  isGridShowing: true,
  flRenderCount: 0,
};

const search = (postBody: Pick<ProductSearchQuery, 'keywords'>) => ({ postBody });

export const { Creators: SearchActions, Types: SearchTypes } = createActions({
  searchProductRequest: search,
  searchProductRequestSuccess: (data: ProductRecord[]) => ({ data }),
  searchUserRequest: search,
  searchUserRequestSuccess: (data: UserSearchEntry[]) => ({ data }),
  searchRequestFail: (errorMessage?: string) => ({ errorMessage }),
  ...viewTypeActions,
  categoryRequest: () => ({}),
  categoryRequestSuccess: (data: CategoryNodeRecord[]) => ({ data }),
  tagRequest: () => ({}),
  tagRequestSuccess: (data: TagRecord[]) => ({ data }),
  selectKeyword: (value: string) => ({ value }),
  searchToggleFavouriteRequest: favouriteToggle,
});

export const searchReducer = createReducer(initalState, SearchActions, {
  ...viewTypeChanges,
  searchProductRequest: () => ({ isWithoutProducts: false }),
  searchProductRequestSuccess: (_, { data }) => ({
    productData: data,
    isWithoutProducts: data.length === 0,
    isLoading: false,
  }),
  searchUserRequest: () => ({ isFindingUsers: true }),
  searchUserRequestSuccess: (_, { data }) => ({ userList: data, isFindingUsers: false, isLoading: false }),
  searchRequestFail: (_, { errorMessage }) => ({
    errorMessage: errorMessage ?? null,
    isFindingUsers: false,
    isLoading: false,
  }),
  categoryRequest: () => ({ isLoading: true }),
  categoryRequestSuccess: (_, { data }) => ({ categoryData: data, isLoading: false }),
  tagRequestSuccess: (_, { data }) => ({ tagData: data, isLoading: false }),
  selectKeyword: (_, { value }) => ({ searchValue: value }),
  searchToggleFavouriteRequest: ({ productData }, toggled) => ({
    productData: withToggledFavourite(productData, toggled),
  }),
});
