import { WebView, type WebViewMessageEvent, type WebViewProps } from 'react-native-webview';
import { addresses } from './addresses';
import type { EmbeddedPageProps } from './embedded-page-props';

/** Web views report it in small letters. */
const siteOf = (address: string) => /^https?:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase();

/** A link for a window of its own would else take the page's place, and leave no way back. */
const openOutside: WebViewProps['onOpenWindow'] = ({ nativeEvent: { targetUrl } }) => {
  if (siteOf(targetUrl)) void addresses.open(targetUrl).catch(() => undefined);
};

/** A web page inside a screen. */
export function EmbeddedPage({ address, html, title, onMessage, style }: EmbeddedPageProps) {
  const receive = ({ nativeEvent: { data, url } }: WebViewMessageEvent) => {
    if (siteOf(url) === siteOf(address)) onMessage?.(data);
  };
  return (
    <WebView
      source={html === undefined ? { uri: address } : { html, baseUrl: address }}
      aria-label={title}
      onOpenWindow={openOutside}
      onMessage={receive}
      style={style}
    />
  );
}
