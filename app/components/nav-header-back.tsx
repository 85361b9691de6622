import { Pressable, StyleSheet } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useLanguage, useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { headerMargin } from './header-margin';
import { PressReach } from './press-reach';

/** The chevron at the start of a header. */
export function NavHeaderBack({ onPress }: { onPress: () => void }) {
  const t = useTranslation();
  const isArabic = useLanguage() === 'ar';
  return (
    <Pressable role="button" aria-label={t('back')} style={styles.button} onPress={onPress}>
      <Ionicons
        name={isArabic ? 'chevron-forward' : 'chevron-back'}
        size={36}
        color={Colors.textColor}
        style={styles.chevron}
      />
      <PressReach by={8} aside={8 + blank} />
    </Pressable>
  );
}

/**
 * The icon has a blank edge beside its chevron, which lies in the header's margin on phones. Android takes no press there,
 * so the button reaches further over the title.
 */
const blank = Math.min(10, headerMargin);

const styles = StyleSheet.create({
  // Above the title, which would otherwise cover the edge of the area that takes the press.
  button: { zIndex: 1, height: 44, justifyContent: 'center' },
  chevron: { marginStart: -blank },
});
