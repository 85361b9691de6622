/*
 * Gives the product pages read access to their slice. Everything is built on the one slice
 * selector, and each field selector is a factory: it has to be called to get the selector itself,
 * as the structured selector at the end does.
 */
import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './product-detail-slice';

export const productDetailRootSelector = sliceSelector('productDetail', initialState);

export const selectIsloading = fieldSelector(productDetailRootSelector, 'isLoading');
export const selectIsloadingTwo = fieldSelector(productDetailRootSelector, 'isLoadingTwo');
export const selectErrorMessage = fieldSelector(productDetailRootSelector, 'errorMessage');
export const selectSellerProductList = fieldSelector(productDetailRootSelector, 'sellerProductList');
export const selectRelatedProductList = fieldSelector(productDetailRootSelector, 'relatedProductList');
export const selectMessage = fieldSelector(productDetailRootSelector, 'message');
export const selectMessageType = fieldSelector(productDetailRootSelector, 'messageType');
export const selectProductDetailStack = fieldSelector(productDetailRootSelector, 'productDetailStack');
export const selectUnsentReport = fieldSelector(productDetailRootSelector, 'unsentReport');
export const pausePlayerSelector = fieldSelector(productDetailRootSelector, 'pauseVideo');

/**
 * The factories are called once, when the module loads, and the result stays the same object until
 * one of these fields changes. The field pauseVideo comes out as pausePlayerState, and
 * unsentReport is left out, so a reader of it needs selectUnsentReport or the whole slice.
 */
export const productDetailStateSelector = createStructuredSelector({
  isLoading: selectIsloading(),
  isLoadingTwo: selectIsloadingTwo(),
  errorMessage: selectErrorMessage(),
  sellerProductList: selectSellerProductList(),
  relatedProductList: selectRelatedProductList(),
  message: selectMessage(),
  messageType: selectMessageType(),
  productDetailStack: selectProductDetailStack(),
  pausePlayerState: pausePlayerSelector(),
});
