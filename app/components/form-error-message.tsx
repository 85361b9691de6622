import type { StyleProp, TextStyle } from 'react-native';
import { Colors } from '#/theme/colors';
import { ToldText, type ToldTextProps } from './told-text';

interface FormErrorMessageProps extends ToldTextProps {
  /** A key of the "validation" dictionary, or the server's own text. */
  errorMessage?: string | null;
  errorStyle?: StyleProp<TextStyle>;
}

/** The line that tells why a form was refused. */
export function FormErrorMessage({ errorMessage, errorStyle, ...rest }: FormErrorMessageProps) {
  return (
    <ToldText
      role="alert"
      title={errorMessage}
      intlType="validation"
      size={12}
      color={Colors.dangerRed}
      textStyle={[{ width: '100%', textAlign: 'center' }, errorStyle]}
      {...rest}
    />
  );
}
