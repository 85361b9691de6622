import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './change-password-slice';

export const changePasswordRootSelector = sliceSelector('changePassword', initialState);

export const selectIsLoading = fieldSelector(changePasswordRootSelector, 'isLoading');
export const selectApiErrorMessage = fieldSelector(changePasswordRootSelector, 'apiErrorMessage');

export const changePasswordStateSelector = createStructuredSelector({
  isLoading: selectIsLoading(),
  apiErrorMessage: selectApiErrorMessage(),
});
export default changePasswordStateSelector;
