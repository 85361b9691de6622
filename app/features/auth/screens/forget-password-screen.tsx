import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { ScrolledContainer, T } from '#/components/basic';
import { ForgetPasswordForm } from '#/components/feature';
import { useLeaving } from '#/core/navigation/use-leaving';
import { useSlice } from '#/core/store/use-slice';
import { useYup } from '#/device/hooks';
import { HumanForm } from '#/features/auth/components/human-form';
import { ForgetPasswordActions, forgetPasswordReducer } from '#/features/auth/state/forget-password-slice';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';
import { moderateScale } from '#/theme/scale';

const initialValues = { loginField: '' };

/** Has a code sent to somebody who has forgotten the password. */
export default function ForgetPasswordScreen() {
  useSlice('forgetPassword', forgetPasswordReducer);
  const dispatch = useDispatch();
  const { forgetPasswordIdentitySchema } = useYup();
  useLeaving(() => dispatch(ForgetPasswordActions.errorMessageClear()));
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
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
      </KeyboardAwareScrollView>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({ content: { gap: 24, padding: 20 } });
