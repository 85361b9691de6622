import { StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { T } from '#/components/basic';
import type { LookupOptions } from '#/i18n/translate';
import { Colors } from '#/theme/colors';

interface PasswordPillProps {
  /** A key of the dictionary. */
  title: string;
  intlType?: LookupOptions['ns'];
  /** The rule is met. */
  rgx: boolean;
}

/** A rule of a new password, which lights up once it is met. */
export function PasswordPill({ title, intlType, rgx }: PasswordPillProps) {
  return (
    <View
      accessible
      tabIndex={-1}
      role="checkbox"
      aria-checked={rgx}
      aria-readonly
      style={[styles.pill, rgx && styles.met]}
    >
      {rgx && <Ionicons aria-hidden name="checkmark" size={14} color={Colors.white} />}
      <T title={title} intlType={intlType} size={12} color={rgx ? Colors.white : Colors.textColor} />
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 20,
    backgroundColor: Colors.lightGrey,
  },
  met: { backgroundColor: Colors.primaryColor },
});
