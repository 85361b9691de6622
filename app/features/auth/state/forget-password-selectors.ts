import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './forget-password-slice';

export const forgetPasswordStateSlice = sliceSelector('forgetPassword', initialState);

export const forgetPasswordLoadingSelector = fieldSelector(forgetPasswordStateSlice, 'isLoading');
export const forgetPasswordIdentitySelector = fieldSelector(forgetPasswordStateSlice, 'identity');
export const forgetPasswordErrorMessageSelector = fieldSelector(forgetPasswordStateSlice, 'errorMessage');

const forgetPasswordStateSelector = createStructuredSelector({
  isLoading: forgetPasswordLoadingSelector(),
  identity: forgetPasswordIdentitySelector(),
  errorMessage: forgetPasswordErrorMessageSelector(),
});
export default forgetPasswordStateSelector;
