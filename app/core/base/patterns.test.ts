import { expect, it } from 'vitest';
import { chatPhoneRgx, numberVersionRgx, passwordRegExpYup, phoneRegExp, usernameRegex } from './patterns';

it.each([
  ['51234567', true],
  ['5123 4567', true],
  ['5123-4567', true],
  ['512345', true],
  ['51234', false],
  ['+96551234567', false],
  ['(965) 51234567', false],
  ['51234567 ', false],
  ['5'.repeat(32), true],
  ['5'.repeat(33), false],
])('finds a mobile number in "%s": %s', (text, found) => expect(phoneRegExp.test(text)).toBe(found));

it('answers at once to a text that can be grouped in many ways', () => {
  const start = performance.now();
  for (const length of [31, 50, 5000]) expect(phoneRegExp.test(`${'5'.repeat(length)}x`)).toBe(false);
  expect(performance.now() - start).toBeLessThan(200);
});

it.each([
  ['call 51234567', 'call *******7'],
  ['5123456 or 6123456', '******* or 6123456'],
  ['(965) 512 3456', '*******'],
  ['512-345-6789', '*******'],
  ['KD 25.500', 'KD 25.500'],
])('masks the first phone number of "%s"', (text, masked) =>
  expect(text.replace(chatPhoneRgx, '*******')).toBe(masked),
);

it('reads the numbers of a version', () =>
  expect('1.10.12'.match(numberVersionRgx)).toEqual(['1.10', '.12']));

it.each([
  [usernameRegex, ['ab_cd', 'ab cd', 'نورنور'], ['abcde', 'a_b']],
  [passwordRegExpYup, ['Secret12', 'Long password 12'], ['secret12', 'Se12']],
])('%s tells good texts from bad ones', (pattern, good, bad) =>
  expect([...good, ...bad].filter((text) => pattern.test(text))).toEqual(good),
);
