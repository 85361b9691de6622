import { act, render } from '@testing-library/react';
import type { WebViewProps } from 'react-native-webview';
import { beforeEach, expect, it, vi } from 'vitest';
import { addresses } from './addresses';

let view: WebViewProps;
const opened = vi.hoisted(() => vi.fn());
vi.mock('react-native-webview', async () => {
  const { useEffect } = await import('react');
  return {
    WebView: (props: WebViewProps) => {
      view = props;
      useEffect(() => opened(), []);
      return null;
    },
  };
});
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { EmbeddedPage }: typeof import('./embedded-page') = await import('./embedded-page.tsx');

const onFail = vi.fn();
beforeEach(() => {
  opened.mockClear();
  onFail.mockClear();
});

it.each([
  ['https://bank.example/check', true, 0],
  ['about:srcdoc', true, 0],
  ['bank://check', false, 1],
  ['file:///data/app/secrets', false, 0],
])('shows pages and frames, and lets the system open the rest: %s', (url, isShown, times) => {
  const open = vi.spyOn(addresses, 'open').mockReset().mockResolvedValue(undefined);
  render(<EmbeddedPage address="https://pay.example" title="Payment" onFail={onFail} />);
  const ask = view.onShouldStartLoadWithRequest as (request: { url: string }) => boolean;
  expect(ask({ url })).toBe(isShown);
  expect(open).toHaveBeenCalledTimes(times);
});

it('opens a page anew that the phone has ended, and gives up on one that goes on ending', () => {
  vi.useFakeTimers();
  render(<EmbeddedPage address="https://chat.example" title="Chat" onFail={onFail} />);
  act(() => view.onContentProcessDidTerminate?.({} as never));
  expect(opened).toHaveBeenCalledTimes(2);
  vi.advanceTimersByTime(60_000);
  act(() => view.onRenderProcessGone?.({} as never));
  expect(opened).toHaveBeenCalledTimes(3);
  expect(onFail).not.toHaveBeenCalled();
  act(() => view.onRenderProcessGone?.({} as never));
  expect(opened).toHaveBeenCalledTimes(3);
  expect(onFail).toHaveBeenCalledOnce();
  vi.useRealTimers();
});

it('never pays again by itself', () => {
  render(<EmbeddedPage opensOnce address="https://pay.example" title="Payment" onFail={onFail} />);
  act(() => view.onContentProcessDidTerminate?.({} as never));
  expect(opened).toHaveBeenCalledTimes(1);
  expect(onFail).toHaveBeenCalledOnce();
});

it.each([
  ['https://shop.example', undefined, true],
  ['https://other.example', '<p>Captcha</p>', false],
  ['about:blank', '<p>Captcha</p>', true],
  ['about:blank', undefined, false],
])('hears only the page itself: %s, written by the app: %s', (url, html, isHeard) => {
  const onMessage = vi.fn();
  render(
    <EmbeddedPage
      address="https://shop.example/"
      html={html}
      title="Captcha"
      onMessage={onMessage}
      onFail={onFail}
    />,
  );
  view.onMessage?.({ nativeEvent: { data: 'token', url } } as never);
  expect(onMessage).toHaveBeenCalledTimes(isHeard ? 1 : 0);
});
