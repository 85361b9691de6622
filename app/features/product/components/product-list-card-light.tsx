import { StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import type { ProductRecord } from '#/core/records';
import { logFavouriteToggle } from '#/features/product/state/product-events';
import { Mixins } from '#/theme/mixins';
import { AnimatedCard } from './animated-card';
import { FavouriteHeart } from './favourite-heart';
import { ListedDate, ProductCard, OpeningPart, type CardProps } from './product-card';
import { ProductPicture, usePictureName } from './product-picture';
import { ProductPrice } from './product-price';

interface ProductListCardLightProps extends CardProps {
  data: ProductRecord;
  /** Adds the date of the listing. */
  showFull?: boolean;
  /** Fades in and out, and moves to its new place when the list changes. */
  isAnimated?: boolean;
}

/** The card of most lists. */
export function ProductListCardLight({
  data,
  showFull = false,
  isAnimated = false,
  ...card
}: ProductListCardLightProps) {
  const brand = data.brand?.name;
  const heart = (
    <FavouriteHeart product={data} log={(wasFavourite) => logFavouriteToggle(data, wasFavourite, true)} />
  );
  const contents = (
    <ProductCard product={data} isTracked {...card}>
      <OpeningPart label={usePictureName(data)}>
        <ProductPicture product={data} />
      </OpeningPart>
      <View style={styles.texts}>
        {brand ? (
          <View style={styles.line}>
            <OpeningPart style={styles.start}>
              <T title={brand} isPlain numberOfLines={1} />
            </OpeningPart>
            {heart}
          </View>
        ) : null}
        <View style={styles.line}>
          <OpeningPart style={styles.start}>
            <ProductPrice product={data} />
          </OpeningPart>
          {!brand && heart}
        </View>
        {showFull && (
          <OpeningPart>
            <ListedDate date={data.modifiedOn} />
          </OpeningPart>
        )}
      </View>
    </ProductCard>
  );
  return isAnimated ? <AnimatedCard>{contents}</AnimatedCard> : contents;
}

const styles = StyleSheet.create({
  texts: { gap: 4, paddingTop: 8, paddingBottom: 4, paddingHorizontal: 2 },
  line: { ...Mixins.rowBetweenAlignStart, gap: 8 },
  start: { flex: 1 },
});
