import { Pressable, StyleSheet, type ColorValue, type PressableProps } from 'react-native';
import { T } from '#/components/basic';
import { Mixins } from '#/theme/mixins';
import { badgeIconRenderer } from './badge-icon';

interface BadgeProps extends Omit<PressableProps, 'children' | 'style'> {
  /** The kind of badge. */
  type: string;
  color?: ColorValue;
  /** Shown under "member_since". */
  date?: string;
}

/** A badge of a profile: its drawing over its name. */
export const Badge = ({ type, color, date, ...rest }: BadgeProps) => (
  <Pressable role={rest.disabled ? undefined : 'button'} {...rest} style={styles.badge}>
    {badgeIconRenderer(type, color)}
    <T title={type} intlType="badges" value="" size={12} textStyle={styles.name} />
    {type === 'member_since' && date ? <T isPlain title={date} size={12} textStyle={styles.date} /> : null}
  </Pressable>
);

const styles = StyleSheet.create({
  // Five of them fit beside each other on a phone.
  badge: {
    ...Mixins.columnCenter,
    justifyContent: 'flex-start',
    gap: 8,
    minWidth: 74,
    paddingVertical: 8,
    paddingHorizontal: 4,
  },
  name: { textAlign: 'center' },
  date: { marginTop: -6 },
});
