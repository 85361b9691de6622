import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initialState } from './item-name-slice';

export const itemNameRootSelector = sliceSelector('itemName', initialState);

const itemNameStateSelector = createStructuredSelector(
  fieldSelectors(itemNameRootSelector, {
    isLoading: 'isLoading',
    itemInfo: 'itemInfo',
    authFiles: 'authFiles',
    editErrorMessage: 'editErrorMessage',
    editLoading: 'editLoading',
    quantity: 'quantity',
    boxAvailability: 'boxAvailable',
    acceptReturns: 'acceptReturn',
    acceptOffer: 'acceptOffer',
    itemInWarranty: 'warranty',
    warrantyNote: 'warrantyNote',
    successModalBool: 'successModal',
  }),
);
export default itemNameStateSelector;
