import { AccessibilityInfo } from 'react-native';
import { renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

type Phone = typeof import('./use-told');
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { noteTyping, useTold }: Phone = await import('./use-told.ts');

const announce = vi.fn();
beforeEach(() => {
  vi.useFakeTimers();
  Object.assign(AccessibilityInfo, { announceForAccessibilityWithOptions: announce });
});
afterEach(() => {
  vi.useRealTimers();
  announce.mockReset();
});

type Moment = [text?: string, isInFront?: boolean, id?: string];

it.each<[string, Moment[], string[]]>([
  ['a text once, however often its page is drawn', [['No'], ['No'], ['No']], ['No']],
  ['the same text again after it was gone', [['No'], [], ['No']], ['No', 'No']],
  [
    'an equal text of another id',
    [
      ['ok', true, 'a'],
      ['ok', true, 'b'],
    ],
    ['ok', 'ok'],
  ],
  ['nothing below another page', [['No', false]], []],
  ['what came up there, once it is in front', [['No', false], ['No']], ['No']],
  ['nothing again after a visit of another page', [['No'], ['No', false], ['No']], ['No']],
])('says %s', (_, moments, said) => {
  const { rerender } = renderHook(([text, isInFront = true, id]: Moment) => useTold(text, isInFront, id), {
    initialProps: moments[0],
  });
  for (const moment of moments) {
    rerender(moment);
    vi.advanceTimersByTime(1000);
  }
  expect(announce.mock.calls.map(([text]: string[]) => text)).toEqual(said);
});

it('says together what comes up together', () => {
  for (const text of ['No name', 'No price']) renderHook(() => useTold(text, true));
  vi.advanceTimersByTime(1000);
  expect(announce.mock.calls).toEqual([['No name\nNo price', { queue: true }]]);
});

it('says nothing that is gone at once, but each message of a chat', () => {
  renderHook(() => useTold('Nothing found', true)).unmount();
  const field = renderHook(({ text }) => useTold(text, true), { initialProps: { text: 'No “v”' } });
  field.rerender({ text: 'No “va”' });
  const chat = renderHook(({ id }) => useTold(id, true, `at ${id}`), { initialProps: { id: 'Hello' } });
  chat.rerender({ id: 'Still there?' });
  vi.advanceTimersByTime(1000);
  expect(announce.mock.calls).toEqual([['No “va”\nHello\nStill there?', { queue: true }]]);
});

it('says nothing of a price while it is typed, and then what else came up, though it is gone', () => {
  const price = renderHook(({ text }: { text?: string }) => useTold(text, true), { initialProps: {} });
  for (const text of ['Too low', undefined, 'Too high', undefined, 'Too high']) {
    noteTyping();
    price.rerender({ text });
    vi.advanceTimersByTime(1500);
  }
  renderHook(() => useTold('Your photo is lost', true, 'news')).unmount();
  expect(announce).not.toHaveBeenCalled();
  vi.advanceTimersByTime(500);
  expect(announce.mock.calls).toEqual([['Too high\nYour photo is lost', { queue: true }]]);
});

it('leaves out what another page covers before it is said, and says it there once it is in front again', () => {
  const { rerender } = renderHook(({ isInFront }) => useTold('No “va”', isInFront), {
    initialProps: { isInFront: true },
  });
  noteTyping();
  vi.advanceTimersByTime(1000);
  rerender({ isInFront: false });
  vi.advanceTimersByTime(5000);
  expect(announce).not.toHaveBeenCalled();
  rerender({ isInFront: true });
  vi.advanceTimersByTime(1000);
  expect(announce.mock.calls).toEqual([['No “va”', { queue: true }]]);
});
