import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';

/** The empty text stands for no choice, which a reset turns into null. */
export type OrderType = 'order' | 'cancel order' | '';

export interface OrderFilterState {
  /** What is chosen on the filter screen, and not applied yet. */
  orderType: OrderType | null;
  /** What the purchases are filtered by. */
  selectedFilterData: { order?: OrderType };
}
export const initalState: OrderFilterState = { orderType: '', selectedFilterData: {} };

/** The filter of the products declares `resetAll` and `applyFilter` too: each of them reaches both slices. */
export const { Creators: OrderFilterActions, Types: OrderFilterTypes } = createActions({
  setOrderType: (payload: OrderType | null) => ({ payload }),
  resetAll: () => ({}),
  applyFilter: (body: { order?: OrderType }) => ({ body }),
});

export const orderFilterReducer = createReducer(initalState, OrderFilterActions, {
  setOrderType: (_, { payload }) => ({ orderType: payload }),
  resetAll: () => ({ orderType: null, selectedFilterData: {} }),
  applyFilter: (_, { body }) => ({ selectedFilterData: body }),
});
