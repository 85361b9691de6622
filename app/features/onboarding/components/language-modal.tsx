import { Pressable, StyleSheet, View } from 'react-native';
import { Modal, T } from '#/components/basic';
import { useLanguageTools } from '#/device/hooks';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import type { SheetProps } from './country-selector-modal';

const choices = [
  { title: 'arabic', code: 'ar' },
  { title: 'english', code: 'en' },
] as const;

/** A short question for the language. The restart that follows takes it away. */
export function LanguageModal({ visible, visibleFun }: SheetProps) {
  const t = useTranslation();
  const { handleLanguageChange } = useLanguageTools();
  return (
    <Modal isVisible={visible} closing={visibleFun} aria-label={t('choose_language')}>
      <View style={styles.box}>
        <T role="heading" title="choose_language" textStyle={Typography.style.header2()} />
        <View style={styles.choices}>
          {choices.map(({ title, code }) => (
            <Pressable
              key={code}
              role="button"
              style={styles.choice}
              onPress={() => handleLanguageChange(code)}
            >
              <T title={title} size={16} color={Colors.primaryColor} textStyle={styles.text} />
            </Pressable>
          ))}
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 16, padding: 24, borderRadius: 10, backgroundColor: Colors.background },
  choices: { flexDirection: 'row' },
  choice: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  text: { textTransform: 'capitalize' },
});
