import { Image } from 'expo-image';
import { useNewTry } from './new-try';
import { fits, type PictureProps } from './picture-props';

/** A picture that is kept in memory and on disk once it is loaded. */
export function Picture({ source, resizeMode = 'cover', alt, tintColor, onError, ...rest }: PictureProps) {
  const [tries, failed] = useNewTry();
  return (
    <Image
      key={tries}
      {...rest}
      onError={() => {
        failed();
        onError?.();
      }}
      source={source}
      contentFit={fits[resizeMode]}
      tintColor={tintColor as string}
      alt={alt}
      accessible={Boolean(alt)}
      cachePolicy="memory-disk"
      transition={150}
      // A list gives its views to other rows: without a key they show the former row's picture until theirs is there.
      recyclingKey={String(typeof source === 'object' ? source?.uri : source)}
    />
  );
}
