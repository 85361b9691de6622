import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initialState } from './shipping-options-slice';

export const shippingOptionsRootSelector = sliceSelector('shippingOptions', initialState);

const shippingOptionsStateSelector = createStructuredSelector(
  fieldSelectors(shippingOptionsRootSelector, {
    freeShipping: 'freeShipping',
    pickupAddress: 'pickupAddress',
    shippingByVarkoo: 'shippingByVarkoo',
    isLoading: 'isLoading',
    errorMessage: 'errorMessage',
    comissionPrecentage: 'comission',
    salePrice: 'salePrice',
    boxSizes: 'boxSizes',
    areBoxSizesLoading: 'areBoxSizesLoading',
    boxSize: 'boxSize',
    successModalBool: 'successModal',
    editLoading: 'editLoading',
    editErrorMessage: 'editErrorMessage',
    editAddress: 'editAddress',
    shippingMethods: 'shippingMethods',
    hasNoMethods: 'hasNoMethods',
    shipMethod: 'shipMethod',
    deliveryCharges: 'deliveryCharges',
    hasDeliveryFailed: 'hasDeliveryFailed',
    failedTrigger: 'failedTrigger',
    submitErrorMessage: 'submitErrorMessage',
    pricingLoader: 'pricingIsLoading',
    isRatePopUpShowing: 'isRatePopUpShowing',
    originalBuyingPrice: 'originalPrice',
    isDraft: 'isDraft',
    minimumListingPrice: 'minimumListingPrice',
    isMinimumListingFail: 'isMinimumListingFail',
    patchPrice: 'patchPrice',
    isPatchCalling: 'isPatchCalling',
    patchPriceData: 'patchPriceData',
  }),
);
export default shippingOptionsStateSelector;
