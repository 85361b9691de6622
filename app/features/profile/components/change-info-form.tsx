import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button, T } from '#/components/basic';
import { FormErrorMessage, FormInput } from '#/components/composite';
import { selectUserProfile } from '#/core/session/root-selectors';
import { useSubmit } from '#/core/validation/form';
import { editProfileStateSelector } from '#/features/profile/state/edit-profile-selectors';

const userProfileOf = selectUserProfile();

/** Takes a new e-mail address or, with `mobile`, a new number. It stands inside the form of its screen. */
export function ChangeInfoForm({ mobile = false }: { mobile?: boolean }) {
  const { submit, isValid } = useSubmit();
  const { isLoading, changeEmailError, changeMobileError } = useSelector(editProfileStateSelector);
  const refusal = mobile ? changeMobileError : changeEmailError;
  const proceed = () => {
    if (!isLoading) submit();
  };
  return (
    <View style={styles.form}>
      {mobile ? (
        <FormInput
          fieldName="mobileNumber"
          placeholder="enter_new_mobile_number"
          maxLength={13}
          leftIcon={<DialCode />}
          onSubmitEditing={proceed}
        />
      ) : (
        <FormInput fieldName="email" placeholder="enter_new_email" onSubmitEditing={proceed} />
      )}
      {refusal && <FormErrorMessage errorMessage={refusal} size={14} />}
      <Button title="submit" disabled={!isValid || isLoading} loading={isLoading} onPress={proceed} />
    </View>
  );
}

/** The new number keeps the dial code of the account. */
function DialCode() {
  const { country = '', mobileNumberCountryCode = '' } = useSelector(userProfileOf) ?? {};
  return <T isPlain title={`${country} ${mobileNumberCountryCode}`.trim()} />;
}

const styles = StyleSheet.create({ form: { gap: 16 } });
