import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { OrderRecord } from '#/core/records';
import { sellerList } from './seller-list-rules';

/** What buyers have ordered from the seller. */
export interface MySoldItemsState {
  orderIsLoading: boolean;
  orderRefreshLoading: boolean;
  orders: OrderRecord[];
  /** How many orders the last next page skipped; 0 while only the first page is there. */
  orderOffset: number;
  hasFailed: boolean;
  ordersErrorMessage: string | null;
  orderPagingLoader: boolean;
  lastOrderPageReached: boolean;
}

export const initialState: MySoldItemsState = {
  orderIsLoading: false,
  orderRefreshLoading: false,
  orders: [],
  orderOffset: 0,
  hasFailed: false,
  ordersErrorMessage: null,
  orderPagingLoader: false,
  lastOrderPageReached: false,
};

export const { Creators: MyItemsSoldActions, Types: MyItemsSoldTypes } = createActions({
  fetchAllOrders: () => ({}),
  ordersRefresh: () => ({}),
  fetchMoreOrders: () => ({}),
  fetchMoreOrdersSuccess: (moreOrders: OrderRecord[]) => ({ moreOrders }),
  clearOrderPagingLoader: () => ({}),
  lastOrderPageReached: () => ({}),
  returnOrderPagingToDefault: () => ({}),
  fetchAllOrdersSuccess: (orders: OrderRecord[]) => ({ orders }),
  fetchAllOrdersFail: (errorMessage?: string) => ({ errorMessage }),
  soldItemRefreshed: (order: OrderRecord) => ({ order }),
  /** For a screen that a link has opened: makes the order of this number the seller's current item. */
  fetchOneOrder: (orderNumber: string) => ({ orderNumber }),
});

export const soldList = sellerList<MySoldItemsState, OrderRecord>({
  items: 'orders',
  loading: 'orderIsLoading',
  refreshing: 'orderRefreshLoading',
  paging: 'orderPagingLoader',
  offset: 'orderOffset',
  isLast: 'lastOrderPageReached',
  error: 'ordersErrorMessage',
});

export const myItemsSoldReducer = createReducer(initialState, MyItemsSoldActions, {
  fetchAllOrders: (state) => soldList.first(state),
  ordersRefresh: soldList.pulled,
  fetchMoreOrders: soldList.next,
  fetchMoreOrdersSuccess: (state, { moreOrders }) => soldList.added(state, { data: moreOrders }),
  clearOrderPagingLoader: (state) => soldList.nextFailed(state, {}),
  lastOrderPageReached: soldList.ended,
  // The pages that are still on their way end with this, so their loaders do too.
  returnOrderPagingToDefault: (state) => ({ ...soldList.first(state), orderIsLoading: false }),
  fetchAllOrdersSuccess: (state, { orders }) => soldList.replaced(state, orders),
  fetchAllOrdersFail: soldList.firstFailed,
  soldItemRefreshed: ({ orders }, { order }) => ({
    orders: orders.map((one) => (one.id === order.id ? order : one)),
  }),
});
