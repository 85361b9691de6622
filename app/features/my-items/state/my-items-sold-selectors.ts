import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './my-items-sold-slice';

export const mySoldItemsRootSelector = sliceSelector('mySoldItems', initialState);

export const selectPagingloading = fieldSelector(mySoldItemsRootSelector, 'orderPagingLoader');
export const selectLastPageReached = fieldSelector(mySoldItemsRootSelector, 'lastOrderPageReached');
export const offsetSelector = fieldSelector(mySoldItemsRootSelector, 'orderOffset');
export const orderIsLoadingSelector = fieldSelector(mySoldItemsRootSelector, 'orderIsLoading');
export const ordersSelector = fieldSelector(mySoldItemsRootSelector, 'orders');
export const ordersErrorMessageSelector = fieldSelector(mySoldItemsRootSelector, 'ordersErrorMessage');
export const selectOrderRefreshLoading = fieldSelector(mySoldItemsRootSelector, 'orderRefreshLoading');

export const mySoldItemsStateSelector = createStructuredSelector({
  orderPagingLoader: selectPagingloading(),
  orderRefreshLoading: selectOrderRefreshLoading(),
  lastOrderPageReached: selectLastPageReached(),
  orderOffset: offsetSelector(),
  orderIsLoading: orderIsLoadingSelector(),
  orders: ordersSelector(),
  orderErrorMessage: ordersErrorMessageSelector(),
});

export default mySoldItemsStateSelector;
