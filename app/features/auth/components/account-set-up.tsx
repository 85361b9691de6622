import { useDispatch, useSelector } from 'react-redux';
import { selectUserProfile } from '#/core/session/root-selectors';
import { useSlice } from '#/core/store/use-slice';
import { Form } from '#/core/validation/form';
import { useYup } from '#/core/validation/use-yup';
import { SignupActions, signupReducer } from '#/features/auth/state/signup-slice';
import { AccountSettingUpForm } from './account-setting-up-form';

const userProfileOf = selectUserProfile();

/** Saves what an account lacks. An account that the server has onboarded already has its e-mail address. */
export function AccountSetUp({ closeModal }: { closeModal: () => void }) {
  useSlice('signup', signupReducer);
  const dispatch = useDispatch();
  const profile = useSelector(userProfileOf);
  const { accountSettingUpSchema, boardedAccountSettingUpSchema } = useYup();
  const isOnboarded = profile?.onboarded === true;
  const { firstName = '', lastName = '', email = '' } = profile ?? {};
  return (
    <Form
      initialValues={{ firstName, lastName, email }}
      schema={isOnboarded ? boardedAccountSettingUpSchema : accountSettingUpSchema}
      onSubmit={(values) =>
        dispatch(
          isOnboarded
            ? SignupActions.fillupDataSignup(values.firstName, values.lastName)
            : SignupActions.completeSignup(values.firstName, values.lastName, values.email),
        )
      }
    >
      <AccountSettingUpForm closeModal={closeModal} />
    </Form>
  );
}
