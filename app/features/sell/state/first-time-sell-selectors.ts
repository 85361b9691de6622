import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initialState } from './first-time-sell-slice';

export const firstTimeSellRootSelector = sliceSelector('firstTimeSell', initialState);

const firstTimeSellStateSelector = createStructuredSelector(
  fieldSelectors(firstTimeSellRootSelector, { isLoading: 'isLoading', errorMessage: 'errorMessage' }),
);
export default firstTimeSellStateSelector;
