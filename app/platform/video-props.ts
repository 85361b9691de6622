import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoProps {
  source: { uri: string };
  paused: boolean;
  style?: StyleProp<ViewStyle>;
  /** True while the player waits for data, false when it can go on and when it gives up. */
  onBuffer: (waiting: boolean) => void;
}
