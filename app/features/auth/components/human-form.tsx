import { useState, type ReactNode } from 'react';
import type { FieldValues } from 'react-hook-form';
import { Form } from '#/core/validation/form';
import type { FormOptions } from '#/core/validation/use-form';
import { CaptchaSheet } from './captcha-sheet';

interface HumanFormProps<Values> extends FormOptions<Values> {
  /** Gets the values and the captcha's token, which is good for one request. */
  onSubmit: (values: Values, token: string) => void;
  children: ReactNode;
}

/** A form that has a code sent to somebody, and asks for a human first. */
export function HumanForm<Values extends FieldValues>({
  onSubmit,
  children,
  ...options
}: HumanFormProps<Values>) {
  const [entered, setEntered] = useState<Values | null>(null);
  return (
    <>
      <Form {...options} onSubmit={setEntered}>
        {children}
      </Form>
      <CaptchaSheet
        visible={entered !== null}
        visibleFun={() => setEntered(null)}
        onToken={(token) => entered && onSubmit(entered, token)}
      />
    </>
  );
}
