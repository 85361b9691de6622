import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button } from '#/components/basic';
import { FormErrorMessage, FormInput } from '#/components/composite';
import { useSubmit } from '#/core/validation/form';
import {
  ibanLength,
  walletAddBankAccountStateSelector,
} from '#/features/wallet/state/add-bank-account-selectors';

/** The fields that banks of the chosen country ask for. They stand inside the form of their screen. */
export function AddBankAccountForm() {
  const { bankAccountSchemaServer, isLoading, isDone, errorMessage } = useSelector(
    walletAddBankAccountStateSelector,
  );
  const { submit, isValid } = useSubmit();
  return (
    <View style={styles.form}>
      {bankAccountSchemaServer?.map(({ fieldName, placeholder }) => (
        <FormInput
          key={fieldName}
          fieldName={fieldName}
          placeholder={placeholder}
          intlType="wallet"
          maxLength={fieldName === 'ibanNumber' ? ibanLength : undefined}
          autoCapitalize={fieldName === 'ibanNumber' ? 'characters' : undefined}
        />
      ))}
      {errorMessage && (
        <FormErrorMessage errorMessage={errorMessage} isSending={isLoading || isDone} size={14} />
      )}
      <Button
        title="submit"
        disabled={!isValid || isLoading || isDone}
        loading={isLoading}
        buttonStyle={styles.button}
        onPress={submit}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 12 },
  button: { marginTop: 20 },
});
