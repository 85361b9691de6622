import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initialState } from './oauth-slice';

const oauthRootSelector = sliceSelector('OAuth', initialState);

export const socialSignupStateSelector = createStructuredSelector(
  fieldSelectors(oauthRootSelector, {
    socialProvider: 'provider',
    socialToken: 'token',
    socialMobileNumber: 'mobileNumber',
    socialUserInfo: 'userInfo',
    otpSocialRequestId: 'otpRequestId',
    otpIsLoading: 'socialOtpLoader',
  }),
);
