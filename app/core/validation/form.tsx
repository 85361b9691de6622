import { createContext, use, type ReactNode } from 'react';
import { FormProvider, useFormState, type FieldValues } from 'react-hook-form';
import { useForm, type FormOptions } from './use-form';

interface FormProps<Values> extends FormOptions<Values> {
  /** Gets the values as typed, once every rule holds. Otherwise the fields show their messages. */
  onSubmit: (values: Values) => void;
  children: ReactNode;
}

const SubmitContext = createContext<() => void>(() => undefined);

/** Holds the state of the fields inside, which `useSubmit` hands on. */
export function Form<Values extends FieldValues>({ onSubmit, children, ...options }: FormProps<Values>) {
  const form = useForm(options);
  const submit = () => void form.handleSubmit((values) => onSubmit(values as Values))();
  return (
    <FormProvider {...form}>
      <SubmitContext value={submit}>{children}</SubmitContext>
    </FormProvider>
  );
}

/** What the button at the end of the enclosing form needs. */
export function useSubmit() {
  const { isValid } = useFormState();
  return { submit: use(SubmitContext), isValid };
}
