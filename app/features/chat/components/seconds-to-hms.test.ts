import { expect, it } from 'vitest';
import { secondsToHms } from './seconds-to-hms';

it.each([
  [7.9, '00:07'],
  [59, '00:59'],
  [3725, '01:02:05'],
])('writes %d seconds as %s', (seconds, text) => {
  expect(secondsToHms(seconds)).toBe(text);
});
