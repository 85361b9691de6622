import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button, T, ToldText } from '#/components/basic';
import { adjustEvent } from '#/core/base/constants';
import { isInFront } from '#/core/navigation/in-front';
import { useAdjust } from '#/device/hooks';
import { logCheckoutStarted } from '#/features/checkout/state/checkout-events';
import { checkoutStateSelector } from '#/features/checkout/state/checkout-selectors';
import { CheckoutActions } from '#/features/checkout/state/checkout-slice';
import { Colors, quietTextColor } from '#/theme/colors';

/** The foot of the checkout: the button that makes the order, or why there is none. */
export function ProceedToPay() {
  const dispatch = useDispatch();
  const {
    productDetail: product,
    offer,
    selectedAddress: address,
    selectedCouponCode: coupon,
    selectedPaymentMethod: method,
    useWalletBalance: usesWallet,
    shippingError,
    isOrdering,
  } = useSelector(checkoutStateSelector);

  const onProceedToPayPress = () => {
    // A finger can still reach the button while the address book or the coupons slide in above it.
    if (!isInFront('Checkout')) return;
    if (!address) {
      dispatch(CheckoutActions.setMessage('please_select_address', 'Info'));
      return;
    }
    if (!method?.id) {
      dispatch(CheckoutActions.setMessage('please_select_payment_option', 'Info'));
      return;
    }
    if (!product?.id) return;
    const { id, shippingMethodId } = product;
    useAdjust.trackEvent(
      method.name === 'KNET' ? adjustEvent.payment_with_knet : adjustEvent.payment_with_credit_card,
    );
    dispatch(
      offer
        ? CheckoutActions.createNewOrderOfferRequest(
            id,
            shippingMethodId,
            offer.id,
            product,
            offer.price,
            method,
          )
        : CheckoutActions.createNewOrderRequest(id, shippingMethodId, product, method),
    );
    logCheckoutStarted({ product, offerPrice: offer?.price, address, coupon, method, usesWallet });
  };

  if (shippingError !== null) {
    return (
      <View style={styles.foot}>
        <ToldText
          role="alert"
          title="this_item_cannot_be_shipped_to_your_selected_location"
          intlType="product"
          color={Colors.dangerRed}
          textStyle={styles.note}
        />
      </View>
    );
  }
  return (
    <View style={styles.foot}>
      <T
        title="by_clicking_proceed_to_pay"
        intlType="product"
        size={12}
        color={quietTextColor}
        textStyle={styles.note}
      />
      <Button title="proceed_to_pay" loading={isOrdering} onPress={onProceedToPayPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  foot: {
    gap: 10,
    paddingTop: 12,
    paddingBottom: 12,
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderColor: Colors.borderListColor,
  },
  note: { textAlign: 'center' },
});
