import { act, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';

const phone = vi.hoisted(() => ({ clearCache: vi.fn(), loaded: () => undefined as void }));
vi.mock('react-native-webview', async () => {
  const { useImperativeHandle } = await import('react');
  return {
    WebView: ({ ref, onLoadEnd }: { ref: React.Ref<object>; onLoadEnd: () => void }) => {
      useImperativeHandle(ref, () => ({ clearCache: phone.clearCache }));
      phone.loaded = onLoadEnd;
      return null;
    },
  };
});
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { OwnPages }: typeof import('./own-pages') = await import('./own-pages.tsx');

const open = async (reader?: string) => {
  phone.clearCache.mockClear();
  const { unmount } = await act(async () => render(<OwnPages reader={reader}>Talk</OwnPages>));
  const mustForget = !screen.queryByText('Talk');
  if (mustForget) act(phone.loaded);
  expect(phone.clearCache).toHaveBeenCalledTimes(mustForget ? 1 : 0);
  expect(screen.queryByText('Talk')).not.toBeNull();
  unmount();
  return mustForget;
};

it('keeps a talk for whoever has begun it, and from everybody else', async () => {
  const readers = [undefined, 'hessa', 'hessa', 'omar', undefined, 'omar'];
  const forgotten = [];
  for (const reader of readers) forgotten.push(await open(reader));
  expect(forgotten).toEqual([false, false, false, true, true, false]);
});
