import {
  StyleSheet,
  Text,
  View,
  type ColorValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { useTranslation } from '#/i18n/use-translation';
import { inOwnOrder } from '#/platform/direction';
import { largestTightLetters } from '#/platform/letter-size';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

interface CountBadgeProps {
  /** The badge shows nothing for 0, and nothing while there is no count. */
  count?: number;
  size: number;
  color: ColorValue;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Says what is counted, where nothing else does. */
  'aria-label'?: string;
}

/** Names a button with such a badge. A name takes the place of all that a button shows, for screen readers. */
export function useUnreadName(name: string, count?: number) {
  const t = useTranslation();
  return count ? `${name}, ${t('unread_count', { value: count })}` : name;
}

/** The number of unread things, over the corner of their icon. */
export function CountBadge({ count, size, color, style, textStyle, ...rest }: CountBadgeProps) {
  if (!count) return null;
  return (
    <View style={[styles.badge, { minWidth: size, height: size, backgroundColor: color }, style]}>
      <Text
        {...rest}
        maxFontSizeMultiplier={largestTightLetters}
        style={[Typography.style.smallTextU(), styles.count, textStyle]}
      >
        {count > 99 ? inOwnOrder('99+') : count}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { ...Mixins.rowCenter, position: 'absolute', paddingHorizontal: 4, borderRadius: 100 },
  count: { color: Colors.background },
});
