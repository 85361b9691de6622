import { useField } from '#/core/validation/use-form';
import { useLanguage } from '#/i18n/use-translation';
import { quietTextColor } from '#/theme/colors';
import { inReadingOrder } from './amount';
import { UInput, type InputProps } from './input';
import { T } from './text';

interface FormTextAreaProps extends InputProps {
  fieldName: string;
}

/** A field of the enclosing form for longer texts. With a limit it counts the characters. */
export function FormTextArea({ fieldName, maxLength, ...rest }: FormTextAreaProps) {
  const { value, onChange, onBlur, touched, error } = useField<string | undefined>(fieldName);
  const isArabic = useLanguage() === 'ar';
  const { length } = value ?? '';
  const count = isArabic ? `${maxLength} / ${length}` : `${length} / ${maxLength}`;
  return (
    <UInput
      value={value ?? ''}
      onChangeText={onChange}
      onBlur={onBlur}
      touched={touched}
      errorMessage={error}
      maxLength={maxLength}
      note={maxLength && <T title={inReadingOrder(count)} isPlain size={12} color={quietTextColor} />}
      inputStyle={{ textAlignVertical: 'top' }}
      {...rest}
    />
  );
}
