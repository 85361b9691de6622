import { render } from '@testing-library/react';
import type { WebViewProps } from 'react-native-webview';
import { expect, it, vi } from 'vitest';
import { addresses } from './addresses';

let view: WebViewProps;
vi.mock('react-native-webview', () => ({
  WebView: (props: WebViewProps) => {
    view = props;
    return null;
  },
}));
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { EmbeddedPage }: typeof import('./embedded-page') = await import('./embedded-page.tsx');

it.each([
  ['https://bank.example/check', true, 0],
  ['about:srcdoc', true, 0],
  ['bank://check', false, 1],
  ['file:///data/app/secrets', false, 0],
])('shows pages and frames, and lets the system open the rest: %s', (url, isShown, opened) => {
  const open = vi.spyOn(addresses, 'open').mockReset().mockResolvedValue(undefined);
  render(<EmbeddedPage address="https://pay.example" title="Payment" />);
  const ask = view.onShouldStartLoadWithRequest as (request: { url: string }) => boolean;
  expect(ask({ url })).toBe(isShown);
  expect(open).toHaveBeenCalledTimes(opened);
});
