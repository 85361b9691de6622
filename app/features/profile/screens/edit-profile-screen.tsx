import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer } from '#/components/basic';
import { EditProfileForm, MyAccountImageSection, ProfileImagePickerModal } from '#/components/feature';
import type { UserProfileRecord } from '#/core/records';
import { selectUserProfile } from '#/core/session/root-selectors';
import { useSlice } from '#/core/store/use-slice';
import { Form } from '#/core/validation/form';
import { useYup } from '#/device/hooks';
import { EditProfileActions, editProfileReducer } from '#/features/profile/state/edit-profile-slice';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';

const userProfileOf = selectUserProfile();

const formValues = (user: UserProfileRecord | null) => ({
  firstName: user?.firstName ?? '',
  lastName: user?.lastName ?? '',
  bio: user?.bio ?? '',
  displayName: user?.displayName ?? '',
  gender: user?.gender ?? '',
  dob: user?.dob ?? '',
});

/** Changes one's own picture, names and details. */
export default function EditProfile() {
  useSlice('editProfile', editProfileReducer);
  const dispatch = useDispatch();
  const { editProfileSchema } = useYup();
  const user = useSelector(userProfileOf);
  const [initialValues] = useState(() => formValues(user));
  const [isPicking, setIsPicking] = useState(false);
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled">
        <MyAccountImageSection editMode onAvatarPress={() => setIsPicking(!isPicking)} />
        <Form
          initialValues={initialValues}
          schema={editProfileSchema}
          onSubmit={({ dob, ...values }) =>
            dispatch(EditProfileActions.editProfileRequest({ ...values, ...(dob && { dob }) }))
          }
        >
          <EditProfileForm />
        </Form>
      </KeyboardAwareScrollView>
      <ProfileImagePickerModal visible={isPicking} visibleFun={() => setIsPicking(false)} />
    </ScrolledContainer>
  );
}
