import { createActions } from '#/core/base/actions';
import { nothingLoaded, pagedList, type PagedState } from '#/core/base/paged-list';
import { createReducer } from '#/core/base/reducer';
import type { Id, OrderRecord } from '#/core/records';

export const pageSize = 20;

/** What the user has bought, the latest first. */
export interface MyPurchasesState extends PagedState {
  orderData: OrderRecord[];
}
export const initalState: MyPurchasesState = { ...nothingLoaded, orderData: [] };

const request = (userId: Id) => ({ userId });
const success = (data: OrderRecord[]) => ({ data });
const fail = (errorMessage?: string) => ({ errorMessage });

export const { Creators: MyPurchasesActions, Types: MyPurchasesTypes } = createActions({
  myPurchasesRequest: request,
  myPurchasesRequestSuccess: success,
  myPurchasesRequestFail: fail,
  myPurchasesPaginatedRequest: request,
  myPurchasesPaginatedRequestSuccess: success,
  myPurchasesPaginatedRequestFail: fail,
  /** The order has been loaded by itself. */
  purchaseRenewed: (order: OrderRecord) => ({ order }),
  /** The buyer has rated the seller of this order. */
  hideFeedbackButton: (orderId: Id) => ({ orderId }),
  myPurchasesReset: () => ({}),
});

export const purchasesList = pagedList<MyPurchasesState, OrderRecord>({ items: 'orderData' }, pageSize);

export const myPurchasesReducer = createReducer(initalState, MyPurchasesActions, {
  myPurchasesRequest: (state) => purchasesList.first(state),
  myPurchasesRequestSuccess: purchasesList.loaded,
  myPurchasesRequestFail: purchasesList.firstFailed,
  myPurchasesPaginatedRequest: purchasesList.next,
  myPurchasesPaginatedRequestSuccess: purchasesList.added,
  myPurchasesPaginatedRequestFail: purchasesList.nextFailed,
  purchaseRenewed: ({ orderData }, { order }) => ({
    orderData: orderData.map((row) => (row.id === order.id ? { ...row, ...order } : row)),
  }),
  // Only whether there is a rating counts, not what it says.
  hideFeedbackButton: ({ orderData }, { orderId }) => ({
    orderData: orderData.map((order) => (order.id === orderId ? { ...order, feedbacks: [{}] } : order)),
  }),
  myPurchasesReset: () => initalState,
});
