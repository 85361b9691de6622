import type { StyleProp, ViewStyle } from 'react-native';
import { ProductImageOptimized, T } from '#/components/basic';
import type { ProductRecord } from '#/core/records';
import { Colors, quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import { ProductCard, OpeningPart, type CardProps } from './product-card';
import { ProductPrice } from './product-price';

interface HomeProductProps extends Pick<CardProps, 'localPush'> {
  item: ProductRecord;
  /** Of the picture. The texts are as wide. */
  width: number;
  height: number;
  useRightMargin?: boolean;
  itemContainerStyle?: StyleProp<ViewStyle>;
}

/** A tile of the strips on a product's page. */
export function HomeProduct({
  item,
  width,
  height,
  useRightMargin = false,
  itemContainerStyle,
  localPush,
}: HomeProductProps) {
  const cover = item.images?.[0];
  return (
    <ProductCard
      product={item}
      localPush={localPush}
      mainStyle={[{ width }, useRightMargin && { marginEnd: 10 }, itemContainerStyle]}
    >
      <OpeningPart isMain style={{ gap: 2, paddingBottom: 4 }}>
        <ProductImageOptimized
          key={cover}
          url={cover}
          isResize
          useFallback
          style={{ width, height, marginBottom: 6, borderRadius: 10, backgroundColor: Colors.lightGrey }}
        />
        <T title={item.title} isPlain numberOfLines={1} textStyle={Typography.weights.boldU()} />
        {item.brand?.name ? (
          <T title={item.brand.name} isPlain numberOfLines={1} size={13} color={quietTextColor} />
        ) : null}
        <ProductPrice product={item} size={15} formerColor={Colors.primaryColor} />
      </OpeningPart>
    </ProductCard>
  );
}
