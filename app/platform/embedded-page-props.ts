import type { StyleProp, ViewStyle } from 'react-native';

/** Where an embedded page has got to. In browsers, a page of another site keeps its address and title to itself. */
export interface PageVisit {
  url: string;
  title: string;
  loading: boolean;
}

export interface EmbeddedPageProps {
  /** What the page shows. */
  address: string;
  /** The content of the page, where the app writes it itself. It then counts as a page of the site of `address`. */
  html?: string;
  /** Names the page for screen readers; a text, not a key. */
  title: string;
  /** Gets what a page of that site posts by `ReactNativeWebView.postMessage`. Frames inside it are not heard. */
  onMessage?: (text: string) => void;
  /** Hears each time the user gets to another page. */
  onVisit?: (visit: PageVisit) => void;
  /**
   * There is no page to see: no connection, a server that broke down, or a phone that ends the page again and again.
   * Browsers don't tell, and show a page of their own.
   */
  onFail: () => void;
  /** Leaves it to `onFail` to open a page anew that the phone has ended. Money could be on its way there. */
  opensOnce?: boolean;
  style?: StyleProp<ViewStyle>;
}
