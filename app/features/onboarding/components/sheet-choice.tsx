import { Pressable, StyleSheet } from 'react-native';
import Feather from '@expo/vector-icons/Feather';
import { Image, T } from '#/components/basic';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';

interface SheetChoiceProps {
  /** Shown as it is written. */
  label: string;
  picture?: number;
  selected: boolean;
  onPress: () => void;
}

/** One entry of a sheet from which the user picks one. */
export function SheetChoice({ label, picture, selected, onPress }: SheetChoiceProps) {
  return (
    <Pressable role="radio" aria-checked={selected} style={styles.row} onPress={onPress}>
      {picture && <Image source={picture} style={styles.picture} />}
      <T title={label} isPlain textStyle={[Typography.style.standardU(), styles.label]} />
      <Feather
        aria-hidden
        name="check-circle"
        size={20}
        color={selected ? Colors.primaryColor : Colors.disabledGrey}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 54,
    borderBottomWidth: 1,
    borderColor: Colors.borderListColor,
  },
  picture: { width: 30, height: 20, borderRadius: 3 },
  label: { flex: 1 },
});
