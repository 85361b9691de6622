import { Pressable, type PressableProps } from 'react-native';
import { T } from '#/components/basic';
import { PressReach } from '#/components/press-reach';
import { Colors } from '#/theme/colors';

interface TextLinkProps extends Omit<PressableProps, 'children'> {
  /** A key of the dictionary. */
  title: string;
  size?: number;
}

/** A text that leads somewhere else. */
export function TextLink({ title, size, ...rest }: TextLinkProps) {
  return (
    <Pressable role="link" {...rest}>
      <T title={title} size={size} color={Colors.linkColor} textStyle={{ textTransform: 'capitalize' }} />
      <PressReach by={14} aside={4} />
    </Pressable>
  );
}
