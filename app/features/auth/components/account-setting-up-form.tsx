import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button } from '#/components/basic';
import { FormErrorMessage, FormInput } from '#/components/composite';
import { lacksEmail } from '#/core/session/account-setup';
import { selectUserProfile } from '#/core/session/root-selectors';
import { useSubmit } from '#/core/validation/form';
import { signupStateSelector } from '#/features/auth/state/signup-selectors';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';

const userProfileOf = selectUserProfile();

/** The fields of the account set-up. They stand inside its form. */
export function AccountSettingUpForm({ closeModal }: { closeModal: () => void }) {
  const { submit, isValid } = useSubmit();
  const asksEmail = lacksEmail(useSelector(userProfileOf));
  const { errorMessage, setupLoader } = useSelector(signupStateSelector);
  return (
    <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <FormInput fieldName="firstName" placeholder="first_name" autoCapitalize="words" />
      <FormInput fieldName="lastName" placeholder="last_name" autoCapitalize="words" />
      {asksEmail && <FormInput fieldName="email" placeholder="register_email" />}
      {errorMessage ? (
        <>
          <FormErrorMessage errorMessage={errorMessage} />
          <View style={styles.choice}>
            <Button title="close" outline buttonStyle={styles.half} onPress={closeModal} />
            <Button title="try_again" buttonStyle={styles.half} onPress={submit} />
          </View>
        </>
      ) : (
        <Button
          title="welcome_to_varkoo"
          disabled={!isValid || setupLoader}
          loading={setupLoader}
          buttonStyle={styles.button}
          onPress={submit}
        />
      )}
    </KeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 24 },
  button: { marginTop: 20 },
  choice: { flexDirection: 'row', gap: 12, marginTop: 12 },
  half: { flex: 1 },
});
