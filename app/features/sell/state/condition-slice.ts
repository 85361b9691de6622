import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { ItemCondition } from '#/core/records';

/** The condition of a new listing. A stored item only has the loader and the message of its change here. */
export interface ConditionState {
  conditions: ItemCondition[];
  /** The last request brought no conditions. */
  hasFailed: boolean;
  /** Without an id, nothing is chosen. */
  selectedCondition: Partial<ItemCondition>;
  editIsLoading: boolean;
  errorMessage: string | null;
  /** A draft is being saved from this step; `successModal` shows the sheet that tells of it. */
  isLoading: boolean;
  successModal: boolean;
}

export const initialState: ConditionState = {
  conditions: [],
  hasFailed: false,
  selectedCondition: {},
  editIsLoading: false,
  errorMessage: null,
  isLoading: false,
  successModal: false,
};

export const { Creators: ConditionActions, Types: ConditionTypes } = createActions({
  fetchConditions: () => ({}),
  conditions: (conditions: ItemCondition[]) => ({ conditions }),
  conditionsFail: () => ({}),
  selectCondition: (condition: ItemCondition) => ({ condition }),
  editConditionDrafted: (condition: ItemCondition) => ({ condition }),
  editConditionListed: (condition: ItemCondition) => ({ condition }),
  editConditionSuccess: () => ({}),
  editConditionFail: (errorMessage?: string) => ({ errorMessage }),
  exitItemCondition: () => ({}),
  /** Closes the sheet and keeps every answer: no draft could be created. */
  closeSuccessModalCondition: () => ({}),
  clearConditionSelection: () => ({}),
  showSuccessModalCondition: () => ({}),
  hideSuccessModalCondition: () => ({}),
});

const editing = () => ({ errorMessage: null, editIsLoading: true });

export const conditionReducer = createReducer(initialState, ConditionActions, {
  fetchConditions: () => ({ hasFailed: false }),
  conditions: (_, { conditions }) => ({ conditions }),
  conditionsFail: () => ({ hasFailed: true }),
  selectCondition: (_, { condition }) => ({ selectedCondition: condition, errorMessage: null }),
  editConditionDrafted: editing,
  editConditionListed: editing,
  editConditionSuccess: () => ({ errorMessage: null, editIsLoading: false }),
  editConditionFail: (_, { errorMessage }) => ({ editIsLoading: false, errorMessage: errorMessage ?? null }),
  closeSuccessModalCondition: () => ({ isLoading: false, successModal: false }),
  clearConditionSelection: () => ({ selectedCondition: {}, errorMessage: null, successModal: false }),
  showSuccessModalCondition: () => ({ isLoading: true, successModal: true }),
  hideSuccessModalCondition: () => ({ isLoading: false }),
});
