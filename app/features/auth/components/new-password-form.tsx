import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button } from '#/components/basic';
import { FormErrorMessage, FormInput } from '#/components/composite';
import { useSubmit } from '#/core/validation/form';
import forgetPasswordStateSelector from '#/features/auth/state/forget-password-selectors';
import { ForgetPasswordActions } from '#/features/auth/state/forget-password-slice';
import { ResendCode } from './resend-code';

/** The new password, twice. The fields stand inside the form of their screen. */
export function NewPasswordForm() {
  const dispatch = useDispatch();
  const { submit, isValid } = useSubmit();
  const { isLoading, errorMessage } = useSelector(forgetPasswordStateSelector);
  return (
    <View>
      <FormInput fieldName="password" placeholder="create_password" autoComplete="new-password" />
      <FormInput
        fieldName="passwordConfirmation"
        placeholder="confirm_password"
        onSubmitEditing={isLoading ? undefined : submit}
      />
      {errorMessage && <FormErrorMessage errorMessage={errorMessage} size={14} />}
      <Button
        title="submit"
        disabled={!isValid || isLoading}
        loading={isLoading}
        buttonStyle={styles.button}
        onPress={submit}
      />
      <ResendCode
        question="didnt_receive_message"
        onToken={(token) => dispatch(ForgetPasswordActions.resendButton(token))}
      />
    </View>
  );
}

const styles = StyleSheet.create({ button: { marginVertical: 20 } });
