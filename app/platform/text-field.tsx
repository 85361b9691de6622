import { TextInput } from 'react-native';
import { largestLetters } from './letter-size';
import type { TextFieldProps } from './text-field-props';

/** React Native takes `numberOfLines` as the most lines that show. `Input` has made a least height of it. */
export function TextField({ errorId, numberOfLines, ...props }: TextFieldProps) {
  return <TextInput maxFontSizeMultiplier={largestLetters} {...props} />;
}
