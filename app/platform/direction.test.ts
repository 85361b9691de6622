import { I18nManager, Platform } from 'react-native';
import { afterEach, expect, it } from 'vitest';

type Phone = typeof import('./direction');
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { inOwnOrder }: Phone = await import('./direction.ts');

const { OS } = Platform;
afterEach(() => void Object.assign(Platform, { OS }));

it.each([
  ['1 / 2', true],
  ['-10%', true],
  ['+965 5000 0001', true],
  ['10 KD', false],
  ['10 د.ك', false],
  ['\u200f5 / 100', false],
  ['', false],
])('keeps "%s" from turning round in Arabic on Android: %s', (text, isKept) => {
  Object.assign(Platform, { OS: 'android' });
  Object.assign(I18nManager, { isRTL: true });
  expect(inOwnOrder(text)).toBe(isKept ? `\u200e${text}` : text);
  Object.assign(I18nManager, { isRTL: false });
  expect(inOwnOrder(text)).toBe(text);
});
