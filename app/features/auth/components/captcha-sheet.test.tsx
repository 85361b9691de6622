import { act, render } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { captchaPage } from './captcha-page';
import { CaptchaSheet } from './captcha-sheet';

const onToken = vi.fn();
const visibleFun = vi.fn();
const sheet = (visible: boolean) => (
  <CaptchaSheet visible={visible} visibleFun={visibleFun} onToken={onToken} />
);
const page = () => document.querySelector('iframe')?.contentWindow;
const post = (data: unknown, source = page()) =>
  act(() => void dispatchEvent(new MessageEvent('message', { data, source })));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.clearAllMocks();
});

it('takes the first text of its own page, and closes behind it', () => {
  render(sheet(true));
  post('forged', window);
  post('');
  post({ token: 'x' });
  expect(onToken).not.toHaveBeenCalled();
  post('token');
  post('another');
  expect(onToken.mock.calls).toEqual([['token']]);
  expect(visibleFun).not.toHaveBeenCalled();
  vi.advanceTimersByTime(100);
  expect(visibleFun).toHaveBeenCalledTimes(1);
});

it.each(['cancel', 'expired', 'error'])('only closes on "%s", and can be opened again at once', (text) => {
  const { rerender } = render(sheet(true));
  post(text);
  expect(visibleFun).toHaveBeenCalledTimes(1);
  rerender(sheet(false));
  rerender(sheet(true));
  post('token');
  expect(onToken.mock.calls).toEqual([['token']]);
});

it('keeps settings from ending the script of the page', () => {
  const html = captchaPage('https://captcha.example/api.js', '</script><script>alert(1)</script>');
  expect(html.match(/<script/g)).toHaveLength(1);
});
