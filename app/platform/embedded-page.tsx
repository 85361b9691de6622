import { WebView, type WebViewMessageEvent, type WebViewProps } from 'react-native-webview';
import { addresses } from './addresses';
import type { EmbeddedPageProps } from './embedded-page-props';

/** The site of an address, in small letters, as web views report it. */
const siteOf = (address: string) => /^https?:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase();

/** A link that asks for a new window would replace this page, and leave no way back. The system's browser opens it. */
const openOutside: WebViewProps['onOpenWindow'] = ({ nativeEvent: { targetUrl } }) => {
  if (siteOf(targetUrl)) void addresses.open(targetUrl).catch(() => undefined);
};

/** What a document on the phone needs beside a page of the web. */
const fromDisk: WebViewProps = { originWhitelist: ['*'], allowFileAccess: true };

/** A web page inside a screen. */
export function EmbeddedPage({ address, html, title, onMessage, onVisit, onFail, style }: EmbeddedPageProps) {
  const receive = ({ nativeEvent: { data, url } }: WebViewMessageEvent) => {
    if (siteOf(url) === siteOf(address)) onMessage?.(data);
  };
  return (
    <WebView
      {...(address.startsWith('file:') && fromDisk)}
      source={html === undefined ? { uri: address } : { html, baseUrl: address }}
      aria-label={title}
      onOpenWindow={openOutside}
      onMessage={receive}
      onNavigationStateChange={onVisit}
      // Always there: without it, the package writes the address into the phone's log, and that can name a token.
      onError={() => onFail?.()}
      onHttpError={({ nativeEvent: { statusCode } }) => statusCode >= 500 && onFail?.()}
      onContentProcessDidTerminate={onFail}
      onRenderProcessGone={onFail}
      style={style}
    />
  );
}
