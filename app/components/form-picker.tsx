import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useField } from '#/core/validation/use-form';
import { Typography } from '#/theme/typography';
import { UDropDownPicker, type DropDownPickerProps } from './drop-down-picker';
import { FormErrorMessage } from './form-error-message';
import { T } from './text';

interface FormPickerProps<Value> extends DropDownPickerProps<Value> {
  fieldName: string;
  /** Shows the placeholder above the field as well. */
  showInputLabel?: boolean;
  errorMessage?: string | null;
  formPickerStyle?: StyleProp<ViewStyle>;
}

/** A dropdown whose choice is a field of the enclosing form. */
export function FormPicker<Value>({
  fieldName,
  showInputLabel = false,
  errorMessage,
  formPickerStyle,
  ...picker
}: FormPickerProps<Value>) {
  const { value, onChange, onBlur } = useField<Value | null>(fieldName);
  return (
    <View style={formPickerStyle}>
      {showInputLabel && (
        <T title={picker.placeholder} textStyle={[Typography.style.standardU(), { fontWeight: '500' }]} />
      )}
      <UDropDownPicker value={value} setValue={onChange} onClose={onBlur} {...picker} />
      {errorMessage ? <FormErrorMessage errorMessage={errorMessage} /> : null}
    </View>
  );
}
