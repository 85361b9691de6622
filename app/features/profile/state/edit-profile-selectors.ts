import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './edit-profile-slice';

export const editProfileStateSlice = sliceSelector('editProfile', initialState);

export const editProfileLoadingSelector = fieldSelector(editProfileStateSlice, 'editLoading');
export const editProfileErrorMessageSelector = fieldSelector(editProfileStateSlice, 'errorMessage');
export const editProfileRequestId = fieldSelector(editProfileStateSlice, 'requestId');
export const editMobileErrorMessageSelector = fieldSelector(editProfileStateSlice, 'changeMobileError');
export const editEmailErrorMessageSelector = fieldSelector(editProfileStateSlice, 'changeEmailError');
export const dublicateUserSelector = fieldSelector(editProfileStateSlice, 'dublicateUserName');
export const newEmailSelector = fieldSelector(editProfileStateSlice, 'newEmail');
export const newMobileSelector = fieldSelector(editProfileStateSlice, 'newMobile');

export const editProfileStateSelector = createStructuredSelector({
  isLoading: editProfileLoadingSelector(),
  errorMessage: editProfileErrorMessageSelector(),
  requestId: editProfileRequestId(),
  changeMobileError: editMobileErrorMessageSelector(),
  changeEmailError: editEmailErrorMessageSelector(),
  dublicateUserName: dublicateUserSelector(),
  newEmail: newEmailSelector(),
  newMobile: newMobileSelector(),
});
export default editProfileStateSelector;
