import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { T } from '#/components/basic';
import { OTP } from '#/components/composite';
import { NewPasswordForm } from '#/components/feature';
import { useLeaving } from '#/core/navigation/use-leaving';
import { Form } from '#/core/validation/form';
import { useYup } from '#/device/hooks';
import { GuestPage } from '#/features/auth/components/guest-page';
import { ForgetPasswordActions } from '#/features/auth/state/forget-password-slice';

const initialValues = { password: '', passwordConfirmation: '' };

/** Takes the code that was sent together with the new password. The server judges the code. */
export default function NewPasswordScreen() {
  const dispatch = useDispatch();
  const { forgetPasswordConfirmationSchema } = useYup();
  const [code, setCode] = useState('');
  // The screen below shows the message of the same slice, and would show the refusal that belongs here.
  useLeaving(() => dispatch(ForgetPasswordActions.errorMessageClear()));
  return (
    <GuestPage>
      <View style={styles.code}>
        <T title="forgot_password_otp" size={16} textStyle={styles.centred} />
        <OTP code={code} onCodeChanged={setCode} />
      </View>
      <Form
        initialValues={initialValues}
        schema={forgetPasswordConfirmationSchema}
        onSubmit={({ passwordConfirmation }) =>
          dispatch(ForgetPasswordActions.changePassword(code, passwordConfirmation))
        }
      >
        <NewPasswordForm />
      </Form>
    </GuestPage>
  );
}

const styles = StyleSheet.create({
  code: { gap: 16 },
  centred: { textAlign: 'center' },
});
