import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

interface ChoiceRowProps {
  /** One of several, or a choice of its own. */
  role: 'radio' | 'checkbox';
  isChosen: boolean;
  disabled?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** A row that begins with a box, ticked or empty. */
export const ChoiceRow = ({ role, isChosen, disabled, onPress, children }: ChoiceRowProps) => (
  <Pressable
    role={role}
    aria-checked={isChosen}
    disabled={disabled}
    style={({ pressed }) => [styles.row, (pressed || disabled) && styles.pressed]}
    onPress={onPress}
  >
    <Ionicons
      aria-hidden
      name={isChosen ? 'checkbox' : 'square-outline'}
      size={24}
      color={isChosen ? Colors.primaryColor : Colors.visibleColor}
    />
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  row: { ...Mixins.rowStart, gap: 12, minHeight: 48, paddingVertical: 8 },
  pressed: { opacity: 0.6 },
});
