import { Pressable, StyleSheet } from 'react-native';
import { T } from '#/components/basic';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';

interface SectionButtonProps {
  /** A key of the namespace "product". */
  title: string;
  /** What screen readers say, where the title alone doesn't tell enough. */
  label?: string;
  disabled?: boolean;
  onPress?: () => void;
}

/** A small button within a section. */
export const SectionButton = ({ title, label, disabled, onPress }: SectionButtonProps) => (
  <Pressable
    role="button"
    aria-label={label}
    disabled={disabled}
    style={({ pressed }) => [styles.link, (pressed || disabled) && styles.pressed]}
    onPress={onPress}
  >
    <T
      title={title}
      intlType="product"
      color={Colors.primaryColor}
      textStyle={Typography.style.subTextBold()}
    />
  </Pressable>
);

const styles = StyleSheet.create({
  link: { alignItems: 'flex-end', justifyContent: 'center', minWidth: 44, minHeight: 44 },
  pressed: { opacity: 0.6 },
});
