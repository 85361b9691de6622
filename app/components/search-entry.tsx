import { Pressable, StyleSheet } from 'react-native';
import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import { useLanguage, useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { T } from './text';

/** The search bar as a button. A real field that nobody can type in would only hold up the screen that it is on. */
export function SearchEntry({ onPress }: { onPress: () => void }) {
  const t = useTranslation();
  const isArabic = useLanguage() === 'ar';
  return (
    <Pressable role="button" aria-label={t('search')} style={styles.bar} onPress={onPress}>
      <SimpleLineIcons
        name="magnifier"
        size={20}
        color={Colors.textColor}
        style={[styles.icon, isArabic && styles.turned]}
      />
      <T title="tell_us_what" numberOfLines={1} textStyle={[Typography.style.subTextU(), styles.text]} />
      <SimpleLineIcons name="microphone" size={23} color={Colors.textColor} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: {
    ...Mixins.rowStart,
    gap: 8,
    height: 46,
    borderBottomWidth: 1,
    borderColor: Colors.darkBlue,
    backgroundColor: Colors.background,
  },
  // The text keeps its place when the icon's font arrives.
  icon: { width: 20 },
  text: { flex: 1 },
  turned: { transform: [{ rotate: '90deg' }] },
});
