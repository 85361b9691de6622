import { StyleSheet, View } from 'react-native';
import { useWatch } from 'react-hook-form';
import { useSelector } from 'react-redux';
import { Button } from '#/components/basic';
import { FormErrorMessage, FormInput } from '#/components/composite';
import { navigate } from '#/core/navigation/navigation-service';
import { useSubmit } from '#/core/validation/form';
import { PasswordRules } from '#/features/auth/components/password-rules';
import { TextLink } from '#/features/auth/components/text-link';
import { changePasswordStateSelector } from '#/features/profile/state/change-password-selectors';

/** The current password, and the new one twice. The fields stand inside the form of their screen. */
export function ChangePasswordForm() {
  const { submit, isValid } = useSubmit();
  const { isLoading, apiErrorMessage } = useSelector(changePasswordStateSelector);
  const password = useWatch<{ password: string }>({ name: 'password' });
  return (
    <View style={styles.form}>
      <FormInput fieldName="currentPassword" placeholder="current_password" />
      <FormInput fieldName="password" placeholder="new_password" autoComplete="new-password" />
      <FormInput
        fieldName="passwordConfirmation"
        placeholder="confirm_new_password"
        onSubmitEditing={isLoading ? undefined : submit}
      />
      <PasswordRules password={password} />
      {apiErrorMessage && <FormErrorMessage errorMessage={apiErrorMessage} size={14} />}
      <Button title="save" disabled={!isValid || isLoading} loading={isLoading} onPress={submit} />
      <View style={styles.forgotten}>
        <TextLink title="forgot_password" onPress={() => navigate('Forgetpassword')} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 8 },
  forgotten: { alignItems: 'center', marginTop: 12 },
});
