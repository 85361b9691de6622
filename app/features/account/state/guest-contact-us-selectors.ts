import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initialState } from './guest-contact-us-slice';

export const contactUsRootSelector = sliceSelector('guestContactUs', initialState);

export const guestContactUsStateSelector = createStructuredSelector(
  fieldSelectors(contactUsRootSelector, { isLoading: 'isLoading' }),
);
