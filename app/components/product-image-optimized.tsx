import { useState } from 'react';
import type { PictureProps } from '#/platform/picture-props';
import { Images } from '#/theme/images';
import { UImage } from './image';
import { variantAddress } from './variant-address';

interface ProductImageOptimizedProps extends Pick<
  PictureProps,
  'style' | 'resizeMode' | 'alt' | 'onLoadEnd'
> {
  /** The uploaded picture. */
  url?: string | null;
  /** Loads the thumbnail. Wins over `isResize`. */
  isThumb?: boolean;
  /** Loads the copy of the size of a screen. */
  isResize?: boolean;
  /** Loads the uploaded picture where the server has no such copy. */
  useFallback?: boolean;
}

/**
 * A catalogue picture in the size that its place needs. A view that failed once keeps to uploaded pictures, so in a
 * recycling list give it its address as `key`.
 */
export function ProductImageOptimized({
  url,
  isThumb,
  isResize,
  useFallback,
  style,
  ...rest
}: ProductImageOptimizedProps) {
  const [failed, setFailed] = useState(false);
  if (!url) return <UImage source={Images.PlaceHolder} style={style} />;
  const variant = isThumb ? 'thumb' : isResize && 'resize';
  const original = !variant || (failed && useFallback);
  return (
    <UImage
      {...rest}
      source={original ? url : variantAddress(url, variant)}
      style={style}
      priority="high"
      onError={() => setFailed(true)}
    />
  );
}
