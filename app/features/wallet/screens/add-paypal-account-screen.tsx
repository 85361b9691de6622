import { StyleSheet, View } from 'react-native';
import { Button, ScrolledContainer, T } from '#/components/basic';
import { FormInput } from '#/components/composite';
import { Form, useSubmit } from '#/core/validation/form';
import { useYup } from '#/device/hooks';
import { quietTextColor } from '#/theme/colors';

const initialValues = { email: '' };
/** The marketplace takes no PayPal accounts yet, and nothing in the app leads here. */
const keepNothing = () => undefined;

export default function WalletAddPayPalAccount() {
  const { addPayPalAccountSchema } = useYup();
  return (
    <ScrolledContainer safeEdgesBottom>
      <Form initialValues={initialValues} schema={addPayPalAccountSchema} onSubmit={keepNothing}>
        <AddPayPalAccountForm />
      </Form>
    </ScrolledContainer>
  );
}

function AddPayPalAccountForm() {
  const { submit, isValid } = useSubmit();
  return (
    <View style={styles.form}>
      <FormInput fieldName="email" placeholder="email" />
      <T title="all_payment_will_send_to_paypal_account" intlType="wallet" color={quietTextColor} />
      <Button title="submit" disabled={!isValid} onPress={submit} />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 20, paddingHorizontal: 20 } });
