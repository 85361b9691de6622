import { useId, useState, type ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import type { LookupOptions } from '#/i18n/translate';
import { useLanguage, useTranslation } from '#/i18n/use-translation';
import { isRTL } from '#/platform/direction';
import { largestLetters } from '#/platform/letter-size';
import { TextField } from '#/platform/text-field';
import type { TextFieldProps } from '#/platform/text-field-props';
import { Colors, quietTextColor } from '#/theme/colors';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';
import { T } from './text';
import { ToldText } from './told-text';

export interface InputProps extends Omit<TextFieldProps, 'errorId'> {
  /** A key of the dictionary, as is the label. */
  placeholder?: string;
  label?: string;
  intlType?: LookupOptions['ns'];
  /** The value for {{value}} in the placeholder. */
  intlValue?: unknown;
  /**
   * A key of the "validation" dictionary, with the value for its {{value}}. The message shows once the field is
   * `touched`. A field with that flag always keeps a line free for it.
   */
  errorMessage?: string | { text: string; value?: unknown };
  touched?: boolean;
  /** Shown at the end of the error line. */
  note?: ReactNode;
  disabled?: boolean;
  leftIcon?: ReactNode;
  /** Says that the left icon shows the dial code of a phone number. */
  isPhoneNumber?: boolean;
  rightIcon?: ReactNode;
  inputStyle?: StyleProp<TextStyle>;
  labelStyle?: StyleProp<TextStyle>;
  errorStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** The style of the underlined row, which holds the text and both icons. */
  inputContainerStyle?: StyleProp<ViewStyle>;
  leftIconContainerStyle?: StyleProp<ViewStyle>;
  rightIconContainerStyle?: StyleProp<ViewStyle>;
}

/** Every text field of the app. */
export function UInput({
  placeholder,
  label,
  intlType,
  intlValue,
  errorMessage,
  touched,
  note,
  disabled = false,
  leftIcon,
  isPhoneNumber = false,
  rightIcon,
  inputStyle,
  labelStyle,
  errorStyle,
  containerStyle,
  inputContainerStyle,
  leftIconContainerStyle,
  rightIconContainerStyle,
  style,
  onFocus,
  onBlur,
  ...rest
}: InputProps) {
  const t = useTranslation(intlType);
  const textAlign = useLanguage() === 'ar' ? 'right' : 'left';
  const [focused, setFocused] = useState(false);
  const errorId = useId();
  const given = typeof errorMessage === 'string' ? { text: errorMessage } : errorMessage;
  const error = touched && given?.text ? given : undefined;
  const hint = t(placeholder, { value: intlValue });
  const textStyle: StyleProp<TextStyle> = [
    Typography.style.standardU(),
    styles.text,
    { textAlign },
    disabled && { color: quietTextColor },
  ];
  const linesHeight = rest.multiline && rest.numberOfLines ? rest.numberOfLines * moderateScale(21) : 0;
  return (
    <View style={containerStyle}>
      {label ? (
        <T
          title={label}
          intlType={intlType}
          textStyle={[Typography.style.subTextLight(), styles.label, labelStyle]}
        />
      ) : null}
      <View
        style={[
          styles.row,
          focused && styles.focused,
          error && { borderColor: Colors.dangerRed },
          inputContainerStyle,
        ]}
      >
        {leftIcon && isPhoneNumber && isRTL() ? (
          // In every language the dial code stands left of the number, which itself keeps to the right.
          <View style={styles.dialCode}>
            <View style={[styles.number, leftToRight]}>
              {leftIcon}
              <Text
                aria-hidden
                maxFontSizeMultiplier={largestLetters}
                style={[textStyle, inputStyle, styles.measure]}
              >
                {rest.value || hint}
              </Text>
            </View>
          </View>
        ) : leftIcon ? (
          <View style={[styles.icon, leftIconContainerStyle]}>{leftIcon}</View>
        ) : null}
        <TextField
          aria-label={label ? t(label) : hint}
          autoCapitalize="none"
          editable={!disabled}
          placeholderTextColor={quietTextColor}
          underlineColorAndroid="transparent"
          {...rest}
          placeholder={hint}
          errorId={error && errorId}
          style={[
            textStyle,
            rest.multiline && [styles.lines, { minHeight: linesHeight + 20 }],
            inputStyle,
            style,
          ]}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
        />
        {rightIcon ? <View style={[styles.icon, rightIconContainerStyle]}>{rightIcon}</View> : null}
      </View>
      {touched !== undefined || note ? (
        <View style={styles.below}>
          <View style={styles.error} role="alert">
            {error && (
              <ToldText
                id={errorId}
                title={error.text}
                value={error.value}
                intlType="validation"
                color={Colors.dangerRed}
                size={12}
                textStyle={errorStyle}
              />
            )}
          </View>
          {note}
        </View>
      ) : null}
    </View>
  );
}

/** A style of its own, since react-native-web refuses `direction` inside a style sheet. */
const leftToRight = { direction: 'ltr' } as const;

const styles = StyleSheet.create({
  label: { marginBottom: 2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 46,
    borderBottomWidth: 1,
    borderColor: Colors.darkBlue,
  },
  // The negative margin makes up for the wider line, so that nothing below moves.
  focused: { borderBottomWidth: 2, marginBottom: -1, borderColor: Colors.primaryColor },
  icon: { minHeight: 44, justifyContent: 'center' },
  dialCode: { position: 'absolute', start: 0, end: 0, flexDirection: 'row', pointerEvents: 'none' },
  number: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  measure: { flex: 0, minHeight: 0, opacity: 0 },
  text: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    paddingVertical: 8,
    color: Colors.textColor,
  },
  lines: { textAlignVertical: 'top' },
  below: { flexDirection: 'row', minHeight: moderateScale(20), marginTop: 4, marginBottom: 6, gap: 8 },
  error: { flex: 1 },
});
