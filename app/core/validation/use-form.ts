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

/** Leaves out empty texts: they count as no value. */
const filled = (values: FieldValues) =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value !== '' && value !== null));

/**
 * Checks the values of a form by its schema, and passes them on as they were typed. A form without a schema has no
 * rules.
 */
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
  /** Must stay the same object while nothing changes, as the schemas of `useYup` do. */
  schema: FormSchema | undefined;
}

/**
 * The state of a form, which is checked from the moment it opens. Give it to react-hook-form's `FormProvider`; the
 * fields inside take part with `useField`.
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

  // The library only checks the field that has changed. Others can depend on it: the confirmation of a new password, or
  // a number whose country has changed.
  useEffect(() => {
    void trigger();
    return subscribe({ formState: { values: true }, callback: () => void trigger() });
  }, [schema, subscribe, trigger]);

  // React's compiler would not notice changes of `form`, which stays the same object.
  const formState = useFormState({ control });
  return { ...form, formState };
}

/** A field of the enclosing form. Show its message once the field is `touched`. */
export function useField<Value = string>(name: string) {
  const { field, fieldState, formState } = useController({ name });
  const message = fieldState.error?.message as RuleMessage | undefined;
  return {
    value: field.value as Value,
    onChange: field.onChange as (value: Value) => void,
    onBlur: field.onBlur,
    /** Whether the user has left the field once, or has tried to submit. */
    touched: fieldState.isTouched || formState.isSubmitted,
    error: typeof message === 'string' ? ({ text: message } satisfies ValidationMessage) : message,
  };
}
