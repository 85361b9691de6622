import type { ReactElement } from 'react';
import {
  Platform,
  StyleSheet,
  Text,
  type ColorValue,
  type StyleProp,
  type TextProps,
  type TextStyle,
} from 'react-native';
import type { LookupOptions, TextValues } from '#/i18n/translate';
import { useTranslation } from '#/i18n/use-translation';
import { inOwnOrder, textStart } from '#/platform/direction';
import { largestLetters, letterScale, limitedLine } from '#/platform/letter-size';
import { Colors } from '#/theme/colors';
import { marksOverhang, overhang } from '#/theme/faces';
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
 * Room for what reaches over the upper or lower edge of a text, where phones and browsers would cut it off. A margin takes
 * the room back, so that nothing moves.
 */
function roomAt(edge: 'Top' | 'Bottom', room: number, style: TextStyle): TextStyle | undefined {
  const { padding = 0, paddingVertical = padding, margin = 0, marginVertical = margin } = style;
  const space = style[`padding${edge}`] ?? paddingVertical;
  const distance = style[`margin${edge}`] ?? marginVertical;
  if (typeof space !== 'number' || typeof distance !== 'number' || space >= room) return;
  return { [`padding${edge}`]: room, [`margin${edge}`]: distance + space - room };
}

function roomAround(text: unknown, style: TextStyle, lines = 1) {
  const size = (style.fontSize ?? 14) * letterScale();
  // Only a text with marks gets room above. React Native leaves that room out of the text's baseline, so that prices of
  // different sizes would no longer stand on one line.
  const hasMarks = typeof text === 'string' && /\p{Mn}/u.test(text);
  // Where a text is cut after some lines, browsers would show the upper edge of the next line in more room.
  const below = lines > 1 ? overhang / 2 : hasMarks ? marksOverhang.below : overhang;
  return [
    roomAt('Bottom', size * below, style),
    hasMarks && roomAt('Top', size * marksOverhang.above, style),
  ];
}

/** An iPhone that capitalises a text makes all its other letters small: "PayPal" would read "Paypal". */
const capitalised = (text: string) =>
  text.replace(/(?<![\p{L}\p{M}\p{N}_]['’]?)\p{Ll}/gu, (letter) => letter.toUpperCase());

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
  const text =
    isPlain || isDate || isTime
      ? title
      : (reactComponent ?? t(title ?? undefined, { value, value2, value3 }));
  const needsCapitals =
    Platform.OS === 'ios' && look.textTransform === 'capitalize' && typeof text === 'string';
  return (
    <Text
      maxFontSizeMultiplier={largestLetters}
      {...rest}
      style={[
        textStart,
        look,
        limitedLine(look.lineHeight),
        roomAround(text, look, rest.numberOfLines),
        needsCapitals && { textTransform: 'none' },
      ]}
    >
      {needsCapitals ? capitalised(text) : typeof text === 'string' ? inOwnOrder(text) : text}
    </Text>
  );
}
