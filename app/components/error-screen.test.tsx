import { fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { storageRead, storageWrite } from '#/core/base/storage';
import { restartApp } from '#/platform/restart';
import { CustomErrorMessage } from './error-screen';

vi.mock('#/platform/restart', () => ({ restartApp: vi.fn() }));
afterEach(() => void vi.useRealTimers());

it.each([
  ['drops what the app has restored when it broke while starting', 0, null],
  ['keeps it when the app broke later', 60_000, {}],
])('%s', async (_, age, left) => {
  await storageWrite('persist:root', {});
  vi.useFakeTimers({ now: Date.now() + age });
  render(<CustomErrorMessage />);
  fireEvent.click(screen.getByRole('button'));
  await vi.advanceTimersByTimeAsync(800);
  expect(restartApp).toHaveBeenCalled();
  expect(await storageRead('persist:root')).toEqual(left);
});
