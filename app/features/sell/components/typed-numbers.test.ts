import { act, renderHook } from '@testing-library/react';
import { expect, it } from 'vitest';
import { isOutOfRange, readPrice } from './price-field';
import { QuantityTransform, useQuantity } from './quantity-row';
import { formatValue } from './sell-price-breakup-section';

it.each([
  ['12.5', 12.5],
  ['١٢٫٥', 12.5],
  ['۱۲،۵', 12.5],
  [',5', 0.5],
  ['20 KD', 20],
  ['', NaN],
  ['KD', NaN],
])('reads the price %j as %d', (typed, price) => {
  expect(readPrice(typed)).toBe(price);
});

it.each([
  [10, false],
  [9.999, true],
  [5500, false],
  [5500.01, true],
  // Not typed yet.
  [0, false],
  [NaN, false],
])('takes %d, where 10 is the least, as out of range: %s', (price, isOut) => {
  expect(isOutOfRange(price, 10)).toBe(isOut);
});

it.each([
  ['99', 99],
  ['٥', 5],
  ['0', 1],
  ['-3', 1],
  ['100', 1],
  ['', 1],
  ['ab', 1],
])('takes %j for a quantity of %d', (typed, quantity) => {
  expect(QuantityTransform(typed)).toBe(quantity);
});

it('puts the minus sign of a deducted amount where the reader starts', () => {
  expect([formatValue('1.250', false), formatValue('1.250', true)]).toEqual(['- 1.250', '1.250 -']);
  expect([formatValue('0.000', false), formatValue('0.000', true)]).toEqual([' 0.000', '0.000']);
});

it('shows the stock again when it changes, whatever the seller has entered before', () => {
  const { result, rerender } = renderHook(useQuantity, { initialProps: 2 });
  act(() => result.current.enter(3));
  rerender(2);
  expect(result.current.quantity).toBe(3);
  rerender(0);
  expect(result.current).toMatchObject({ quantity: 0, text: '0' });
  act(() => result.current.enter(''));
  expect(result.current).toMatchObject({ quantity: 1, text: '' });
});
