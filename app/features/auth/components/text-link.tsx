import { Pressable, type PressableProps } from 'react-native';
import { T } from '#/components/basic';
import { Colors } from '#/theme/colors';

interface TextLinkProps extends Omit<PressableProps, 'children'> {
  /** A key of the dictionary. */
  title: string;
  size?: number;
}

/** A text that leads somewhere else. */
export function TextLink({ title, size, ...rest }: TextLinkProps) {
  return (
    <Pressable role="link" hitSlop={14} {...rest}>
      <T title={title} size={size} color={Colors.linkColor} textStyle={{ textTransform: 'capitalize' }} />
    </Pressable>
  );
}
