import type { StyleProp, ViewStyle } from 'react-native';

export interface EmbeddedPageProps {
  /** What the page shows. */
  address: string;
  /** A page of the app's own in place of the one at `address`, whose site it then belongs to. */
  html?: string;
  /** Names the page for screen readers; a text, not a key. */
  title: string;
  /** Gets what a page of that site posts by `ReactNativeWebView.postMessage`. Frames inside it are not heard. */
  onMessage?: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}
