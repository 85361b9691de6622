import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { numberRegExp } from '#/core/base/patterns';
import { useField } from '#/core/validation/use-form';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { UInput, type InputProps } from './input';
import { useTypedText } from './use-typed-text';

interface FormInputProps extends InputProps {
  fieldName: string;
  /** Shown in front of the login field while a number stands in it. */
  countryCodeIcon?: ReactNode;
}

/**
 * The keyboard of each field, and what the device may fill in. A form in which a password is created passes
 * "new-password" itself.
 */
const fieldKinds: Record<string, Pick<InputProps, 'autoComplete' | 'autoCorrect' | 'keyboardType'>> = {
  loginField: { autoComplete: 'username', autoCorrect: false },
  password: { autoComplete: 'current-password' },
  currentPassword: { autoComplete: 'current-password' },
  passwordConfirmation: { autoComplete: 'new-password' },
  mobileNumber: { autoComplete: 'tel', keyboardType: 'phone-pad' },
  email: { autoComplete: 'email', autoCorrect: false, keyboardType: 'email-address' },
  name: { autoComplete: 'name' },
  firstName: { autoComplete: 'given-name' },
  lastName: { autoComplete: 'family-name' },
};

/** A text field of the enclosing form. */
export function FormInput({ fieldName, countryCodeIcon, maxLength, ...rest }: FormInputProps) {
  const { value, onChange, onBlur, touched, error } = useField<string | undefined>(fieldName);
  const text = useTypedText(fieldName, { value: value ?? '', onChangeText: onChange, maxLength });
  const isPassword = /password/i.test(fieldName);
  const [hidden, setHidden] = useState(isPassword);
  const isLoginNumber = fieldName === 'loginField' && numberRegExp.test(text.value);
  return (
    <UInput
      {...fieldKinds[fieldName]}
      {...text}
      onBlur={onBlur}
      touched={touched}
      errorMessage={error}
      secureTextEntry={hidden}
      leftIcon={isLoginNumber && countryCodeIcon}
      isPhoneNumber={isLoginNumber || fieldName === 'mobileNumber'}
      rightIcon={isPassword && <Eye hidden={hidden} onPress={() => setHidden(!hidden)} />}
      {...rest}
    />
  );
}

function Eye({ hidden, onPress }: { hidden: boolean; onPress: () => void }) {
  const t = useTranslation();
  return (
    <Pressable
      role="switch"
      aria-label={t('view')}
      aria-checked={!hidden}
      style={styles.eye}
      onPress={onPress}
    >
      <Ionicons name={hidden ? 'eye-off' : 'eye'} size={24} color={Colors.iconGrey} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  eye: { width: 44, height: 44, alignItems: 'flex-end', justifyContent: 'center' },
});
