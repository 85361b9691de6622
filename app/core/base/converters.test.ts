import { expect, it } from 'vitest';
import { computeOfferExpiryTime, convertSectoTime, ConvertNumbers, percentFunc } from './converters';

it.each([
  ['١٢٫٥', '12.5'],
  ['1,250', '1.250'],
  ['1,2,3', '1.2,3'],
  ['۳', '3'],
  ['٤،٩ KD', '4.9 KD'],
  ['\u200F12.5\u200E', '12.5'],
  ['', undefined],
  [undefined, undefined],
])('reads the typed number "%s" as %s', (typed, number) => expect(ConvertNumbers(typed)).toBe(number));

it.each([
  [100, 93, 8],
  [100, 86, 15],
  [100, 80, 20],
  [3, 2, 34],
  [100, 100, 0],
  [100, null, NaN],
  [0, 0, NaN],
])('gives the discount from %s to %s as %s', (price, discounted, percent) =>
  expect(percentFunc(price, discounted)).toBe(percent),
);

it.each([
  [120, '02:00'],
  [75, '01:15'],
  [5, '00:05'],
])('counts %s seconds down as %s', (seconds, text) => expect(convertSectoTime(seconds)).toBe(text));

it.each([
  [90061.5, '1D 1H 1M'],
  [59, '0D 0H 0M'],
  [86400, '1D 0H 0M'],
])('shows an offer that ends in %s seconds as %s', (seconds, text) =>
  expect(computeOfferExpiryTime(seconds)).toBe(text),
);
