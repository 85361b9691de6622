import { useDispatch, useSelector } from 'react-redux';
import { lacksEmail } from '#/core/session/account-setup';
import { selectUserProfile } from '#/core/session/root-selectors';
import { useSlice } from '#/core/store/use-slice';
import { Form } from '#/core/validation/form';
import { useYup } from '#/core/validation/use-yup';
import { SignupActions, signupReducer } from '#/features/auth/state/signup-slice';
import { AccountSettingUpForm } from './account-setting-up-form';

const userProfileOf = selectUserProfile();

/** Saves what an account lacks. */
export function AccountSetUp({ closeModal }: { closeModal: () => void }) {
  useSlice('signup', signupReducer);
  const dispatch = useDispatch();
  const profile = useSelector(userProfileOf);
  const { accountSettingUpSchema, boardedAccountSettingUpSchema } = useYup();
  const asksEmail = lacksEmail(profile);
  const { firstName = '', lastName = '', email = '' } = profile ?? {};
  return (
    <Form
      initialValues={{ firstName, lastName, email }}
      schema={asksEmail ? accountSettingUpSchema : boardedAccountSettingUpSchema}
      onSubmit={(values) =>
        dispatch(
          asksEmail
            ? SignupActions.completeSignup(values.firstName, values.lastName, values.email)
            : SignupActions.fillupDataSignup(values.firstName, values.lastName),
        )
      }
    >
      <AccountSettingUpForm closeModal={closeModal} />
    </Form>
  );
}
