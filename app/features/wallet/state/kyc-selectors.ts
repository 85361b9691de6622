import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './kyc-slice';

export const KycRootSelector = sliceSelector('KYC', initialState);

export const KycRequestIdSelector = fieldSelector(KycRootSelector, 'KYCRequestId');
export const KycRequestData = fieldSelector(KycRootSelector, 'KYCRequest');
export const isLoadingData = fieldSelector(KycRootSelector, 'isLoading');
export const selectIdType = fieldSelector(KycRootSelector, 'idType');
export const selectFrontDocImage = fieldSelector(KycRootSelector, 'frontDoc');
export const selectBackDocImage = fieldSelector(KycRootSelector, 'backDoc');
export const selectSelfieImage = fieldSelector(KycRootSelector, 'selfie');
export const selectSubmitLoading = fieldSelector(KycRootSelector, 'submitLoading');

export const kycStateSelector = createStructuredSelector({
  KYCRequestId: KycRequestIdSelector(),
  KYCRequest: KycRequestData(),
  isLoading: isLoadingData(),
  documentIdType: selectIdType(),
  frontDocImage: selectFrontDocImage(),
  backDocImage: selectBackDocImage(),
  selfieImage: selectSelfieImage(),
  submitLoading: selectSubmitLoading(),
});
