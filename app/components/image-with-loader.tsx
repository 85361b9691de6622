import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PictureProps } from '#/platform/picture-props';
import { Mixins } from '#/theme/mixins';
import { ProductImageOptimized } from './product-image-optimized';
import { Spinner } from './spinner';

interface ImageWithLoaderProps {
  url?: string | null;
  style?: PictureProps['style'];
}

/** A thumbnail under a spinner until its first load ends. */
export function ImageWithLoader({ url, style }: ImageWithLoaderProps) {
  const [loading, setLoading] = useState(true);
  return (
    <View style={styles.frame}>
      <ProductImageOptimized
        url={url}
        isThumb
        useFallback
        style={style}
        onLoadEnd={() => setLoading(false)}
      />
      {url && loading ? <Spinner style={Mixins.indicator} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { width: '100%', height: '100%' } });
