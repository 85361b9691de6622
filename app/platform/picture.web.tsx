import type { CSSProperties } from 'react';
import { View, type ViewStyle } from 'react-native';
import { Asset } from 'expo-asset';
import { useNewTry } from './new-try';
import { fits, type PictureProps } from './picture-props';

function addressOf(source: PictureProps['source']) {
  if (typeof source === 'number') return Asset.fromModule(source).uri;
  return typeof source === 'string' ? source : source?.uri;
}

/** Fades a picture in when it arrives. One that the browser still holds is there at once. */
function show(image: HTMLImageElement | null) {
  if (image?.complete && image.naturalWidth > 0) image.style.opacity = '1';
}

/**
 * A browser caches pictures and loads first what is in view, so a plain `img` does. expo-image is twenty times as
 * large, and shows the former picture until the next one is there.
 */
export function Picture({
  source,
  style,
  resizeMode = 'cover',
  alt = '',
  tintColor,
  priority,
  onLoad,
  onError,
  onLoadEnd,
  ...rest
}: PictureProps) {
  const [tries, failed] = useNewTry();
  const address = addressOf(source);
  const fit = fits[resizeMode];
  return (
    <View {...rest} style={[{ overflow: 'hidden' }, style as ViewStyle]}>
      {!address ? null : tintColor ? (
        <div role="img" aria-label={alt} aria-hidden={!alt} style={tinted(address, String(tintColor))} />
      ) : (
        <img
          // Another address is another element, so that a recycled row never shows the picture of the former one.
          key={`${tries} ${address}`}
          ref={show}
          loading="lazy"
          decoding="async"
          draggable={false}
          alt={alt}
          src={address}
          style={{ ...layer, objectFit: fit, opacity: 0, transition: 'opacity 150ms' }}
          onLoad={(event) => {
            show(event.currentTarget);
            onLoad?.();
            onLoadEnd?.();
          }}
          onError={() => {
            failed();
            onError?.();
            onLoadEnd?.();
          }}
        />
      )}
    </View>
  );
}

const layer: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%' };
const tinted = (address: string, backgroundColor: string): CSSProperties => ({
  ...layer,
  backgroundColor,
  mask: `url(${JSON.stringify(address)}) center / contain no-repeat`,
});
