import { StyleSheet, View, type ColorValue } from 'react-native';
import { Amount } from '#/components/amount';
import { T } from '#/components/text';
import type { ProductRecord } from '#/core/records';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';

interface ProductPriceProps {
  product: ProductRecord;
  /** Puts the former price beside the one to pay. */
  inRow?: boolean;
  size?: number;
  formerColor?: ColorValue;
}

/** What a product costs, and what it cost before; or that it is sold. */
export function ProductPrice({
  product: { sold, salePrice, discountedPrice },
  inRow = false,
  size = 16,
  formerColor = Colors.brandGreyColor,
}: ProductPriceProps) {
  const bold = Typography.weights.boldU();
  if (sold) {
    return <T title="sold_out" intlType="product" size={size} color={Colors.dangerRed} textStyle={bold} />;
  }
  return (
    <View style={inRow && styles.row}>
      <Amount price={discountedPrice} size={size} textStyle={bold} />
      {salePrice !== discountedPrice && (
        <Amount price={salePrice} size={size - 3} color={formerColor} textStyle={styles.former} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  former: { textDecorationLine: 'line-through' },
});
