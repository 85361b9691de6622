import type { Ref } from 'react';
import type { TextInputInstance, TextInputProps } from 'react-native';

export interface TextFieldProps extends TextInputProps {
  ref?: Ref<TextInputInstance>;
  /** The `id` of the line that says what is wrong with the text, while there is one. */
  errorId?: string;
}
