import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initialState } from './new-contact-us-ticket-slice';

export const contactUsRootSelector = sliceSelector('newContactUsTicket', initialState);

export const newContactUsTicketStateSelector = createStructuredSelector(
  fieldSelectors(contactUsRootSelector, {
    apiErrorMessage: 'apiErrorMessage',
    isLoading: 'isLoading',
    isLoadingTwo: 'isLoadingTwo',
    topics: 'topics',
    selectedOrder: 'selectedOrder',
  }),
);
