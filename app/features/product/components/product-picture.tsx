import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { ProductImageOptimized, T } from '#/components/basic';
import type { ProductRecord } from '#/core/records';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { ProductDiscount } from './product-discount';

/** Width to height of every picture on a card. */
export const cardRatio = 5 / 6;

/** The place of a card's picture, and its ground until the picture is there. */
export const pictureFrame = {
  width: '100%',
  aspectRatio: cardRatio,
  borderRadius: 10,
  overflow: 'hidden',
  backgroundColor: Colors.lightGrey,
} as const;

interface ProductPictureProps {
  product: ProductRecord;
  style?: StyleProp<ViewStyle>;
}

/** What screen readers say of the picture: the product and the mark that only stands there. */
export function usePictureName({ title, authenticProduct }: ProductRecord) {
  const t = useTranslation('product');
  return authenticProduct === true ? `${title}, ${t('verified_luxury')}` : title;
}

/** The cover of a product under its marks: authentic, discounted, and faded once it is sold. */
export function ProductPicture({ product, style }: ProductPictureProps) {
  const { images, authenticProduct, sold, salePrice, discountedPrice } = product;
  const cover = images?.[0];
  return (
    <View style={[styles.frame, style]}>
      <ProductImageOptimized
        key={cover}
        url={cover}
        isThumb
        useFallback
        style={[styles.picture, sold && styles.sold]}
      />
      {authenticProduct === true && (
        <View style={styles.bar}>
          <FontAwesome aria-hidden name="diamond" size={11} color={Colors.white} />
          <T title="verified_luxury" intlType="product" size={11} color={Colors.white} numberOfLines={1} />
        </View>
      )}
      <ProductDiscount salePrice={salePrice} discountedPrice={discountedPrice} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: pictureFrame,
  picture: { width: '100%', height: '100%' },
  sold: { opacity: 0.45 },
  bar: {
    ...Mixins.rowCenter,
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    gap: 6,
    paddingHorizontal: 8,
    paddingVertical: 5,
    backgroundColor: Colors.darkBlue,
  },
});
