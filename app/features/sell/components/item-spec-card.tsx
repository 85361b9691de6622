import { Pressable, StyleSheet, View } from 'react-native';
import Feather from '@expo/vector-icons/Feather';
import { T } from '#/components/basic';
import { localText } from '#/core/local-name';
import type { BrandRecord, Localised } from '#/core/records';
import { useLanguage } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

interface ItemSpecCardProps {
  /** A key of the namespace "sell", or the name of an attribute. */
  title?: string;
  selectedBrand?: BrandRecord | null;
  /** The chosen value of the attribute. A stored item can hold it as a plain text. */
  selectedValue?: Localised | string | null;
  onPress: () => void;
}

/** A question about the item and the answer chosen for it. A press offers the answers. */
export function ItemSpecCard({ title, selectedBrand, selectedValue, onPress }: ItemSpecCardProps) {
  const language = useLanguage();
  const value =
    typeof selectedValue === 'string' ? selectedValue : localText(selectedValue ?? undefined, language);
  const answer = selectedBrand?.name ?? value;
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      onPress={onPress}
    >
      <View style={styles.heading}>
        <T title={title} intlType="sell" textStyle={[Typography.style.header3(), styles.title]} />
        <Feather aria-hidden name="chevron-down" size={25} color={Colors.textColor} />
      </View>
      {answer ? (
        <View style={styles.band}>
          <T title={answer} isPlain textStyle={Typography.style.standardU()} />
        </View>
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { borderBottomWidth: 1, borderColor: Colors.borderListColor },
  pressed: { opacity: 0.6 },
  heading: { ...Mixins.rowBetween, gap: 12, minHeight: 60, paddingVertical: 12, paddingHorizontal: 20 },
  title: { flexShrink: 1, textTransform: 'capitalize' },
  band: { paddingVertical: 12, paddingHorizontal: 20, backgroundColor: Colors.lightGrey },
});
