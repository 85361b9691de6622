import { Pressable, StyleSheet, View } from 'react-native';
import { Input, T } from '#/components/basic';
import { RoundCheckBox } from '#/features/sell/components/round-check-box';
import { useTranslation } from '#/i18n/use-translation';
import { quietTextColor } from '#/theme/colors';

interface CloseAccountConsentSectionProps {
  isConsentChecked: boolean;
  toggleConsent: () => void;
  password: string;
  setPassword: (password: string) => void;
}

const consent = 'yes_i_want_to_permanently_close';

/**
 * The user's consent, which the current password confirms. Whoever signed up with Google, Facebook or Apple may have none,
 * which only the marketplace knows: the field says who may leave it empty.
 */
export function CloseAccountConsentSection({
  isConsentChecked,
  toggleConsent,
  password,
  setPassword,
}: CloseAccountConsentSectionProps) {
  const t = useTranslation('myaccount');
  return (
    <View style={styles.section}>
      <View style={styles.row}>
        <RoundCheckBox label={t(consent)} checked={isConsentChecked} onPress={toggleConsent} />
        <Pressable accessible={false} tabIndex={-1} style={styles.text} onPress={toggleConsent}>
          <T title={consent} intlType="myaccount" />
        </Pressable>
      </View>
      {isConsentChecked && (
        <>
          <Input
            secureTextEntry
            autoComplete="current-password"
            placeholder="enter_your_current_password"
            intlType="myaccount"
            value={password}
            onChangeText={setPassword}
          />
          <T title="leave_empty_without_password" intlType="myaccount" color={quietTextColor} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10, paddingHorizontal: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, marginStart: -8 },
  text: { flex: 1, justifyContent: 'center', minHeight: 44 },
});
