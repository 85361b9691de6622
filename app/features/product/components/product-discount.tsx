import { StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import { percentFunc } from '#/core/base/converters';
import type { ProductRecord } from '#/core/records';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';

/** The discount, over a bottom corner of the picture that it is drawn in. */
export function ProductDiscount({
  salePrice,
  discountedPrice,
}: Pick<ProductRecord, 'salePrice' | 'discountedPrice'>) {
  const percent = salePrice && discountedPrice ? percentFunc(salePrice, discountedPrice) : 0;
  if (!(percent > 0)) return null;
  return (
    <View style={styles.badge}>
      <T
        title="discount_off"
        intlType="product"
        value={percent}
        size={11}
        color={Colors.white}
        textStyle={Typography.weights.boldU()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    bottom: 8,
    start: 8,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 4,
    backgroundColor: Colors.black,
  },
});
