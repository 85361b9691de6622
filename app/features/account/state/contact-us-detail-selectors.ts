import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initialState } from './contact-us-detail-slice';

export const contactUsRootSelector = sliceSelector('contactUsDetail', initialState);

export const contactUsDetailStateSelector = createStructuredSelector(
  fieldSelectors(contactUsRootSelector, {
    ticket: 'ticket',
    isLoading: 'isLoading',
    hasFailed: 'hasFailed',
    supportNotes: 'supportNotes',
    unsentReplies: 'unsentReplies',
  }),
);
