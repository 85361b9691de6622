import { createContext, use, type ReactNode } from 'react';
import { FormProvider, useFormState, type FieldValues } from 'react-hook-form';
import { useForm, type FormOptions } from './use-form';

interface FormProps<Values> extends FormOptions<Values> {
  /** Called with the values as typed, once every rule holds. Until then, the fields show their messages. */
  onSubmit: (values: Values) => void;
  children: ReactNode;
}

const SubmitContext = createContext<() => void>(() => undefined);

/** A form: it keeps the state of the fields inside it. The button inside takes `useSubmit`. */
export function Form<Values extends FieldValues>({ onSubmit, children, ...options }: FormProps<Values>) {
  const form = useForm(options);
  const submit = () => void form.handleSubmit((values) => onSubmit(values as Values))();
  return (
    <FormProvider {...form}>
      <SubmitContext value={submit}>{children}</SubmitContext>
    </FormProvider>
  );
}

/** For the button of the enclosing form: how it submits, and whether all rules hold. */
export function useSubmit() {
  const { isValid } = useFormState();
  return { submit: use(SubmitContext), isValid };
}
