import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { CategoryNodeRecord, Id } from '#/core/records';

export interface CategoriesState {
  isLoading: boolean;
  /** The last request brought no tree. */
  hasFailed: boolean;
  /** The top level; each node holds the levels below it. */
  categoryList: CategoryNodeRecord[];
  categoryName: string | null;
  categoryId: Id | null;
  hasChilds: boolean;
  /** What the user looks for among the categories. */
  searchValue: string;
}

export const initalState: CategoriesState = {
  isLoading: false,
  hasFailed: false,
  categoryList: [],
  categoryName: null,
  categoryId: null,
  hasChilds: false,
  searchValue: '',
};

/** The selling flow declares `selectCategory` too, with an id alone: its choice reaches this slice as well. */
export const { Creators: CategoriesActions, Types: CategoriesTypes } = createActions({
  categoryTreeRequest: () => ({}),
  categoryTreeRequestSuccess: (data: CategoryNodeRecord[]) => ({ data }),
  categoryTreeRequestFail: () => ({}),
  selectCategory: (categoryId: Id, categoryName?: string, hasChilds?: boolean) => ({
    categoryId,
    categoryName,
    hasChilds,
  }),
  setKeyword: (value: string) => ({ value }),
});

export const categoriesReducer = createReducer(initalState, CategoriesActions, {
  categoryTreeRequest: () => ({ isLoading: true, hasFailed: false }),
  categoryTreeRequestSuccess: (_, { data }) => ({ categoryList: data, isLoading: false }),
  categoryTreeRequestFail: () => ({ isLoading: false, hasFailed: true }),
  selectCategory: (_, { categoryId, categoryName = null, hasChilds = false }) => ({
    categoryId,
    categoryName,
    hasChilds,
  }),
  setKeyword: (_, { value }) => ({ searchValue: value }),
});
