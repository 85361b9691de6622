import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { FormProvider } from 'react-hook-form';
import { expect, it, vi } from 'vitest';
import { fixedSchemas, mobileNumberSchemas } from './schemas';
import type { FormSchema } from './text-rules';
import { useField, useForm } from './use-form';

function Field({ name }: { name: string }) {
  const { value, onChange, onBlur, touched, error } = useField(name);
  return (
    <>
      <input
        aria-label={name}
        value={value}
        onChange={(event) => onChange(event.target.value)}
        onBlur={onBlur}
      />
      <output aria-label={`${name} message`}>
        {touched && error ? `${error.text} ${error.value ?? ''}` : ''}
      </output>
    </>
  );
}

interface Props {
  schema: FormSchema;
  initialValues: Record<string, string>;
  onSubmit?: (values: unknown) => void;
}
function Form({ schema, initialValues, onSubmit = () => {} }: Props) {
  const form = useForm({ schema, initialValues });
  return (
    <FormProvider {...form}>
      {Object.keys(initialValues).map((name) => (
        <Field key={name} name={name} />
      ))}
      <button disabled={!form.formState.isValid}>save</button>
      <button onClick={() => void form.handleSubmit((values) => onSubmit(values))()}>submit</button>
    </FormProvider>
  );
}

const type = (name: string, value: string) =>
  fireEvent.change(screen.getByLabelText(name), { target: { value } });
const leave = (name: string) => fireEvent.blur(screen.getByLabelText(name));
const shows = (name: string, message: string) =>
  waitFor(() => expect(screen.getByLabelText(`${name} message`).textContent?.trim()).toBe(message));
const canSave = (can: boolean) =>
  waitFor(() => expect(screen.getByRole<HTMLButtonElement>('button', { name: 'save' }).disabled).toBe(!can));

const passwords = { password: '', passwordConfirmation: '' };

it('shows a message once its field was left, and judges every field at each change', async () => {
  render(<Form schema={fixedSchemas.forgetPasswordConfirmationSchema} initialValues={passwords} />);
  await canSave(false);
  type('password', 'Secret123');
  type('passwordConfirmation', 'Secret12');
  await shows('passwordConfirmation', '');
  leave('passwordConfirmation');
  await shows('passwordConfirmation', 'password_match');
  type('password', 'Secret12');
  await shows('passwordConfirmation', '');
  await canSave(true);
});

it('submits the values as typed, or shows every message', async () => {
  const onSubmit = vi.fn();
  const initialValues = { firstName: '', lastName: 'Saleh', email: '' };
  render(
    <Form schema={fixedSchemas.accountSettingUpSchema} initialValues={initialValues} onSubmit={onSubmit} />,
  );
  fireEvent.click(screen.getByText('submit'));
  await shows('firstName', 'first_name_required');
  await shows('email', 'invalid_email');
  expect(onSubmit).not.toHaveBeenCalled();
  type('firstName', 'Noor');
  type('email', 'noor@example.com');
  await canSave(true);
  fireEvent.click(screen.getByText('submit'));
  await waitFor(() =>
    expect(onSubmit).toHaveBeenCalledWith({
      firstName: 'Noor',
      lastName: 'Saleh',
      email: 'noor@example.com',
    }),
  );
});

it('judges again when the schema changes', async () => {
  const form = (country?: string) => (
    <Form
      schema={mobileNumberSchemas(country).mobileNumberSchema}
      initialValues={{ mobileNumber: '51234567' }}
    />
  );
  const { rerender } = render(form());
  leave('mobileNumber');
  await shows('mobileNumber', 'mobile_number_invalid');
  rerender(form('KW'));
  await shows('mobileNumber', '');
  await canSave(true);
});
