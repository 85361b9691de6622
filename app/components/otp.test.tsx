import { useState } from 'react';
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { OTP } from './otp';

const enter = (value: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value } });

it('submits the code once, when its last cell is filled', () => {
  const submit = vi.fn();
  render(<OTP otpSubmit={submit} />);
  enter('12345');
  expect(submit).not.toHaveBeenCalled();
  enter('123456');
  enter('1234567');
  expect(submit.mock.calls).toEqual([['123456']]);
});

it.each([
  ['١٢٣٤٥٦', '123456'],
  ['123 456', '123456'],
])('reads "%s" as the code %s', (typed, code) => {
  const submit = vi.fn();
  render(<OTP otpSubmit={submit} />);
  enter(typed);
  expect(submit).toHaveBeenCalledWith(code);
});

it('shows the code that its screen keeps', () => {
  const changed = vi.fn();
  function Screen() {
    const [code, setCode] = useState('12');
    changed(code);
    return <OTP pinCount={4} code={code} onCodeChanged={setCode} />;
  }
  render(<Screen />);
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('12');
  enter('123');
  expect(changed).toHaveBeenLastCalledWith('123');
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('123');
});
