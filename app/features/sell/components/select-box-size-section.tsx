import { Pressable, StyleSheet, View } from 'react-native';
import Feather from '@expo/vector-icons/Feather';
import { T, VarkooDivider } from '#/components/basic';
import { InfoButton } from '#/components/info-button';
import type { BoxSize } from '#/core/records';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { BoxSizeTexts } from './box-size-texts';

interface SelectBoxSizeSectionProps {
  boxSize: BoxSize | null | undefined;
  /** Opens and closes the sheet of box sizes. */
  toggleModal: () => void;
}

/** Shows the chosen box size, and offers the others. */
export function SelectBoxSizeSection({ boxSize, toggleModal }: SelectBoxSizeSectionProps) {
  const t = useTranslation('sell');
  return (
    <View>
      <View style={styles.row}>
        {/* Lies under the row, so that the information button is no part of it. */}
        <Pressable
          role="button"
          aria-label={t('select_box_size')}
          style={({ pressed }) => [StyleSheet.absoluteFill, pressed && styles.pressed]}
          onPress={toggleModal}
        />
        <View pointerEvents="none" style={styles.name}>
          <T title="select_box_size" intlType="sell" textStyle={[Typography.style.header3(), styles.title]} />
        </View>
        <InfoButton info="boxSizes" />
        <View pointerEvents="none">
          <Feather aria-hidden name="chevron-down" size={25} color={Colors.textColor} />
        </View>
      </View>
      {boxSize && <BoxSizeTexts boxSize={boxSize} style={styles.chosen} />}
      <VarkooDivider noMargin />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...Mixins.rowBetween, gap: 20, minHeight: 60, paddingHorizontal: 20 },
  pressed: { backgroundColor: Colors.lightGrey },
  name: { flex: 1 },
  title: { textTransform: 'capitalize' },
  chosen: { paddingBottom: 16, paddingHorizontal: 20 },
});
