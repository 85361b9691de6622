import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './login-slice';

const loginRootSelector = sliceSelector('login', initialState);

export const selectLoginIsloading = fieldSelector(loginRootSelector, 'loginIsLoading');
export const selectSkipLogin = fieldSelector(loginRootSelector, 'skipLogin');
export const selectMissingDetails = fieldSelector(loginRootSelector, 'missingFields');
export const selectLoginErrorMessage = fieldSelector(loginRootSelector, 'loginErrorMessage');
export const selectProvider = fieldSelector(loginRootSelector, 'provider');

export const loginStateSelector = createStructuredSelector({
  loginIsLoading: selectLoginIsloading(),
  missingFields: selectMissingDetails(),
  errorMessage: selectLoginErrorMessage(),
  skipLogin: selectSkipLogin(),
  provider: selectProvider(),
});
