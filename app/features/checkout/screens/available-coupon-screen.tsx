import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Loader, ScrolledContainer, T } from '#/components/basic';
import { FailureNote } from '#/components/composite';
import { adjustEvent } from '#/core/base/constants';
import { useSlice } from '#/core/store/use-slice';
import { useAdjust } from '#/device/hooks';
import { CouponList } from '#/features/checkout/components/coupon-list';
import { availableCouponStateSelector } from '#/features/checkout/state/available-coupon-selectors';
import {
  AvailableCouponActions,
  availableCouponReducer,
} from '#/features/checkout/state/available-coupon-slice';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

/** The coupons that there are. They are used in the checkout. */
export default function AvailableCouponScreen() {
  useSlice('availableCoupon', availableCouponReducer);
  const dispatch = useDispatch();
  const { isLoading, couponList, hasFailed } = useSelector(availableCouponStateSelector);
  const load = () => dispatch(AvailableCouponActions.couponRequest());

  // Before the first frame, which would say that there are none.
  useLayoutEffect(() => {
    useAdjust.trackEvent(adjustEvent.available_coupon);
    dispatch(AvailableCouponActions.couponRequest());
  }, [dispatch]);

  const none = (
    <View style={styles.empty}>
      <T title="no_coupons_available" intlType="product" color={Colors.darkBlue} size={16} />
    </View>
  );
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <CouponList
        coupons={couponList}
        empty={isLoading ? undefined : hasFailed ? <FailureNote onRetry={load} /> : none}
      />
      <Loader isVisible={isLoading} />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  empty: { ...Mixins.columnCenter, flex: 1, padding: 24 },
});
