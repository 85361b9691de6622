import { Pressable, StyleSheet } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

interface RoundCheckBoxProps {
  /** Names it for screen readers; a text, not a key. */
  label: string;
  checked: boolean;
  onPress: () => void;
}

/** Stands at the end of its row. */
export const RoundCheckBox = ({ label, checked, onPress }: RoundCheckBoxProps) => (
  <Pressable role="checkbox" aria-label={label} aria-checked={checked} style={styles.area} onPress={onPress}>
    <Ionicons
      name={checked ? 'checkmark-circle' : 'ellipse-outline'}
      size={28}
      color={checked ? Colors.primaryColor : Colors.iconGrey}
    />
  </Pressable>
);

// The area reaches to the edge of the row, the circle stands at its end.
const styles = StyleSheet.create({ area: { ...Mixins.rowCenter, width: 44, height: 44, marginEnd: -8 } });
