import { StyleSheet, View } from 'react-native';
import { PasswordPill } from '#/components/composite';
import { lowerCaseRGX, oneNumberRGX, upperCaseRGX } from '#/core/base/patterns';

const rules = [
  { title: 'one_upper', test: (password: string) => upperCaseRGX.test(password) },
  { title: 'one_lower', test: (password: string) => lowerCaseRGX.test(password) },
  { title: 'one_number', test: (password: string) => oneNumberRGX.test(password) },
  { title: 'at_least_n_characters', test: (password: string) => password.length >= 8 },
];

/** Shows what a new password still lacks. */
export const PasswordRules = ({ password }: { password: string }) => (
  <View style={styles.rules}>
    {rules.map(({ title, test }) => (
      <PasswordPill key={title} title={title} intlType="validation" rgx={test(password)} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  rules: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 12 },
});
