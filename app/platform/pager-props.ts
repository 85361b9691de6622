import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PagerHandle {
  /** Moves to a page as a swipe would. */
  turnTo: (page: number) => void;
}

export interface PagerProps {
  ref?: Ref<PagerHandle>;
  /** Each child is a page. */
  children: ReactNode;
  initialPage?: number;
  /** Called with the position of the page that a swipe ends on. */
  onPageSelected?: (page: number) => void;
  style?: StyleProp<ViewStyle>;
}
