import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BottomSheet } from '#/components/composite';
import { languages } from '#/core/base/constants';
import preferenceStateSelector from '#/core/preference/preference-selectors';
import { useLanguageTools } from '#/device/hooks';
import { i18n } from '#/i18n/i18n';
import { SheetChoice } from './sheet-choice';
import type { SheetProps } from './country-selector-modal';

/** Lets the user change the language, after which the app starts anew. */
export function LanguageSelectorModal({ visible, visibleFun }: SheetProps) {
  const { userSelectedLanguage } = useSelector(preferenceStateSelector);
  const { handleLanguageChange } = useLanguageTools();
  return (
    <BottomSheet visible={visible} visibleFun={visibleFun} title="select_language">
      <View role="radiogroup" style={styles.list}>
        {languages.map(({ label, value }) => (
          <SheetChoice
            key={value}
            label={label}
            selected={value === userSelectedLanguage}
            onPress={() => {
              visibleFun();
              if (value !== i18n.language) handleLanguageChange(value);
            }}
          />
        ))}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ list: { marginTop: 12 } });
