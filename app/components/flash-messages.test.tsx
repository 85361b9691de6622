import { AccessibilityInfo } from 'react-native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { showFlashMessage } from '#/core/flash-messages';
import { FlashMessages, LastingMessages } from './flash-messages';

// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
vi.mock('#/platform/use-told', () => import('#/platform/use-told.ts'));

const announce = vi.fn();
Object.assign(AccessibilityInfo, { announceForAccessibilityWithOptions: announce });
afterEach(() => {
  vi.useRealTimers();
  announce.mockClear();
});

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

it('leaves what stays to the page in front, and takes a tap for good though the page closes', () => {
  vi.useFakeTimers();
  const text = 'Countries are unavailable';
  const app = (hasPage: boolean) => (
    <>
      {hasPage && (
        <main>
          <LastingMessages />
        </main>
      )}
      <FlashMessages />
    </>
  );
  const { rerender } = render(app(true));
  act(() => showFlashMessage({ type: 'danger', message: text, autoHide: false }));
  const inPage = () => screen.getByText(text).closest('main') !== null;
  expect(inPage()).toBe(true);
  rerender(app(false));
  expect(inPage()).toBe(false);
  rerender(app(true));
  fireEvent.click(screen.getByText(text));
  rerender(app(false));
  act(() => vi.advanceTimersByTime(1000));
  expect(screen.queryByText(text)).toBeNull();
});

it('is said once by phones, though another page draws it, or it goes while its user types', async () => {
  vi.useFakeTimers();
  // @ts-expect-error -- as above
  const { noteTyping }: { noteTyping: () => void } = await import('#/platform/use-told.ts');
  const app = (page: string) => (
    <>
      <LastingMessages key={page} />
      <FlashMessages />
    </>
  );
  const { rerender } = render(app('profile'));
  act(() => showFlashMessage({ type: 'warning', message: 'Log in again', autoHide: false }));
  act(() => vi.advanceTimersByTime(1000));
  rerender(app('login'));
  act(() => showFlashMessage({ type: 'danger', message: 'No connection' }));
  for (let keys = 0; keys < 6; keys += 1) {
    noteTyping();
    act(() => vi.advanceTimersByTime(1000));
  }
  expect(screen.queryByText('No connection')).toBeNull();
  act(() => vi.advanceTimersByTime(1000));
  expect(announce.mock.calls.map(([text]: string[]) => text)).toEqual(['Log in again', 'No connection']);
});
