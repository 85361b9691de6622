import { TextInput } from 'react-native';
import type { TextFieldProps } from './text-field-props';

export function TextField({ errorId, ...props }: TextFieldProps) {
  return <TextInput {...props} />;
}
