import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { UButton } from './button';

it.each([
  ['takes a press', {}, 1, 'dynamic title'],
  ['takes none while disabled', { disabled: true }, 0, 'dynamic title'],
  ['takes none while loading, and shows no title then', { loading: true }, 0, ''],
])('%s', (_, state, presses, text) => {
  const onPress = vi.fn();
  render(<UButton title="dynamic title" testID="pay" onPress={onPress} {...state} />);
  const button = screen.getByRole('button', { name: 'dynamic title' });
  fireEvent.click(button);
  expect(onPress).toHaveBeenCalledTimes(presses);
  expect(button.textContent).toBe(text);
  expect(button.dataset.testid).toBe('pay');
  expect(button.getAttribute('aria-disabled')).toBe(presses ? null : 'true');
});
