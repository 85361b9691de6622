import { act, renderHook } from '@testing-library/react';
import { expect, it } from 'vitest';
import { useCheckBoxGroup, useRadioButton } from './selection-hooks';

it.each([
  [
    'useRadioButton',
    useRadioButton,
    [
      { a: true, b: false },
      { a: false, b: true },
      { a: false, b: true },
    ],
  ],
  [
    'useCheckBoxGroup',
    useCheckBoxGroup,
    [
      { a: true, b: false },
      { a: true, b: true },
      { a: true, b: false },
    ],
  ],
])('%s keeps its selection by key', (_, useSelection, expected) => {
  const { result } = renderHook(() => useSelection({ a: false, b: false }));
  const selections = (['a', 'b', 'b'] as const).map((type) => {
    act(() => result.current[1]({ type }));
    return result.current[0];
  });
  expect(selections).toEqual(expected);
  act(() => result.current[1]({}));
  expect(result.current[0]).toEqual(expected.at(-1));
});
