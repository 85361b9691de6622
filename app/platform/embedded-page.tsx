import { useRef, useState } from 'react';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';
import type { EmbeddedPageProps } from './embedded-page-props';
import { openOutside } from './outside-apps';

/** The site of an address, in small letters, as web views report it. */
const siteOf = (address: string) => /^https?:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase();

/** What shows in here: other pages, and as "about:srcdoc" the frames that a page writes itself. */
const isPage = /^(https?|about):/i;

/** The phone would go on ending a page that it has ended twice within this time. */
const tooSoon = 30_000;

/** A web page inside a screen. */
export function EmbeddedPage({
  address,
  html,
  title,
  onMessage,
  onVisit,
  onFail,
  opensOnce = false,
  style,
}: EmbeddedPageProps) {
  const [opening, setOpening] = useState(0);
  const lastEnd = useRef(-Infinity);
  // Phones end pages when they need the memory, mostly while the user looks at another app. A white area would stay.
  const openAnew = () => {
    const isHopeless = Date.now() - lastEnd.current < tooSoon;
    lastEnd.current = Date.now();
    if (opensOnce || isHopeless) onFail();
    else setOpening((last) => last + 1);
  };
  const receive = ({ nativeEvent: { data, url } }: WebViewMessageEvent) => {
    // Older web views of Android give this address for a page that the app has written.
    const isOwn = html !== undefined && url === 'about:blank';
    if (isOwn || siteOf(url) === siteOf(address)) onMessage?.(data);
  };
  const isFromDisk = address.startsWith('file:');
  return (
    <WebView
      key={opening}
      allowFileAccess={isFromDisk}
      source={html === undefined ? { uri: address } : { html, baseUrl: address }}
      aria-label={title}
      // Otherwise Android tells every page where the user is, without a question, once the app may know.
      geolocationEnabled={false}
      // The package would open links only in the few apps that phones let this one see, and no bank's is among them.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => {
        const isShown = isPage.test(url) || (isFromDisk && url.startsWith('file:'));
        if (!isShown) void openOutside(url);
        return isShown;
      }}
      // A link that asks for a new window would replace this page, and leave no way back.
      onOpenWindow={({ nativeEvent: { targetUrl } }) => void openOutside(targetUrl)}
      onMessage={receive}
      onNavigationStateChange={onVisit}
      // Always there: without it, the package writes the address into the phone's log, and that can name a token.
      onError={onFail}
      onHttpError={({ nativeEvent: { statusCode } }) => statusCode >= 500 && onFail()}
      onContentProcessDidTerminate={openAnew}
      onRenderProcessGone={openAnew}
      style={style}
    />
  );
}
