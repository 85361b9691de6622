import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './item-specs-slice';

export const itemSpecsRootSelector = sliceSelector('itemSpecs', initialState);

export const brandsSelector = fieldSelector(itemSpecsRootSelector, 'brands');
export const isLoadingSelector = fieldSelector(itemSpecsRootSelector, 'isLoading');
export const selectedBrandSelector = fieldSelector(itemSpecsRootSelector, 'selectedBrand');
export const specsSelector = fieldSelector(itemSpecsRootSelector, 'specs');
export const attributesLoadingSelector = fieldSelector(itemSpecsRootSelector, 'attributesLoading');
export const specSelectedSelector = fieldSelector(itemSpecsRootSelector, 'selectedSpecsArr');
export const errorMessageSelector = fieldSelector(itemSpecsRootSelector, 'errorMessage');
export const editLoadingSelector = fieldSelector(itemSpecsRootSelector, 'editLoading');
export const editErrorMessage = fieldSelector(itemSpecsRootSelector, 'editErrorMessage');
export const otherBrandSelector = fieldSelector(itemSpecsRootSelector, 'otherBrandSelected');
export const otherGenericBrandSelector = fieldSelector(itemSpecsRootSelector, 'genericBrandName');
export const viewAllPressedSelector = fieldSelector(itemSpecsRootSelector, 'viewAllPressed');
export const successModalSelector = fieldSelector(itemSpecsRootSelector, 'successModal');

const itemSpecsStateSelector = createStructuredSelector({
  brands: brandsSelector(),
  selectedBrand: selectedBrandSelector(),
  isLoading: isLoadingSelector(),
  errorMessage: errorMessageSelector(),
  specs: specsSelector(),
  attributesLoading: attributesLoadingSelector(),
  specSelected: specSelectedSelector(),
  editLoading: editLoadingSelector(),
  editErrorMessage: editErrorMessage(),
  isOtherBrandSelected: otherBrandSelector(),
  genericBrandName: otherGenericBrandSelector(),
  viewAllPressed: viewAllPressedSelector(),
  successModalBool: successModalSelector(),
});
export default itemSpecsStateSelector;
