import { expect, it } from 'vitest';
import { isOpenPrefix, localMobileNumber } from './mobile-number';

it.each([
  ['55123456', '55123456'],
  ['5512-3456 ', '55123456'],
  ['٥٥١٢٣٤٥٦', '55123456'],
  ['۵۵۱۲۳۴۵۶', '55123456'],
  ['+965 5512 3456', '55123456'],
  ['00965 5512 3456', '55123456'],
  ['+٩٦٥ ٥٥١٢ ٣٤٥٦', '55123456'],
  ['(+965) 5512 3456', '55123456'],
  // Contacts and messages wrap numbers in invisible direction marks.
  ['\u202A+965 5512 3456\u202C', '55123456'],
  ['+1 (202) 555-0143', '2025550143'],
  ['+44 7911 123456', '7911123456'],
  // Without "+" or "00", a dial code can't be told from the number.
  ['96555123', '96555123'],
  ['0501234567', '0501234567'],
  ['mobile: 55123456', '55123456'],
  ['+96', ''],
  ['', ''],
])('keeps of the typed number "%s" only "%s"', (typed, number) =>
  expect(localMobileNumber(typed)).toBe(number),
);

it.each([
  ['+', true],
  ['+٩٦', true],
  ['009', true],
  ['+965', false],
  ['+1', false],
  ['0', false],
  ['96', false],
])('tells whether "%s" still lacks digits of its dial code: %s', (typed, open) =>
  expect(isOpenPrefix(typed)).toBe(open),
);
