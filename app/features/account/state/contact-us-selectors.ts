import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initialState } from './contact-us-slice';

export const contactUsRootSelector = sliceSelector('contactUs', initialState);

export const contactUsStateSelector = createStructuredSelector(
  fieldSelectors(contactUsRootSelector, {
    loading: 'isLoading',
    hasFailed: 'hasFailed',
    tickets: 'tickets',
    topics: 'topics',
    orders: 'orders',
  }),
);
