import type { ReactElement } from 'react';
import {
  StyleSheet,
  Text,
  type ColorValue,
  type StyleProp,
  type TextProps,
  type TextStyle,
} from 'react-native';
import type { LookupOptions, TextValues } from '#/i18n/translate';
import { useTranslation } from '#/i18n/use-translation';
import { textStart } from '#/platform/direction';
import { largestLetters, letterScale, limitedLine } from '#/platform/letter-size';
import { Colors } from '#/theme/colors';
import { overhang } from '#/theme/faces';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';

export interface TProps extends Omit<TextProps, 'children'>, TextValues {
  /** A key of the dictionary; the text itself with `isPlain`, `isDate` or `isTime`. */
  title?: string | number | null;
  intlType?: LookupOptions['ns'];
  color?: ColorValue;
  /** In design units. A size in `textStyle` wins over it. */
  size?: number;
  /** Laid over the text's own style. `style` replaces that style altogether. */
  textStyle?: StyleProp<TextStyle>;
  /** For what users wrote: a product called "free" must not show the text of that key. */
  isPlain?: boolean;
  isDate?: boolean;
  isTime?: boolean;
  /** Shown instead of a looked-up text, for example an amount that counts up. */
  reactComponent?: ReactElement;
}

/**
 * Room below the last line of a text. Without it, phones and browsers cut off the dots below Arabic letters there. A
 * margin takes the room back, so that nothing moves. Where a text is cut after some lines, the room is smaller, or
 * browsers would show the upper edge of the next line in it.
 */
function roomBelow(style: TextStyle, lines = 1): TextStyle | undefined {
  const { fontSize = 14, padding = 0, paddingVertical = padding, paddingBottom = paddingVertical } = style;
  const { margin = 0, marginVertical = margin, marginBottom = marginVertical } = style;
  const room = fontSize * letterScale() * (lines > 1 ? overhang / 2 : overhang);
  if (typeof paddingBottom !== 'number' || typeof marginBottom !== 'number' || paddingBottom >= room) return;
  return { paddingBottom: room, marginBottom: marginBottom + paddingBottom - room };
}

/** Every text of the app. */
export function T({
  title,
  intlType,
  value,
  value2,
  value3,
  color = Colors.textColor,
  size = 14,
  textStyle,
  isPlain,
  isDate,
  isTime,
  reactComponent,
  ...rest
}: TProps) {
  const t = useTranslation(intlType);
  const own = { color, ...Typography.style.standardU(), fontSize: moderateScale(size) };
  const look =
    StyleSheet.flatten<StyleProp<TextStyle>>('style' in rest ? rest.style : [own, textStyle]) ?? {};
  return (
    <Text
      maxFontSizeMultiplier={largestLetters}
      {...rest}
      style={[textStart, look, limitedLine(look.lineHeight), roomBelow(look, rest.numberOfLines)]}
    >
      {isPlain || isDate || isTime
        ? title
        : (reactComponent ?? t(title ?? undefined, { value, value2, value3 }))}
    </Text>
  );
}
