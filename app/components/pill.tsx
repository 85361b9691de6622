import type { ReactNode } from 'react';
import { Pressable, StyleSheet, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { PressReach } from './press-reach';

interface PillProps extends Omit<PressableProps, 'children' | 'style'> {
  children?: ReactNode;
  pillStyle?: StyleProp<ViewStyle>;
}

/** A button with a frame around whatever it holds. */
export function Pill({ children, pillStyle, ...rest }: PillProps) {
  return (
    <Pressable role="button" {...rest} style={[styles.pill, pillStyle]}>
      {children}
      <PressReach by={12} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    ...Mixins.columnCenter,
    margin: 10,
    paddingVertical: 2,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: Colors.primaryColor,
  },
});
