import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { showFlashMessage } from '#/core/flash-messages';
import { FlashMessages } from './flash-messages';

afterEach(() => void vi.useRealTimers());

it('shows what workflows raise, each message once, until it was read or tapped', () => {
  vi.useFakeTimers();
  const isShown = (text: string) => screen.queryAllByText(text).length === 1;
  const countries = 'Countries are unavailable';
  showFlashMessage({ type: 'danger', message: countries, autoHide: false });
  render(<FlashMessages />);
  act(() => {
    showFlashMessage({ type: 'warning', message: 'yes', ns: 'sell' });
    showFlashMessage({ type: 'warning', message: 'yes', ns: 'sell' });
    showFlashMessage({ type: 'danger', message: undefined });
  });
  expect([isShown(countries), isShown('Yes'), screen.getAllByRole('alert').length]).toEqual([true, true, 2]);
  act(() => vi.advanceTimersByTime(5000));
  act(() => vi.advanceTimersByTime(1000));
  expect([isShown(countries), isShown('Yes')]).toEqual([true, false]);
  fireEvent.click(screen.getByText(countries));
  act(() => vi.advanceTimersByTime(1000));
  expect(screen.queryAllByRole('alert')).toEqual([]);
});
