import { StyleSheet } from 'react-native';
import { FormInput } from '#/components/composite';
import { useField } from '#/core/validation/use-form';
import { quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';

/** What stands above a line that is filled. */
export const addressLabel = () => [Typography.weights.normalU(), styles.label];

type AddressInputProps = Omit<Parameters<typeof FormInput>[0], 'label' | 'intlType'>;

/** A line of an address. It goes on saying what it holds once it is filled: a lone "12" could be anything. */
export function AddressInput({ fieldName, placeholder = fieldName, ...rest }: AddressInputProps) {
  const { value } = useField<string | null | undefined>(fieldName);
  return (
    <FormInput
      fieldName={fieldName}
      placeholder={placeholder}
      label={value ? placeholder : undefined}
      labelStyle={addressLabel()}
      intlType="address"
      {...rest}
    />
  );
}

const styles = StyleSheet.create({
  // Lies over the end of the line that the field above keeps for its message, so that nothing moves.
  label: { position: 'absolute', top: -7, start: 0, fontSize: 12, color: quietTextColor },
});
