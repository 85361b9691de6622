import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { CategoryNodeRecord, Id } from '#/core/records';

export interface SelectCategoryState {
  isLoading: boolean;
  hasFailed: boolean;
  errorMessage: string | null;
  categoryData: CategoryNodeRecord[];
  /** The category whose children these are. */
  parentId: Id | null;
}

export const initalState: SelectCategoryState = {
  isLoading: false,
  hasFailed: false,
  errorMessage: null,
  categoryData: [],
  parentId: null,
};

/** The coupons declare `requestFail` too: a failure of either ends the loaders of both. */
export const { Creators: SelectCategoryActions, Types: SelectCategoryTypes } = createActions({
  subCategoryRequest: (categoryId: Id) => ({ categoryId }),
  subCategoryRequestSuccess: (data: CategoryNodeRecord[]) => ({ data }),
  requestFail: (errorMessage?: string) => ({ errorMessage }),
});

export const selectCategoryReducer = createReducer(initalState, SelectCategoryActions, {
  subCategoryRequest: ({ parentId, categoryData }, { categoryId }) => ({
    isLoading: true,
    hasFailed: false,
    errorMessage: null,
    parentId: categoryId,
    // Should this request fail, another category's children must not stand in.
    categoryData: parentId === categoryId ? categoryData : [],
  }),
  subCategoryRequestSuccess: (_, { data }) => ({ isLoading: false, categoryData: data }),
  requestFail: (_, { errorMessage }) => ({
    isLoading: false,
    hasFailed: true,
    errorMessage: errorMessage ?? null,
  }),
});
