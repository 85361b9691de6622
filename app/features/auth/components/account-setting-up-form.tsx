import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFormContext } from 'react-hook-form';
import { useSelector } from 'react-redux';
import { Button } from '#/components/basic';
import { FormErrorMessage, FormInput } from '#/components/composite';
import { lacksEmail } from '#/core/session/account-setup';
import { readAppleContact } from '#/core/session/apple-contact';
import { selectUserProfile } from '#/core/session/root-selectors';
import { useSubmit } from '#/core/validation/form';
import { signupStateSelector } from '#/features/auth/state/signup-selectors';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';

const userProfileOf = selectUserProfile();

/**
 * Fills in what Apple has told of the user. A name that the form refuses, as one of two words, says so at once: its field
 * counts as touched.
 */
function useAppleContact() {
  const { getValues, setValue } = useFormContext<Record<string, string>>();
  useEffect(() => {
    void readAppleContact().then((contact) => {
      for (const [name, told] of Object.entries(contact ?? {})) {
        if (told && !getValues(name)) setValue(name, told, { shouldTouch: true });
      }
    });
  }, [getValues, setValue]);
}

/** The fields of the account set-up. They stand inside its form. */
export function AccountSettingUpForm({ closeModal }: { closeModal: () => void }) {
  useAppleContact();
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
