import { Pressable, StyleSheet } from 'react-native';
import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import { useLanguage, useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { T } from './text';

/** Looks like the search bar and opens the search. A real text field would slow down the screen that shows it. */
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
  // With a fixed width, the text doesn't move when the font of the icon arrives.
  icon: { width: 20 },
  text: { flex: 1 },
  turned: { transform: [{ rotate: '90deg' }] },
});
