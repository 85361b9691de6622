import { Text } from 'react-native';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { FormProvider } from 'react-hook-form';
import { expect, it, vi } from 'vitest';
import { fixedSchemas, mobileNumberSchemas } from '#/core/validation/schemas';
import type { FormSchema } from '#/core/validation/text-rules';
import { useForm } from '#/core/validation/use-form';
import { i18n } from '#/i18n/i18n';
import { FormInput } from './form-input';

interface Props {
  fieldName: string;
  schema?: FormSchema;
  onSubmit?: (values: unknown) => void;
}
function Form({ fieldName, schema, onSubmit = () => {} }: Props) {
  const form = useForm({ schema, initialValues: { [fieldName]: '' } });
  return (
    <FormProvider {...form}>
      <FormInput
        fieldName={fieldName}
        placeholder="field"
        maxLength={8}
        countryCodeIcon={<Text>+965</Text>}
      />
      <button onClick={() => void form.handleSubmit(onSubmit)()}>submit</button>
    </FormProvider>
  );
}

const field = () => screen.getByLabelText<HTMLInputElement>('field');
const change = (value: string) => fireEvent.change(field(), { target: { value } });
/** Types as a person does, so that each character meets what the field shows by then. */
const type = (text: string) => [...text].forEach((character) => change(field().value + character));

it.each([
  ['typed with its dial code', () => type('+965 5512 3456')],
  ['typed with a long prefix in Arabic digits', () => type('٠٠٩٦٥٥٥١٢٣٤٥٦')],
  ['pasted', () => change('+965 5512-3456')],
  ['typed beyond its length', () => type('551234567')],
])('stores a mobile number clean that was %s', async (_, enter) => {
  const onSubmit = vi.fn();
  render(<Form fieldName="mobileNumber" onSubmit={onSubmit} />);
  enter();
  expect(field().value).toBe('55123456');
  fireEvent.click(screen.getByText('submit'));
  await waitFor(() => expect(onSubmit.mock.lastCall?.[0]).toEqual({ mobileNumber: '55123456' }));
});

it.each([
  ['ibanNumber', 'KW81 CBKU 0', 'KW81CBKU'],
  ['ibanNumber', '\u202AKW٨١-CB٠٠\u202C', 'KW81CB00'],
  ['accountNumber', '\u2068٠١٢ ٣٤\u2069', '012 34'],
  ['bankName', 'Gulf Bank', 'Gulf Bank'],
])('takes a pasted %s as banks write it', (fieldName, pasted, value) => {
  render(<Form fieldName={fieldName} />);
  change(pasted);
  expect(field().value).toBe(value);
});

it('shows the first broken rule once the field was left, and follows what is typed from then on', async () => {
  render(<Form fieldName="mobileNumber" schema={mobileNumberSchemas('KW').mobileNumberSchema} />);
  const message = i18n.t('mobile_number_size', { ns: 'validation', value: 8 });
  type('5512');
  await waitFor(() => expect(field().value).toBe('5512'));
  expect(screen.queryByText(message)).toBeNull();
  fireEvent.blur(field());
  await screen.findByText(message);
  expect(field().getAttribute('aria-invalid')).toBe('true');
  type('3456');
  await waitFor(() => expect(screen.queryByText(message)).toBeNull());
});

it('shows the dial code while the login is a number, whatever its digits', () => {
  render(<Form fieldName="loginField" schema={fixedSchemas.loginFormSchema} />);
  change('٥٥١٢');
  expect(field().value).toBe('5512');
  expect(screen.queryByText('+965')).not.toBeNull();
  change('\u200Enoor@example.com ');
  expect(screen.queryByText('+965')).toBeNull();
  expect(field().value).toBe('noor@example.com');
});

it('hides a password until its eye is pressed', () => {
  render(<Form fieldName="currentPassword" />);
  expect(field().type).toBe('password');
  fireEvent.click(screen.getByRole('switch'));
  expect(field().type).not.toBe('password');
});
