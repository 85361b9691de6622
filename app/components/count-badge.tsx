import {
  StyleSheet,
  Text,
  View,
  type ColorValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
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
}

/** The number of unread things, over the corner of their icon. */
export function CountBadge({ count, size, color, style, textStyle }: CountBadgeProps) {
  if (!count) return null;
  return (
    <View style={[styles.badge, { minWidth: size, height: size, backgroundColor: color }, style]}>
      <Text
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
