import { createActions } from '#/core/base/actions';
import { createReducer, type Reducer } from '#/core/base/reducer';
import { PreferenceTypes } from '#/core/preference/preference-slice';
import type { AppliedFilter, BrandRecord, CategoryRecord, ItemCondition } from '#/core/records';

/** The two ends of the price slider, in the currency of the chosen country. */
export type PriceRange = [low: number, high: number];

/** What the user chooses from, each on a sheet of its own. */
export type ChoiceList = 'categories' | 'brands' | 'conditions';

export interface FilterState {
  /** One of the lists is on its way. The first that comes ends it for all. */
  isLoading: boolean;
  errorMessage: string | null;
  /** How the last request for each list stands. A list that has come is not named. */
  requests: Partial<Record<ChoiceList, 'running' | 'failed'>>;
  categoryData: CategoryRecord[];
  selectedCategoryData: CategoryRecord[];
  brandData: BrandRecord[];
  selectedBrandData: BrandRecord[];
  itemConditionData: ItemCondition[];
  selectedItemConditionData: ItemCondition[];
  /** The word that the marketplace takes; empty while the user has chosen none. */
  sortBy: string;
  isHideSoldOut: boolean;
  isDiscountedItem: boolean;
  isAuthenticItem: boolean;
  priceRange: PriceRange | null;
  /** What the lists are filtered by. The choices above differ from it until the user applies them. */
  selectedFilterData: AppliedFilter | null;
}

const nothingChosen = {
  selectedCategoryData: [],
  selectedBrandData: [],
  selectedItemConditionData: [],
  sortBy: '',
  isHideSoldOut: false,
  isDiscountedItem: false,
  isAuthenticItem: false,
  priceRange: null,
  selectedFilterData: null,
};

export const initalState: FilterState = {
  isLoading: false,
  errorMessage: null,
  requests: {},
  categoryData: [],
  brandData: [],
  itemConditionData: [],
  ...nothingChosen,
};

const request = () => ({});
const checked = (isChecked: boolean) => ({ isChecked });

/** The filter of the purchases declares `resetAll` and `applyFilter` too: each of them reaches both slices. */
export const { Creators: FilterActions, Types: FilterTypes } = createActions({
  filterCategoryRequest: request,
  filterCategoryRequestSuccess: (data: CategoryRecord[]) => ({ data }),
  brandRequest: request,
  brandRequestSuccess: (data: BrandRecord[]) => ({ data }),
  itemConditionRequest: request,
  itemConditionRequestSuccess: (data: ItemCondition[]) => ({ data }),
  filterRequestFail: (errorMessage: string | undefined, list: ChoiceList) => ({ errorMessage, list }),
  setSortBy: (payload: string) => ({ payload }),
  toggleHideSoldOut: checked,
  toggleDiscountedItem: checked,
  toggleAuthenticItem: checked,
  selectCategories: (data: CategoryRecord[]) => ({ data }),
  selectBrands: (data: BrandRecord[]) => ({ data }),
  setPriceRange: (value: PriceRange) => ({ value }),
  selectItemConditions: (data: ItemCondition[]) => ({ data }),
  resetAll: () => ({}),
  applyFilter: (body: AppliedFilter) => ({ body }),
});

const asked =
  (list: ChoiceList) =>
  ({ requests }: FilterState) =>
    ({ isLoading: true, requests: { ...requests, [list]: 'running' } }) as const;
const there = ({ requests }: FilterState, list: ChoiceList) => ({
  isLoading: false,
  requests: { ...requests, [list]: undefined },
});

const change = createReducer(initalState, FilterActions, {
  filterCategoryRequest: asked('categories'),
  filterCategoryRequestSuccess: (state, { data }) => ({ ...there(state, 'categories'), categoryData: data }),
  brandRequest: asked('brands'),
  brandRequestSuccess: (state, { data }) => ({ ...there(state, 'brands'), brandData: data }),
  itemConditionRequest: asked('conditions'),
  itemConditionRequestSuccess: (state, { data }) => ({
    ...there(state, 'conditions'),
    itemConditionData: data,
  }),
  filterRequestFail: ({ requests }, { errorMessage, list }) => ({
    errorMessage: errorMessage ?? null,
    isLoading: false,
    requests: { ...requests, [list]: 'failed' },
  }),
  setSortBy: (_, { payload }) => ({ sortBy: payload }),
  toggleHideSoldOut: (_, { isChecked }) => ({ isHideSoldOut: isChecked }),
  toggleDiscountedItem: (_, { isChecked }) => ({ isDiscountedItem: isChecked }),
  toggleAuthenticItem: (_, { isChecked }) => ({ isAuthenticItem: isChecked }),
  selectCategories: (_, { data }) => ({ selectedCategoryData: data }),
  selectBrands: (_, { data }) => ({ selectedBrandData: data }),
  setPriceRange: (_, { value }) => ({ priceRange: value }),
  selectItemConditions: (_, { data }) => ({ selectedItemConditionData: data }),
  resetAll: () => nothingChosen,
  applyFilter: (_, { body }) => ({ selectedFilterData: body }),
});

/** Brands, categories and prices differ between countries, so a change of the country empties the filter. */
export const filterReducer: Reducer<FilterState> = (state, action) =>
  action.type === PreferenceTypes.SELECTED_COUNTRY ? initalState : change(state, action);
