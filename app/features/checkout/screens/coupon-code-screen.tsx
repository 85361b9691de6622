import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { Button, Input, Loader, ScrolledContainer, VarkooDivider } from '#/components/basic';
import { FailureNote, SliceMessage } from '#/components/composite';
import { goBackLater } from '#/core/navigation/go-back-later';
import { navigateBack } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import type { Coupon } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { logMarketingEvent } from '#/device/marketing';
import { CouponList } from '#/features/checkout/components/coupon-list';
import { CheckoutActions, checkoutReducer } from '#/features/checkout/state/checkout-slice';
import {
  couponCodeRootSelector,
  couponCodeStateSelector,
} from '#/features/checkout/state/coupon-code-selectors';
import { CouponCodeActions, couponCodeReducer } from '#/features/checkout/state/coupon-code-slice';

/** The buyer types the code of a coupon, or takes one from the list. The checkout then counts it. */
export default function CouponCodeScreen() {
  useSlice('checkout', checkoutReducer);
  useSlice('couponCode', couponCodeReducer);
  const dispatch = useDispatch();
  const { productId } = useRoute<RouteProp<MainRoutes, 'CouponCode'>>().params;
  const { isLoading, couponList, hasFailed, couponData } = useSelector(couponCodeStateSelector);
  const [couponCode, setCouponCode] = useState('');

  const loadList = () => dispatch(CouponCodeActions.couponRequest());
  useEffect(() => {
    dispatch(CouponCodeActions.couponRequest());
    return () => void dispatch(CouponCodeActions.resetCouponCodeScreen());
  }, [dispatch]);

  const onPressApplyCoupon = () => {
    if (!couponCode) return;
    dispatch(CouponCodeActions.checkCouponRequest({ couponCode, productId }));
    logMarketingEvent('Coupon Code Applied', { 'Product ID': productId, 'Coupon Code': couponCode });
  };
  const onPressApply = (coupon: Coupon) => {
    dispatch(CheckoutActions.selectCouponCode(coupon));
    navigateBack();
  };
  const takeCoupon = () => {
    dispatch(CheckoutActions.selectCouponCode(couponData));
    goBackLater();
  };

  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <View style={styles.form}>
        <Input
          placeholder="enter_coupon"
          intlType="product"
          value={couponCode}
          onChangeText={setCouponCode}
          autoCorrect={false}
          returnKeyType="done"
          onSubmitEditing={onPressApplyCoupon}
          containerStyle={styles.input}
        />
        <Button outline title="apply_coupon" buttonStyle={styles.button} onPress={onPressApplyCoupon} />
      </View>
      <VarkooDivider small marginStyle={styles.divider} />
      <CouponList
        coupons={couponList}
        onApply={onPressApply}
        empty={hasFailed ? <FailureNote onRetry={loadList} /> : undefined}
      />
      <Loader isVisible={isLoading} />
      <SliceMessage
        slice={couponCodeRootSelector}
        reset={CouponCodeActions.resetMessage}
        onSuccess={takeCoupon}
        intlType="product"
      />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  form: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 20 },
  input: { flex: 1 },
  button: { paddingHorizontal: 14 },
  divider: { marginTop: 16, marginBottom: 0 },
});
