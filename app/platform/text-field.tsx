import { TextInput } from 'react-native';
import { largestLetters } from './letter-size';
import type { TextFieldProps } from './text-field-props';
import { noteTyping } from './use-told';

/** React Native takes `numberOfLines` as the most lines that show. `Input` has made a least height of it. */
export function TextField({ errorId, numberOfLines, onChange, ...props }: TextFieldProps) {
  return (
    <TextInput
      maxFontSizeMultiplier={largestLetters}
      onChange={(event) => {
        noteTyping();
        onChange?.(event);
      }}
      {...props}
    />
  );
}
