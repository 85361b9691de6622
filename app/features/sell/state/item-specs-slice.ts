import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import { stepLoader } from '#/core/base/step-loader';
import type { BrandRecord, Id, ListingAttribute, Named, SpecAttributeRecord } from '#/core/records';
import type { SelectedAttribute } from '#/features/my-items/state/my-items-selectors';

/** What the stored item with this id is being moved to. */
interface NewCategory {
  itemId: Id;
  categoryId: Id;
}

/** The brand and the attributes of a new listing, or of a stored one that is edited. */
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
  /** The answers of a new listing, each at the place of its attribute in `specs`; null where one is missing. */
  selectedSpecsArr: (ListingAttribute | null)[];
  /** The answers of a stored item, by attribute. One that was chosen anew has no id yet. */
  selectedSpecs: Record<Id, SelectedAttribute>;
  editSelectedBrand: BrandRecord | null;
  /** The stored item has just got another category, and needs a brand and answers that fit it. */
  editCategory: boolean;
  /** Until the marketplace has answered. */
  newCategory: NewCategory | null;
  /** The categories of the items that still have the brand and the answers of an earlier one, by item. */
  unanswered: Partial<Record<Id, Id>>;
  /** The next save deletes these stored answers first. */
  clearSpec: boolean;
  clearSpecIdArr: Id[];
  editLoading: boolean;
  errorMessage: string | null;
  editErrorMessage: string | null;
  successModal: boolean;
  /** How many attributes the category and brand of a stored item define. */
  brandSpecSize: number;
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
  selectedSpecs: {},
  editSelectedBrand: null,
  editCategory: false,
  newCategory: null,
  unanswered: {},
  clearSpec: false,
  clearSpecIdArr: [],
  editLoading: false,
  errorMessage: null,
  editErrorMessage: null,
  successModal: false,
  brandSpecSize: 0,
};

export const { Creators: SpecsActions, Types: SpecsTypes } = createActions({
  requestBrandSpecs: () => ({}),
  requestAllBrandSpecs: () => ({}),
  requestEditBrands: () => ({}),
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
  editBrandSelected: (brand: BrandRecord, categoryId: Id) => ({ brand, categoryId }),
  editOtherBrandSelected: (categoryId: Id) => ({ categoryId }),
  clearBrandForCategorySelected: (newCategory: NewCategory | null = null) => ({ newCategory }),
  newCategoryStored: (itemId: Id, categoryId: Id) => ({ itemId, categoryId }),
  /** The item has a brand and answers that fit its category. */
  newCategoryAnswered: (itemId: Id) => ({ itemId }),
  newCategoryRefused: () => ({}),
  readyMapAttribute: (attribute: Record<Id, SelectedAttribute>) => ({ attribute }),
  selectEditAttribute: (selectedAttribute: SelectedAttribute, attributeKey: Id, objectId: Id) => ({
    selectedAttribute,
    attributeKey,
    objectId,
  }),
  clearSpec: (specId: Id[]) => ({ specId }),
  emptySpecArr: () => ({}),
  brandsCheckSpecs: (brand: Named | null | undefined, category: Named) => ({ brand, category }),
  brandsContainsSpecs: (specSize: number) => ({ specSize }),
  editDraftItem: () => ({}),
  editListedItem: () => ({}),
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

export const specsReducer = createReducer(initialState, SpecsActions, {
  requestBrandSpecs: (state) => ({ ...stepLoader(state, true), viewAllPressed: false }),
  requestAllBrandSpecs: (state) => ({ ...stepLoader(state, true), viewAllPressed: true }),
  requestEditBrands: (state) => ({ ...stepLoader(state, true), viewAllPressed: false }),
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
    editSelectedBrand: null,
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
  editBrandSelected: (state, { brand }) => ({
    ...arrived(state),
    editSelectedBrand: brand,
    otherBrandSelected: false,
    attributesLoading: true,
  }),
  editOtherBrandSelected: () => ({
    otherBrandSelected: true,
    editSelectedBrand: null,
    attributesLoading: true,
  }),
  clearBrandForCategorySelected: (state, { newCategory }) => ({
    ...arrived(state),
    editCategory: true,
    newCategory,
    selectedBrand: null,
    editSelectedBrand: null,
    otherBrandSelected: false,
    selectedSpecsArr: [],
  }),
  newCategoryStored: ({ newCategory, unanswered }, { itemId, categoryId }) => ({
    newCategory: newCategory?.itemId === itemId ? null : newCategory,
    unanswered: { ...unanswered, [itemId]: categoryId },
  }),
  newCategoryAnswered: ({ unanswered }, { itemId }) => ({
    unanswered: { ...unanswered, [itemId]: undefined },
  }),
  newCategoryRefused: () => ({ editCategory: false, newCategory: null }),
  // An edit begins, and what an earlier one left half way ends.
  readyMapAttribute: (_, { attribute }) => ({
    selectedSpecs: attribute,
    specs: initialState.specs,
    editSelectedBrand: null,
    otherBrandSelected: false,
    editErrorMessage: null,
    clearSpec: false,
    clearSpecIdArr: [],
  }),
  selectEditAttribute: ({ selectedSpecs }, { selectedAttribute, objectId }) => ({
    selectedSpecs: { ...selectedSpecs, [objectId]: selectedAttribute },
  }),
  clearSpec: (_, { specId }) => ({
    clearSpec: true,
    clearSpecIdArr: [...specId],
    selectedSpecsArr: [],
    selectedSpecs: {},
  }),
  emptySpecArr: () => ({ clearSpec: false, clearSpecIdArr: [] }),
  brandsContainsSpecs: (_, { specSize }) => ({ brandSpecSize: specSize }),
  editDraftItem: () => ({
    editLoading: true,
    editErrorMessage: null,
    editCategory: false,
  }),
  editListedItem: () => ({ editLoading: true, editErrorMessage: null }),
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
    selectedSpecs: {},
    specs: [],
    attributesLoading: false,
    selectedSpecsArr: [],
    selectedBrand: null,
    genericBrandName: null,
    otherBrandSelected: false,
    successModal: false,
  }),
});
