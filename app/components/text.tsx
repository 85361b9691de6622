import type { ReactElement } from 'react';
import { Text, type ColorValue, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import type { LookupOptions, TextValues } from '#/i18n/translate';
import { useTranslation } from '#/i18n/use-translation';
import { textStart } from '#/platform/direction';
import { Colors } from '#/theme/colors';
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
  /** Stands inside the text in place of a looked-up one: an amount that counts up. */
  reactComponent?: ReactElement;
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
  return (
    <Text {...rest} style={[textStart, 'style' in rest ? rest.style : [own, textStyle]]}>
      {isPlain || isDate || isTime
        ? title
        : (reactComponent ?? t(title ?? undefined, { value, value2, value3 }))}
    </Text>
  );
}
