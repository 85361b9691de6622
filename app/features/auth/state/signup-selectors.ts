import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initalState } from './signup-slice';

export const signUpRootSelector = sliceSelector('signup', initalState);

export const selectSignUpIsloading = fieldSelector(signUpRootSelector, 'signupIsLoading');
export const mobileNumberSelector = fieldSelector(signUpRootSelector, 'mobileNumber');
export const passwordSelector = fieldSelector(signUpRootSelector, 'password');
export const selectErrorMessage = fieldSelector(signUpRootSelector, 'signupErrorMessage');
export const dublicateErrorMessageSelector = fieldSelector(signUpRootSelector, 'dublicateErrorMessage');
export const otpIdResponseSelector = fieldSelector(signUpRootSelector, 'otpRequestId');
export const otpErrorMessageResponseSelector = fieldSelector(signUpRootSelector, 'otpErrorMessage');
export const checkMobileNumberLoaderSelector = fieldSelector(signUpRootSelector, 'checkMobileLoader');
export const setupLoaderSelector = fieldSelector(signUpRootSelector, 'setupLoader');

export const signupStateSelector = createStructuredSelector({
  signupIsLoading: selectSignUpIsloading(),
  mobileNumberSelected: mobileNumberSelector(),
  passwordSelected: passwordSelector(),
  errorMessage: selectErrorMessage(),
  dublicateErrorMessage: dublicateErrorMessageSelector(),
  otpRequestId: otpIdResponseSelector(),
  otpErrorMessage: otpErrorMessageResponseSelector(),
  checkMobileLoader: checkMobileNumberLoaderSelector(),
  setupLoader: setupLoaderSelector(),
});
