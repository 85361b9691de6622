import type { ColorValue, ImageStyle, StyleProp, ViewProps } from 'react-native';

/** How a picture fills its view, in the words that phones' and browsers' image views share. */
export const fits = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'scale-down' } as const;

export interface PictureProps extends Omit<ViewProps, 'style' | 'children'> {
  /** An address, or a picture that the app brings along. */
  source?: string | number | { uri?: string } | null;
  /** Always with a size: a picture takes none from its file. */
  style?: StyleProp<ImageStyle>;
  resizeMode?: keyof typeof fits;
  /** What the picture tells. Without it screen readers pass the picture by. */
  alt?: string;
  /** Draws a picture of one colour in another. */
  tintColor?: ColorValue;
  priority?: 'low' | 'normal' | 'high';
  onLoad?: () => void;
  onError?: () => void;
  /** Called after `onLoad`, and after `onError`. */
  onLoadEnd?: () => void;
}
