import { Pressable, StyleSheet, type PressableProps } from 'react-native';
import { T } from '#/components/basic';
import { Colors } from '#/theme/colors';

interface BadgeLinkProps extends Omit<PressableProps, 'children' | 'style'> {
  /** A key of "badges". */
  title: string;
}

/** A way on from the text of a badge. */
export const BadgeLink = ({ title, ...rest }: BadgeLinkProps) => (
  <Pressable role="link" {...rest} style={styles.link}>
    <T title={title} intlType="badges" size={16} color={Colors.linkColor} />
  </Pressable>
);

const styles = StyleSheet.create({
  // Tall enough for a fingertip. The margin takes the added height back, so that the links stand close.
  link: { minHeight: 44, justifyContent: 'center', marginVertical: -8 },
});
