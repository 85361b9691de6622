import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { ScrolledContainer } from '#/components/basic';
import { ChangePasswordForm } from '#/components/feature';
import { useLeaving } from '#/core/navigation/use-leaving';
import { useSlice } from '#/core/store/use-slice';
import { Form } from '#/core/validation/form';
import { useYup } from '#/device/hooks';
import { ChangePasswordActions, changePasswordReducer } from '#/features/profile/state/change-password-slice';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';

const initialValues = { currentPassword: '', password: '', passwordConfirmation: '' };

/** Changes the account's password. */
export default function ChangePassword() {
  useSlice('changePassword', changePasswordReducer);
  const dispatch = useDispatch();
  const { changePasswordSchema } = useYup();
  useLeaving(() => dispatch(ChangePasswordActions.changePasswordRest()));
  return (
    <ScrolledContainer safeEdgesBottom>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Form
          initialValues={initialValues}
          schema={changePasswordSchema}
          onSubmit={({ currentPassword, passwordConfirmation }) =>
            dispatch(
              ChangePasswordActions.requestChangePassword({
                password: currentPassword,
                newPassword: passwordConfirmation,
              }),
            )
          }
        >
          <ChangePasswordForm />
        </Form>
      </KeyboardAwareScrollView>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 20, paddingBottom: 24 } });
