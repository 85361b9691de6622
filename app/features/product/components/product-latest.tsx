import { StyleSheet } from 'react-native';
import { ProductImageOptimized } from '#/components/basic';
import { HeartWhiteSVGIcon } from '#/components/heart-icons';
import type { ProductRecord } from '#/core/records';
import { useViewerId } from '#/core/session/use-viewer-id';
import { HeartSwitch } from './heart-switch';
import { ProductCard, OpeningPart, type CardProps } from './product-card';
import { cardRatio } from './product-picture';

interface ProductLatestProps extends Omit<CardProps, 'localPush'> {
  data: ProductRecord;
  onPressFav?: () => void;
}

/** A picture with a heart, whose mark comes with the product. */
export function ProductLatest({ data, onPressFav, ...card }: ProductLatestProps) {
  const viewerId = useViewerId();
  const cover = data.images?.[0];
  const isOwn = viewerId !== undefined && viewerId === data.userId;
  return (
    <ProductCard product={data} {...card}>
      <OpeningPart label={data.title}>
        <ProductImageOptimized key={cover} url={cover} isThumb useFallback style={styles.picture} />
      </OpeningPart>
      <HeartSwitch
        isOn={Boolean(data.wishlist?.length)}
        OffIcon={HeartWhiteSVGIcon}
        style={styles.heart}
        onPress={() => !isOwn && onPressFav?.()}
      />
    </ProductCard>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: cardRatio, borderRadius: 10 },
  heart: { position: 'absolute', bottom: 0, end: 0 },
});
