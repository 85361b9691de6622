import { AccessibilityInfo } from 'react-native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { showFlashMessage } from '#/core/flash-messages';
import { FlashMessages, LastingMessages } from './flash-messages';

// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
vi.mock('#/platform/use-told', () => import('#/platform/use-told.ts'));
// @ts-expect-error -- as above
const { noteTyping }: { noteTyping: () => void } = await import('#/platform/use-told.ts');

const announce = vi.fn();
beforeEach(() => {
  vi.useFakeTimers();
  Object.assign(AccessibilityInfo, { announceForAccessibilityWithOptions: announce });
});
afterEach(() => {
  vi.useRealTimers();
  announce.mockReset();
});

const app = (pages: string[]) => (
  <>
    {pages.map((name) => (
      <main key={name}>
        <LastingMessages />
      </main>
    ))}
    <FlashMessages />
  </>
);
const countries = 'Countries are unavailable';

it('shows what workflows raise, each message once, until it was read or tapped', () => {
  const isShown = (text: string) => screen.queryAllByText(text).length === 1;
  showFlashMessage({ type: 'danger', message: countries, autoHide: false });
  render(app(['Login']));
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

it('says what stays once, shows it in every page, and takes a tap for good though the page closes', () => {
  const { rerender } = render(app(['Wallet']));
  act(() => showFlashMessage({ type: 'danger', message: countries, autoHide: false }));
  for (const pages of [['Wallet'], ['Wallet', 'History'], ['Wallet']]) {
    rerender(app(pages));
    act(() => vi.advanceTimersByTime(1000));
    const places = screen.getAllByText(countries).map((text) => text.closest('main'));
    expect(places).toEqual(screen.getAllByRole('main'));
  }
  expect(announce.mock.calls).toEqual([[countries, { queue: true }]]);
  rerender(app(['Wallet', 'History']));
  fireEvent.click(screen.getAllByText(countries)[1]);
  rerender(app(['Wallet']));
  act(() => vi.advanceTimersByTime(1000));
  expect(screen.queryByText(countries)).toBeNull();
});

it('is said by phones though it goes while its user types', () => {
  render(app([]));
  act(() => showFlashMessage({ type: 'danger', message: 'No connection' }));
  for (let keys = 0; keys < 6; keys += 1) {
    noteTyping();
    act(() => vi.advanceTimersByTime(1000));
  }
  expect(screen.queryByText('No connection')).toBeNull();
  act(() => vi.advanceTimersByTime(1000));
  expect(announce.mock.calls).toEqual([['No connection', { queue: true }]]);
});
