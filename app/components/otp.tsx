import { useState, type Ref } from 'react';
import { StyleSheet, View, type TextInput, type TextInputInstance, type TextInputProps } from 'react-native';
import { CodeField, useClearByFocusCell } from 'react-native-confirmation-code-field';
import { asciiDigits } from '#/core/base/converters';
import { useTranslation } from '#/i18n/use-translation';
import { TextField } from '#/platform/text-field';
import { Colors } from '#/theme/colors';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';
import { T } from './text';

interface OTPProps extends Omit<TextInputProps, 'value' | 'onChangeText' | 'style'> {
  ref?: Ref<TextInputInstance>;
  pinCount?: number;
  /** Called with the code as soon as every cell is filled. */
  otpSubmit?: (code: string) => void;
  /** The code, for a screen that keeps it itself. */
  code?: string;
  onCodeChanged?: (code: string) => void;
}

/** The cells of a one-time code. */
export function OTP({ ref, pinCount = 6, otpSubmit, code, onCodeChanged, ...rest }: OTPProps) {
  const t = useTranslation();
  const [ownCode, setOwnCode] = useState('');
  const shown = code ?? ownCode;
  const change = (typed: string) => {
    const next = asciiDigits(typed).replace(/\D/g, '').slice(0, pinCount);
    if (next === shown) return;
    setOwnCode(next);
    onCodeChanged?.(next);
    if (next.length === pinCount) otpSubmit?.(next);
  };
  const [pressHandlers, measureCell] = useClearByFocusCell({ value: shown, setValue: change });
  return (
    <CodeField
      InputComponent={TextField}
      // The package's types still expect a `TextInput`, where React Native now gives a `TextInputInstance`.
      ref={ref as Ref<TextInput>}
      aria-label={t('code')}
      keyboardType="number-pad"
      autoComplete="one-time-code"
      {...rest}
      {...(pressHandlers as object)}
      value={shown}
      onChangeText={change}
      cellCount={pinCount}
      // No limit here: it would cut off the end of a pasted "123 456".
      maxLength={undefined}
      rootStyle={[styles.cells, leftToRight]}
      textInputStyle={styles.typed}
      renderCell={({ index, symbol, isFocused }) => (
        <View key={index} style={[styles.cell, isFocused && styles.edited]} onLayout={measureCell(index)}>
          <T title={symbol} isPlain textStyle={Typography.style.standardU()} />
        </View>
      )}
    />
  );
}

/** A code is read from left to right in every language. react-native-web refuses `direction` inside a style sheet. */
const leftToRight = { direction: 'ltr' } as const;

const styles = StyleSheet.create({
  cells: { width: '100%', minHeight: moderateScale(56), alignItems: 'center' },
  // The field itself lies over the cells and is invisible. The cells show its text.
  typed: { color: 'transparent' },
  cell: {
    width: moderateScale(35),
    height: moderateScale(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderColor: Colors.darkBlue,
  },
  edited: { borderBottomWidth: 2, borderColor: Colors.black },
});
