import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector, type StoreState } from '#/core/base/selectors';
import type { Id } from '#/core/records';
import { itemSelection } from './my-items-selectors';
import { initialState, type OrderDetailsState } from './order-details-slice';

export const viewOrderDetailsRootSelector = sliceSelector('orderDetails', initialState);
const field = <Name extends keyof typeof initialState>(name: Name) =>
  fieldSelector(viewOrderDetailsRootSelector, name);

/** What the slice holds for the current order. A late answer to another one changes nothing on its page. */
const ofCurrent =
  <Value>(read: (state: OrderDetailsState, orderId: Id | undefined) => Value) =>
  () =>
  (state: StoreState) =>
    read(viewOrderDetailsRootSelector(state), itemSelection(state)?.id);

export const selectPickedUpTimeSelected = ofCurrent(({ pickupTimeSelected: chosen }, orderId) =>
  chosen && chosen.orderId === orderId ? chosen.slot : null,
);
export const orderRefreshLoaderSelected = ofCurrent((state, orderId) => state.orderRefreshLoader === orderId);
export const reasonRejectSelected = field('orderRejectReason');
export const orderActionLoaderSelector = ofCurrent(({ orderActionLoader }, orderId) =>
  orderActionLoader.some((id) => id === orderId),
);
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
