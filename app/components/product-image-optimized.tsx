import { useState } from 'react';
import { useNewTry } from '#/platform/new-try';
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
  /** Loads the uploaded picture where the server has no such copy, and shows the placeholder where it has neither. */
  useFallback?: boolean;
}

/**
 * A catalogue picture in the size that its place needs. A view that failed once keeps to uploaded pictures, so in a
 * recycling list give it its address as `key`.
 */
export function ProductImageOptimized(props: ProductImageOptimizedProps) {
  const [tries, failed] = useNewTry();
  return <Try key={tries} {...props} onMissing={failed} />;
}

/** Each new try begins with the small copy again. */
function Try({
  url,
  isThumb,
  isResize,
  useFallback,
  style,
  onMissing,
  ...rest
}: ProductImageOptimizedProps & { onMissing: () => void }) {
  const [failed, setFailed] = useState(false);
  const [missing, setMissing] = useState<string>();
  if (!url || url === missing) return <UImage source={Images.PlaceHolder} style={style} />;
  const variant = isThumb ? 'thumb' : isResize && 'resize';
  const address = !variant || (failed && useFallback) ? url : variantAddress(url, variant);
  const giveWay = () => {
    setFailed(true);
    if (!useFallback || address !== url) return;
    setMissing(url);
    onMissing();
  };
  return <UImage key={address} {...rest} source={address} style={style} priority="high" onError={giveWay} />;
}
