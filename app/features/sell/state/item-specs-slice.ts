import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import { stepLoader } from '#/core/base/step-loader';
import type { BrandRecord, Id, ListingAttribute, SpecAttributeRecord } from '#/core/records';

/** The brand and the answers that a stored item gets. */
export interface ItemSpecs {
  /** Null where the marketplace doesn't know the brand. The seller names it. */
  brandId: Id | null;
  genericBrandName: string | null;
  values: ListingAttribute[];
  /** Another brand asks for other answers: the stored ones have to go. */
  isNewBrand: boolean;
}

/**
 * The brand and the attributes of a new listing. A stored item only has the loader and the message of its change here.
 */
export interface ItemSpecsState {
  /** Brands are on their way, or a draft is being saved from this step. */
  isLoading: boolean;
  brands: BrandRecord[];
  /** `brands` are those of the whole marketplace, not of the category. */
  viewAllPressed: boolean;
  selectedBrand: BrandRecord | null;
  /** The marketplace doesn't know the brand; the seller names it. */
  otherBrandSelected: boolean;
  genericBrandName: string | null;
  /** What the seller has to answer, in the marketplace's order. */
  specs: SpecAttributeRecord[];
  /** The attributes of the brand that was picked last are still on their way. */
  attributesLoading: boolean;
  /** The answers, each at the place of its attribute in `specs`; null where one is missing. */
  selectedSpecsArr: (ListingAttribute | null)[];
  editLoading: boolean;
  errorMessage: string | null;
  editErrorMessage: string | null;
  successModal: boolean;
}

export const initialState: ItemSpecsState = {
  isLoading: false,
  brands: [],
  viewAllPressed: false,
  selectedBrand: null,
  otherBrandSelected: false,
  genericBrandName: null,
  specs: [],
  attributesLoading: false,
  selectedSpecsArr: [],
  editLoading: false,
  errorMessage: null,
  editErrorMessage: null,
  successModal: false,
};

export const { Creators: SpecsActions, Types: SpecsTypes } = createActions({
  requestBrandSpecs: () => ({}),
  requestAllBrandSpecs: () => ({}),
  brandSpecsSuccess: (brands: BrandRecord[]) => ({ brands }),
  brandSpecsFail: (errorMessage?: string) => ({ errorMessage }),
  brandSelected: (brand: BrandRecord) => ({ brand }),
  otherBrandSelected: () => ({}),
  addGeneric: (genericBrand: string) => ({ genericBrand }),
  addAttributes: (specs: SpecAttributeRecord[]) => ({ specs }),
  selectAttribute: (selectedAttribute: ListingAttribute, attributeKey: Id, index: number) => ({
    selectedAttribute,
    attributeKey,
    index,
  }),
  editDraftItem: (specs: ItemSpecs) => ({ specs }),
  editListedItem: (specs: ItemSpecs) => ({ specs }),
  editDraftItemSuccess: () => ({}),
  editDraftItemFail: (errorMessage?: string) => ({ errorMessage }),
  exitItemSpecs: () => ({}),
  /** Closes the sheet and keeps every answer: no draft could be created. */
  closeSuccessModal: () => ({}),
  showSuccessModal: () => ({}),
  /** The shipping step declares it too: either step's action ends the loader of both. */
  hideSuccessModal: () => ({}),
  clearSelection: () => ({}),
});

const loaded = { isLoading: false };
const arrived = (state: ItemSpecsState) => stepLoader(state, false);
const editing = () => ({ editLoading: true, editErrorMessage: null });

export const specsReducer = createReducer(initialState, SpecsActions, {
  requestBrandSpecs: (state) => ({ ...stepLoader(state, true), viewAllPressed: false }),
  requestAllBrandSpecs: (state) => ({ ...stepLoader(state, true), viewAllPressed: true }),
  brandSpecsSuccess: (state, { brands }) => ({ ...arrived(state), brands, errorMessage: null }),
  // Without a server's text, a key of "validation".
  brandSpecsFail: (state, { errorMessage = 'error' }) => ({
    ...arrived(state),
    brands: [],
    errorMessage,
  }),
  brandSelected: (state, { brand }) => ({
    ...arrived(state),
    selectedBrand: brand,
    otherBrandSelected: false,
    selectedSpecsArr: [],
    attributesLoading: true,
  }),
  otherBrandSelected: () => ({
    otherBrandSelected: true,
    selectedBrand: null,
    selectedSpecsArr: [],
    attributesLoading: true,
  }),
  addGeneric: (_, { genericBrand }) => ({ genericBrandName: genericBrand }),
  // An answer that was picked while these were on their way belongs to the attributes of the brand before.
  addAttributes: (_, { specs }) => ({ specs, attributesLoading: false, selectedSpecsArr: [] }),
  selectAttribute: ({ selectedSpecsArr }, { selectedAttribute, index }) => {
    const length = Math.max(selectedSpecsArr.length, index + 1);
    const answerAt = (place: number) => (place === index ? selectedAttribute : selectedSpecsArr[place]);
    return { selectedSpecsArr: Array.from({ length }, (_, place) => answerAt(place) ?? null) };
  },
  editDraftItem: editing,
  editListedItem: editing,
  editDraftItemSuccess: () => ({ editLoading: false, editErrorMessage: null }),
  editDraftItemFail: (_, { errorMessage }) => ({
    editLoading: false,
    editErrorMessage: errorMessage ?? null,
  }),
  closeSuccessModal: () => ({ ...loaded, successModal: false }),
  showSuccessModal: () => ({ isLoading: true, successModal: true }),
  hideSuccessModal: () => loaded,
  clearSelection: () => ({
    ...loaded,
    specs: [],
    attributesLoading: false,
    selectedSpecsArr: [],
    selectedBrand: null,
    genericBrandName: null,
    otherBrandSelected: false,
    successModal: false,
  }),
});
