import { Pressable, StyleSheet } from 'react-native';
import { T } from '#/components/basic';
import type { LookupOptions } from '#/i18n/translate';
import { Colors } from '#/theme/colors';
import { moderateScale } from '#/theme/scale';

interface ReportProductOptionButtonProps {
  /** A key of the dictionary. */
  title: string;
  intlType?: LookupOptions['ns'];
  selected: boolean;
  onPress: () => void;
}

/** One reason of a list to choose from. */
export const ReportProductOptionButton = ({
  title,
  intlType,
  selected,
  onPress,
}: ReportProductOptionButtonProps) => (
  <Pressable
    role="radio"
    aria-checked={selected}
    style={[styles.box, selected && styles.chosen]}
    onPress={onPress}
  >
    <T
      title={title}
      intlType={intlType}
      color={selected ? Colors.white : Colors.textColor}
      textStyle={styles.title}
    />
  </Pressable>
);

const styles = StyleSheet.create({
  box: {
    marginTop: moderateScale(20),
    padding: moderateScale(20),
    borderWidth: 1,
    borderColor: Colors.textColor,
    borderRadius: 10,
  },
  chosen: { borderColor: Colors.primaryColor, backgroundColor: Colors.primaryColor },
  title: { textAlign: 'center' },
});
