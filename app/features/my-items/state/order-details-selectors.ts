import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './order-details-slice';

export const viewOrderDetailsRootSelector = sliceSelector('orderDetails', initialState);
const field = <Name extends keyof typeof initialState>(name: Name) =>
  fieldSelector(viewOrderDetailsRootSelector, name);

export const selectPickedUpTimeSelected = field('pickupTimeSelected');
export const orderRefreshLoaderSelected = field('orderRefreshLoader');
export const reasonRejectSelected = field('orderRejectReason');
export const orderActionLoaderSelector = field('orderActionLoader');
export const selectMessage = field('message');
export const selectMessageType = field('messageType');
export const selectDownloadLoader = field('downloadLoader');
export const selectOrderReturnACKLoader = field('orderReturnLoader');
export const selectOrderReturnACKValue = field('orderReturnAcknowledged');
export const selectOrderReturnACKErrorMessage = field('orderReturnAcknowledgeErrorMessage');

export const orderDetailsStateSelector = createStructuredSelector({
  pickedUpTimeSelected: selectPickedUpTimeSelected(),
  orderRefresh: orderRefreshLoaderSelected(),
  reasonReject: reasonRejectSelected(),
  orderActionLoader: orderActionLoaderSelector(),
  message: selectMessage(),
  messageType: selectMessageType(),
  downloadLoader: selectDownloadLoader(),
  orderReturnLoader: selectOrderReturnACKLoader(),
  orderReturnAck: selectOrderReturnACKValue(),
  orderReturnErrorMessage: selectOrderReturnACKErrorMessage(),
});

export default orderDetailsStateSelector;
