import { useDispatch } from 'react-redux';
import { T } from '#/components/basic';
import { ForgetPasswordForm } from '#/components/feature';
import { useLeaving } from '#/core/navigation/use-leaving';
import { useSlice } from '#/core/store/use-slice';
import { useYup } from '#/device/hooks';
import { GuestPage } from '#/features/auth/components/guest-page';
import { HumanForm } from '#/features/auth/components/human-form';
import { ForgetPasswordActions, forgetPasswordReducer } from '#/features/auth/state/forget-password-slice';
import { moderateScale } from '#/theme/scale';

const initialValues = { loginField: '' };

/** Has a code sent to somebody who has forgotten the password. */
export default function ForgetPasswordScreen() {
  useSlice('forgetPassword', forgetPasswordReducer);
  const dispatch = useDispatch();
  const { forgetPasswordIdentitySchema } = useYup();
  useLeaving(() => dispatch(ForgetPasswordActions.errorMessageClear()));
  return (
    <GuestPage>
      <T title="forgot_password_message" size={16} textStyle={{ lineHeight: moderateScale(23) }} />
      <HumanForm
        initialValues={initialValues}
        schema={forgetPasswordIdentitySchema}
        onSubmit={({ loginField }, token) =>
          dispatch(ForgetPasswordActions.requestNewPassword(loginField, token))
        }
      >
        <ForgetPasswordForm />
      </HumanForm>
    </GuestPage>
  );
}
