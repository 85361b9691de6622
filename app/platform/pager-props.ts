import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PagerProps {
  /** One page each. */
  children: ReactNode;
  initialPage?: number;
  /** Called with the position of the page that a swipe ends on. */
  onPageSelected?: (page: number) => void;
  style?: StyleProp<ViewStyle>;
}
