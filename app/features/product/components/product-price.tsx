import { StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import { Amount } from '#/components/amount';
import { T } from '#/components/text';
import type { ProductRecord } from '#/core/records';
import { priceToPay } from '#/features/product/state/price-to-pay';
import { Colors, quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';

interface PricesProps {
  product: ProductRecord;
  size?: number;
  formerSize?: number;
  formerColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
}

/** What a product costs, and what it cost before. */
export const Prices = ({
  product,
  size = 16,
  formerSize = Math.round(size * 0.8),
  formerColor = quietTextColor,
  style,
}: PricesProps) => (
  <View style={style}>
    <Amount
      price={priceToPay(product)}
      currencyCode={product.currency}
      size={size}
      textStyle={Typography.weights.boldU()}
    />
    {product.salePrice !== priceToPay(product) && (
      <Amount
        price={product.salePrice}
        currencyCode={product.currency}
        size={formerSize}
        color={formerColor}
        textStyle={styles.former}
      />
    )}
  </View>
);

interface ProductPriceProps extends Omit<PricesProps, 'style' | 'formerSize'> {
  /** Puts the former price beside the one to pay, and smaller: both share half a window. */
  inRow?: boolean;
}

/** The price on a card; or that the product is sold. */
export const ProductPrice = ({ inRow = false, size = 16, ...prices }: ProductPriceProps) =>
  prices.product.sold ? (
    <T
      title="sold_out"
      intlType="product"
      size={size}
      color={Colors.dangerRed}
      textStyle={Typography.weights.boldU()}
    />
  ) : (
    <Prices
      {...prices}
      size={size}
      formerSize={inRow ? Math.round(size * 0.7) : undefined}
      style={inRow && styles.row}
    />
  );

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  former: { textDecorationLine: 'line-through' },
});
