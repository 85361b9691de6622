import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { CategoryNodeRecord, Id, Named } from '#/core/records';

/** The category of a new listing, and the tree from which every item gets one. */
export interface SellSelectCategoryState {
  /** The top level; each node holds the levels below it. */
  categories: CategoryNodeRecord[];
  isLoading: boolean;
  errorMessage: string | null;
  /** The last choice of the run. */
  categoryId: Id | null;
  /** The stored items on their way to another category, once for each way. */
  moving: Id[];
}

export const initialState: SellSelectCategoryState = {
  categories: [],
  isLoading: false,
  errorMessage: null,
  categoryId: null,
  moving: [],
};

/** The categories tab declares `selectCategory` too: a choice made here reaches its slice as well. */
export const { Creators: CategorySelectActions, Types: CategorySelectTypes } = createActions({
  requestSelectCategoriesData: () => ({}),
  selectCategoriesDataSuccess: (categories: CategoryNodeRecord[]) => ({ categories }),
  requestSelectCategoriesFail: (errorMessage?: string) => ({ errorMessage }),
  selectCategory: (categoryId: Id) => ({ categoryId }),
  editingDraftCategory: (category: Named, itemId: Id) => ({ category, itemId }),
  editingListingCategory: (category: Named, itemId: Id) => ({ category, itemId }),
  editingCategoryEnd: (itemId: Id) => ({ itemId }),
});

const moves = ({ moving }: SellSelectCategoryState, { itemId }: { itemId: Id }) => ({
  moving: [...moving, itemId],
});

export const sellSelectCategoryReducer = createReducer(initialState, CategorySelectActions, {
  requestSelectCategoriesData: () => ({ isLoading: true }),
  selectCategoriesDataSuccess: (_, { categories }) => ({ isLoading: false, categories }),
  requestSelectCategoriesFail: (_, { errorMessage }) => ({
    isLoading: false,
    errorMessage: errorMessage ?? null,
  }),
  selectCategory: (_, { categoryId }) => ({ isLoading: false, categoryId }),
  editingDraftCategory: moves,
  editingListingCategory: moves,
  editingCategoryEnd: ({ moving }, { itemId }) => ({
    moving: moving.filter((_, at) => at !== moving.indexOf(itemId)),
  }),
});
