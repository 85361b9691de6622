import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoHandle {
  /** Goes to a moment, in seconds. */
  seek: (moment: number) => void;
}

export interface VideoProps {
  ref?: Ref<VideoHandle>;
  source: { uri: string };
  paused: boolean;
  style?: StyleProp<ViewStyle>;
  /** Plays the video to its end and stops there. Otherwise it starts over and over. */
  once?: boolean;
  /** Only the first picture is wanted. Safari has to be asked for it. */
  isStill?: boolean;
  fit?: 'contain' | 'cover';
  /** True while the player waits for data, false when it can go on and when it gives up. */
  onBuffer?: (waiting: boolean) => void;
  /** Called with the video's length in seconds. */
  onLoad?: (length: number) => void;
  /** Called each second with how much of the video has been played, in seconds. */
  onProgress?: (moment: number) => void;
  onEnd?: () => void;
  onError?: () => void;
}
