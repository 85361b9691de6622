import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initalState } from './order-filter-slice';

export const orderFilterRootSelector = sliceSelector('orderFilter', initalState);

export const selectOrderType = fieldSelector(orderFilterRootSelector, 'orderType');
export const selectSelectedFilterData = fieldSelector(orderFilterRootSelector, 'selectedFilterData');

export const orderFilterStateSelector = createStructuredSelector({
  orderType: selectOrderType(),
  selectedFilterData: selectSelectedFilterData(),
});
