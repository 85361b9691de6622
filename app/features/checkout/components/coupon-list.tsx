import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { CouponCardWeb } from '#/components/composite';
import type { Coupon } from '#/core/records';
import { Colors } from '#/theme/colors';

interface CouponListProps {
  coupons: Coupon[];
  /** Lets the buyer take a coupon. Without it the list only tells of them. */
  onApply?: (coupon: Coupon) => void;
  empty?: ReactElement;
}

export const CouponList = ({ coupons, onApply, empty }: CouponListProps) => (
  <FlatList
    data={coupons}
    keyExtractor={({ couponCode }) => couponCode}
    renderItem={({ item }) => (
      <View style={styles.row}>
        <CouponCardWeb data={item} showApplyButton={Boolean(onApply)} onPressApply={() => onApply?.(item)} />
      </View>
    )}
    ItemSeparatorComponent={Separator}
    ListEmptyComponent={empty}
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={styles.list}
  />
);

const Separator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingVertical: 12 },
  row: { paddingHorizontal: 20 },
  separator: { height: 10, marginVertical: 10, backgroundColor: Colors.lightGrey },
});
