import { Pressable, StyleSheet } from 'react-native';
import { HeartRedSVGIcon, HeartWhiteSVGIcon } from '#/components/heart-icons';
import type { ProductRecord } from '#/core/records';
import { useViewerId } from '#/core/session/use-viewer-id';
import { useTranslation } from '#/i18n/use-translation';
import { ProductCard, OpeningPart, type CardProps } from './product-card';
import { ProductImageOptimized } from '#/components/product-image-optimized';
import { cardRatio } from './product-picture';

interface ProductLatestProps extends Omit<CardProps, 'localPush'> {
  data: ProductRecord;
  onPressFav?: () => void;
}

/** A picture with a heart, whose mark comes with the product. */
export function ProductLatest({ data, onPressFav, ...card }: ProductLatestProps) {
  const t = useTranslation();
  const viewerId = useViewerId();
  const cover = data.images?.[0];
  const isFavourite = Boolean(data.wishlist?.length);
  const isOwn = viewerId !== undefined && viewerId === data.userId;
  const Heart = isFavourite ? HeartRedSVGIcon : HeartWhiteSVGIcon;
  return (
    <ProductCard product={data} {...card}>
      <OpeningPart label={data.title}>
        <ProductImageOptimized key={cover} url={cover} isThumb useFallback style={styles.picture} />
      </OpeningPart>
      <Pressable
        role="switch"
        aria-checked={isFavourite}
        aria-label={t('favourite')}
        style={styles.heart}
        onPress={() => !isOwn && onPressFav?.()}
      >
        <Heart />
      </Pressable>
    </ProductCard>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: cardRatio, borderRadius: 10 },
  heart: {
    position: 'absolute',
    bottom: 0,
    end: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
