import { StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import { Amount } from '#/components/amount';
import { T } from '#/components/basic';
import type { ProductRecord } from '#/core/records';
import { priceToPay } from '#/features/product/state/price-to-pay';
import { Colors, quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';

interface PricesProps {
  product: ProductRecord;
  size?: number;
  formerColor?: ColorValue;
  /** Puts the former price beside the one to pay, and smaller: both share half a window. */
  inRow?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** What a product costs, and what it cost before. */
export const Prices = ({
  product,
  size = 16,
  formerColor = quietTextColor,
  inRow = false,
  style,
}: PricesProps) => (
  <View style={[inRow && styles.row, style]}>
    <Amount
      price={priceToPay(product)}
      currencyCode={product.currency}
      size={size}
      textStyle={Typography.weights.boldU()}
    />
    {product.salePrice !== priceToPay(product) && (
      <Amount
        isFormer
        price={product.salePrice}
        currencyCode={product.currency}
        size={Math.round(size * (inRow ? 0.7 : 0.8))}
        color={formerColor}
      />
    )}
  </View>
);

/** The price on a card; or that the product is sold. */
export const ProductPrice = (prices: Omit<PricesProps, 'style'>) =>
  prices.product.sold ? (
    <T
      title="sold_out"
      intlType="product"
      size={prices.size ?? 16}
      color={Colors.dangerRed}
      textStyle={Typography.weights.boldU()}
    />
  ) : (
    <Prices {...prices} />
  );

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
});
