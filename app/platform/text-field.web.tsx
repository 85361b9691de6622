import { TextInput, type FocusEvent } from 'react-native';
import { directionProps } from './direction';
import type { TextFieldProps } from './text-field-props';

/**
 * Adds what phones do by themselves: editing ends when the field loses the focus, and the placeholder is aligned like
 * the layout.
 */
export function TextField({ errorId, onBlur, onEndEditing, style, ...props }: TextFieldProps) {
  const leave = (event: FocusEvent) => {
    onBlur?.(event);
    onEndEditing?.(event as unknown as Parameters<typeof onEndEditing>[0]);
  };
  const attributes = {
    dir: props.value ? 'auto' : directionProps.dir,
    'aria-invalid': errorId !== undefined,
    'aria-describedby': errorId,
  };
  return (
    <>
      <style href="placeholder" precedence="low">
        {'input::placeholder { padding-bottom: 0.2em; margin-bottom: -0.2em }'}
      </style>
      <TextInput
        {...props}
        {...attributes}
        style={[style, !props.multiline && tallLine, noOutline]}
        onBlur={leave}
      />
    </>
  );
}

// A field of one line cuts off what hangs below it: the dots of an Arabic letter.
const tallLine = { lineHeight: '1.5' } as object;
// The kit shows the focus by the field's underline.
const noOutline = { outlineStyle: 'none' } as object;
