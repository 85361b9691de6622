import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Amount, useAmount } from '#/components/amount';
import { Image, ProductImageOptimized } from '#/components/basic';
import type { ProductRecord } from '#/core/records';
import { priceToPay } from '#/features/product/state/price-to-pay';
import { Colors } from '#/theme/colors';
import { Images } from '#/theme/images';
import { Typography } from '#/theme/typography';
import { ProductCard, OpeningPart, type CardProps } from './product-card';
import { pictureFrame } from './product-picture';

interface PriceTileProps extends CardProps {
  data: ProductRecord;
}

/** A picture with the price to pay on a bar over it. */
function PriceTile({ data, children, ...card }: PriceTileProps & { children: ReactNode }) {
  const price = { price: priceToPay(data), currencyCode: data.currency, fallbackDecimals: 3 };
  const amount = useAmount(price);
  return (
    <ProductCard product={data} {...card}>
      <OpeningPart label={amount ? `${data.title}, ${amount}` : data.title} style={styles.frame}>
        {children}
        <View style={styles.bar}>
          <Amount
            {...price}
            color={Colors.white}
            numberOfLines={1}
            textStyle={[Typography.weights.boldU(), styles.price]}
          />
        </View>
      </OpeningPart>
    </ProductCard>
  );
}

/** The tile of the home strips of latest and recommended products. */
export const ProductRecommended = (props: PriceTileProps) => {
  const cover = props.data.images?.[0];
  return (
    <PriceTile {...props}>
      {/* The app's own picture stands in until the product's is there. */}
      <Image source={Images.PlaceHolder} style={StyleSheet.absoluteFill} />
      <ProductImageOptimized key={cover} url={cover} isResize useFallback style={styles.picture} />
    </PriceTile>
  );
};

/** The same with the small picture. */
export const ProductCardSmall = (props: PriceTileProps) => {
  const cover = props.data.images?.[0];
  return (
    <PriceTile {...props}>
      <ProductImageOptimized key={cover} url={cover} isThumb useFallback style={styles.picture} />
    </PriceTile>
  );
};

const styles = StyleSheet.create({
  frame: pictureFrame,
  picture: { width: '100%', height: '100%' },
  bar: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    paddingHorizontal: 6,
    paddingVertical: 5,
    backgroundColor: '#00000050',
  },
  price: { textAlign: 'center' },
});
