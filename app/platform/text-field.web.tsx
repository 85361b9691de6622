import { TextInput, type FocusEvent } from 'react-native';
import { directionProps } from './direction';
import type { TextFieldProps } from './text-field-props';

/** Adds what phones do by themselves: editing ends with the focus, and a placeholder reads as the layout does. */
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
  return <TextInput {...props} {...attributes} style={[style, noOutline]} onBlur={leave} />;
}

// The kit shows the focus by the field's underline.
const noOutline = { outlineStyle: 'none' } as object;
