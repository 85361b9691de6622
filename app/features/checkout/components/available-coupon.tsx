import { StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import { Typography } from '#/theme/typography';

/** Points out that there are coupons, with a sample. */
export const AvailableCoupon = () => (
  <View style={styles.panel}>
    <T title="available_coupon" intlType="product" textStyle={Typography.style.standardBold()} />
    <T title="sample_coupon" intlType="product" />
  </View>
);

const styles = StyleSheet.create({ panel: { gap: 6, padding: 16 } });
