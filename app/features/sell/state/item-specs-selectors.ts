import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './item-specs-slice';

export const itemSpecsRootSelector = sliceSelector('itemSpecs', initialState);

export const brandsSelector = fieldSelector(itemSpecsRootSelector, 'brands');
export const isLoadingSelector = fieldSelector(itemSpecsRootSelector, 'isLoading');
export const selectedBrandSelector = fieldSelector(itemSpecsRootSelector, 'selectedBrand');
export const editSelectedBrandSelector = fieldSelector(itemSpecsRootSelector, 'editSelectedBrand');
export const specsSelector = fieldSelector(itemSpecsRootSelector, 'specs');
export const attributesLoadingSelector = fieldSelector(itemSpecsRootSelector, 'attributesLoading');
export const specSelectedSelector = fieldSelector(itemSpecsRootSelector, 'selectedSpecsArr');
export const specSelectedMapSelector = fieldSelector(itemSpecsRootSelector, 'selectedSpecs');
export const errorMessageSelector = fieldSelector(itemSpecsRootSelector, 'errorMessage');
export const brandSpecSizeSelector = fieldSelector(itemSpecsRootSelector, 'brandSpecSize');
export const editLoadingSelector = fieldSelector(itemSpecsRootSelector, 'editLoading');
export const editErrorMessage = fieldSelector(itemSpecsRootSelector, 'editErrorMessage');
export const clearSpecSelector = fieldSelector(itemSpecsRootSelector, 'clearSpec');
export const clearSpecIdArrSelector = fieldSelector(itemSpecsRootSelector, 'clearSpecIdArr');
export const otherBrandSelector = fieldSelector(itemSpecsRootSelector, 'otherBrandSelected');
export const otherGenericBrandSelector = fieldSelector(itemSpecsRootSelector, 'genericBrandName');
export const editCategorySelector = fieldSelector(itemSpecsRootSelector, 'editCategory');
export const newCategorySelector = fieldSelector(itemSpecsRootSelector, 'newCategory');
export const unansweredSelector = fieldSelector(itemSpecsRootSelector, 'unanswered');
export const viewAllPressedSelector = fieldSelector(itemSpecsRootSelector, 'viewAllPressed');
export const successModalSelector = fieldSelector(itemSpecsRootSelector, 'successModal');

const itemSpecsStateSelector = createStructuredSelector({
  brands: brandsSelector(),
  selectedBrand: selectedBrandSelector(),
  editSelectedBrand: editSelectedBrandSelector(),
  isLoading: isLoadingSelector(),
  errorMessage: errorMessageSelector(),
  specs: specsSelector(),
  attributesLoading: attributesLoadingSelector(),
  specSelected: specSelectedSelector(),
  specSelectedMap: specSelectedMapSelector(),
  editLoading: editLoadingSelector(),
  editErrorMessage: editErrorMessage(),
  clearSpec: clearSpecSelector(),
  clearSpecIdArr: clearSpecIdArrSelector(),
  isOtherBrandSelected: otherBrandSelector(),
  genericBrandName: otherGenericBrandSelector(),
  editCategory: editCategorySelector(),
  newCategory: newCategorySelector(),
  unanswered: unansweredSelector(),
  viewAllPressed: viewAllPressedSelector(),
  successModalBool: successModalSelector(),
  brandSpecSize: brandSpecSizeSelector(),
});
export default itemSpecsStateSelector;
