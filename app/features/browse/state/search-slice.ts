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
} from '#/features/product/state/product-list-rules';

/** What the search screen looks for: the first two by a keyword, the last at its opening. */
type Sought = 'products' | 'users' | 'categories';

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
  /** What did not come when it was last asked for. */
  hasFailed: Record<Sought, boolean>;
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
  hasFailed: { products: false, users: false, categories: false },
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
  /** Tags and hearts fail without a word on the screen, and name nothing. */
  searchRequestFail: (errorMessage?: string, sought?: Sought) => ({ errorMessage, sought }),
  ...viewTypeActions,
  categoryRequest: () => ({}),
  categoryRequestSuccess: (data: CategoryNodeRecord[]) => ({ data }),
  tagRequest: () => ({}),
  tagRequestSuccess: (data: TagRecord[]) => ({ data }),
  selectKeyword: (value: string) => ({ value }),
  searchToggleFavouriteRequest: favouriteToggle,
});

/** What an earlier keyword has found must not pass for what this one finds. */
const withoutFinds: Record<Sought, Partial<SearchState>> = {
  products: { productData: [] },
  users: { userList: [], isFindingUsers: false },
  categories: {},
};
const askedAnew = ({ hasFailed }: SearchState, sought: Sought) => ({
  hasFailed: { ...hasFailed, [sought]: false },
});

export const searchReducer = createReducer(initalState, SearchActions, {
  ...viewTypeChanges,
  searchProductRequest: (state) => ({ ...askedAnew(state, 'products'), isWithoutProducts: false }),
  searchProductRequestSuccess: (_, { data }) => ({
    productData: data,
    isWithoutProducts: data.length === 0,
    isLoading: false,
  }),
  searchUserRequest: (state) => ({ ...askedAnew(state, 'users'), isFindingUsers: true }),
  searchUserRequestSuccess: (_, { data }) => ({ userList: data, isFindingUsers: false, isLoading: false }),
  searchRequestFail: ({ hasFailed }, { errorMessage, sought }) => ({
    errorMessage: errorMessage ?? null,
    isLoading: false,
    ...(sought && { ...withoutFinds[sought], hasFailed: { ...hasFailed, [sought]: true } }),
  }),
  categoryRequest: (state) => ({ ...askedAnew(state, 'categories'), isLoading: true }),
  categoryRequestSuccess: (_, { data }) => ({ categoryData: data, isLoading: false }),
  tagRequestSuccess: (_, { data }) => ({ tagData: data, isLoading: false }),
  selectKeyword: (_, { value }) => ({ searchValue: value }),
  searchToggleFavouriteRequest: ({ productData }, toggled) => ({
    productData: withToggledFavourite(productData, toggled),
  }),
});
