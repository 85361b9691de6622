import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Colors } from '#/theme/colors';

/** A row of the search screen's sections, over a thin line where others follow. */
export const SectionRow = ({
  isLast,
  onPress,
  children,
}: {
  isLast: boolean;
  onPress: () => void;
  children: ReactNode;
}) => (
  <Pressable role="button" style={[styles.row, !isLast && styles.ruled]} onPress={onPress}>
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  row: { minHeight: 48, justifyContent: 'center', paddingVertical: 10 },
  ruled: { borderBottomWidth: 1, borderColor: Colors.borderListColor },
});
