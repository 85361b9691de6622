import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  Pressable,
  StyleSheet,
  type PressableProps,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import type { LookupOptions } from '#/i18n/translate';
import { useLanguage, useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { arabicLift } from '#/theme/faces';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';
import { T } from './text';

export interface ButtonProps extends Omit<PressableProps, 'children' | 'style'> {
  /** A key of the dictionary. */
  title?: string;
  intlType?: LookupOptions['ns'];
  outline?: boolean;
  /** Shows a spinner in place of the title, and takes no press. */
  loading?: boolean;
  icon?: ReactNode;
  /** Draws the icon behind the title. */
  iconRight?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

export function UButton({
  title,
  intlType,
  outline = false,
  loading = false,
  disabled,
  icon,
  iconRight = false,
  buttonStyle,
  titleStyle,
  ...rest
}: ButtonProps) {
  const text = useTranslation(intlType)(title);
  const lift = useLanguage() === 'ar' ? arabicLift : 0;
  // A form disables its button while it sends. The spinner says so already, so the button keeps its colour.
  const looksDisabled = disabled && !loading;
  return (
    <Pressable
      role="button"
      aria-label={text}
      aria-busy={loading}
      {...rest}
      disabled={disabled || loading}
      style={({ pressed }) => [
        styles.body,
        outline && styles.outline,
        buttonStyle,
        looksDisabled && (outline ? styles.disabledOutline : styles.disabled),
        pressed && styles.pressed,
      ]}
    >
      {loading ? (
        <ActivityIndicator aria-hidden color={outline ? Colors.primaryColor : Colors.white} />
      ) : (
        <>
          {!iconRight && icon}
          <T
            title={text}
            isPlain
            style={[
              Typography.style.standardU(),
              styles.title,
              { top: -lift },
              outline && styles.outlineTitle,
              titleStyle,
              looksDisabled && styles.disabledTitle,
            ]}
          />
          {iconRight && icon}
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: moderateScale(50),
    paddingHorizontal: 8,
    borderRadius: 5,
    backgroundColor: Colors.primaryColor,
  },
  outline: { backgroundColor: 'transparent', borderWidth: 1, borderColor: Colors.primaryColor },
  pressed: { opacity: 0.7 },
  disabled: { backgroundColor: Colors.borderListColor },
  disabledOutline: { borderColor: Colors.disabledGrey },
  title: { flexShrink: 1, color: Colors.white, textAlign: 'center', textTransform: 'capitalize' },
  outlineTitle: { color: Colors.primaryColor },
  disabledTitle: { color: Colors.iconGrey },
});
