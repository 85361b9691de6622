import { useEffect } from 'react';
import { yupResolver } from '@hookform/resolvers/yup';
import {
  useController,
  useFormState,
  useForm as useHookForm,
  type DefaultValues,
  type FieldErrors,
  type FieldValues,
  type Resolver,
  type UseFormReturn,
} from 'react-hook-form';
import type { FormSchema, RuleMessage, ValidationMessage } from './text-rules';

/** An empty text counts as no value. */
const filled = (values: FieldValues) =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value !== '' && value !== null));

/** Judges values and hands them on as they were typed. A form without a schema has no rules. */
export function schemaResolver<Values extends FieldValues>(schema: FormSchema | undefined): Resolver<Values> {
  const judge = schema && yupResolver(schema, { disableStackTrace: true }, { mode: 'sync', raw: true });
  return async (values, context, options) => {
    const verdict = await judge?.(filled(values), context, options as never);
    const errors = (verdict?.errors ?? {}) as FieldErrors<Values>;
    return Object.keys(errors).length > 0 ? { values: {}, errors } : { values, errors: {} };
  };
}

export interface FormOptions<Values> {
  initialValues: Values;
  /** One that stays the same object while nothing changes, as those of `useYup` do. */
  schema: FormSchema | undefined;
}

/**
 * The state of a form, judged from the moment it opens. Hand it to react-hook-form's `FormProvider`; the fields inside
 * bind themselves with `useField`.
 */
export function useForm<Values extends FieldValues>({
  initialValues,
  schema,
}: FormOptions<Values>): UseFormReturn<Values> {
  const form = useHookForm<Values>({
    defaultValues: initialValues as DefaultValues<Values>,
    resolver: schemaResolver(schema),
    shouldFocusError: false,
  });
  const { control, subscribe, trigger } = form;

  // By itself the library judges only the field that changed, and would leave an old verdict on the confirmation of
  // a new password, or on a number whose country has changed.
  useEffect(() => {
    void trigger();
    return subscribe({ formState: { values: true }, callback: () => void trigger() });
  }, [schema, subscribe, trigger]);

  // `form` stays the same object while its state changes, which the compiler's memos would overlook.
  const formState = useFormState({ control });
  return { ...form, formState };
}

/** A field of the enclosing form. Its message is for showing once the field is touched. */
export function useField<Value = string>(name: string) {
  const { field, fieldState, formState } = useController({ name });
  const message = fieldState.error?.message as RuleMessage | undefined;
  return {
    value: field.value as Value,
    onChange: field.onChange as (value: Value) => void,
    onBlur: field.onBlur,
    /** The field has been left once, or the user has tried to submit. */
    touched: fieldState.isTouched || formState.isSubmitted,
    error: typeof message === 'string' ? ({ text: message } satisfies ValidationMessage) : message,
  };
}
