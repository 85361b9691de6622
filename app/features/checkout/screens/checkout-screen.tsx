import { useEffect, useLayoutEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer, VarkooDivider } from '#/components/basic';
import { SliceMessage } from '#/components/composite';
import {
  CheckoutCouponSection,
  CheckoutDeliverySection,
  CheckoutItemPriceSection,
  CheckoutPaymentOption,
  CheckoutProductSection,
  CheckoutWalletSection,
} from '#/components/feature';
import { RefreshControl } from '#/components/refresh-control';
import { navigateReplace } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import { useLeaving } from '#/core/navigation/use-leaving';
import type { ProductRecord } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { addressMapReducer } from '#/features/account/state/address-map-slice';
import { myAddressesReducer } from '#/features/account/state/my-addresses-slice';
import { CheckoutFailure } from '#/features/checkout/components/checkout-failure';
import { Checkout } from '#/features/checkout/components/checkout-skeleton';
import { ProceedToPay } from '#/features/checkout/components/proceed-to-pay';
import { useAmounts } from '#/features/checkout/components/use-amounts';
import { offerPriceOf } from '#/features/checkout/state/amounts';
import { logCheckoutClosed } from '#/features/checkout/state/checkout-events';
import { checkoutRootSelector, checkoutStateSelector } from '#/features/checkout/state/checkout-selectors';
import { CheckoutActions, checkoutReducer } from '#/features/checkout/state/checkout-slice';

/** The buyer chooses how to get and pay for a product, or for what an accepted offer was about. */
export default function CheckoutScreen() {
  useSlice('checkout', checkoutReducer);
  useSlice('myAddresses', myAddressesReducer);
  useSlice('addressMap', addressMapReducer);
  const dispatch = useDispatch();
  const { productId, offerId, offerPrice: given } = useRoute<RouteProp<MainRoutes, 'Checkout'>>().params;
  // A link to this very checkout brings the price as a text. The buyer keeps what they have chosen.
  const offerPrice = offerPriceOf(given);
  const {
    isLoading,
    isLocked,
    failedMessages,
    isOfferRefused,
    productDetail,
    rateAndFeesData,
    selectedAddress,
  } = useSelector(checkoutStateSelector);

  // Before the first frame, which would show the checkout before this one.
  useLayoutEffect(() => {
    // Another screen's message can have got into the slice since the last checkout closed.
    dispatch(CheckoutActions.checkoutReset());
    dispatch(CheckoutActions.checkoutSetup(productId, offerId, offerPrice));
    return () => void dispatch(CheckoutActions.checkoutReset());
  }, [dispatch, productId, offerId, offerPrice]);

  const { shippingMethodId, boxSizeId } = productDetail ?? {};
  useEffect(() => {
    if (!selectedAddress?.areaId) return;
    dispatch(CheckoutActions.getShippingPriceRequest(shippingMethodId, boxSizeId, selectedAddress.areaId));
  }, [dispatch, selectedAddress, shippingMethodId, boxSizeId]);

  const reload = () => {
    // It would choose the default address again.
    if (!isLocked) dispatch(CheckoutActions.checkoutSetup(productId, offerId, offerPrice));
  };
  // A checkout that closes empties the fees, so that they are only there once this one has loaded.
  const hasLoaded = rateAndFeesData !== null && failedMessages.length === 0;
  // Until then, the slice holds the product of the checkout before.
  useLeaving(() => logCheckoutClosed(hasLoaded ? productDetail : null));
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      {isLoading ? (
        <Checkout />
      ) : hasLoaded && productDetail ? (
        <>
          <Sections product={productDetail} reload={reload} />
          <ProceedToPay />
        </>
      ) : isOfferRefused ? (
        <CheckoutFailure
          title="offer_not_payable"
          hint="offer_not_payable_hint"
          wayOn={{ title: 'view_item', onPress: () => navigateReplace('ProductDetail', { productId }) }}
        />
      ) : (
        <CheckoutFailure
          title="Something went wrong"
          hint="Please pull the screen and try again"
          onRefresh={reload}
        />
      )}
      <SliceMessage slice={checkoutRootSelector} reset={CheckoutActions.resetMessage} intlType="product" />
    </ScrolledContainer>
  );
}

interface SectionsProps {
  product: ProductRecord;
  reload: () => void;
}

function Sections({ product, reload }: SectionsProps) {
  const dispatch = useDispatch();
  const { offer, selectedAddress, selectedCouponCode, paymentMethods } = useSelector(checkoutStateSelector);
  const offerPrice = offer?.price;
  const { balance } = useAmounts(product, offerPrice);
  return (
    <ScrollView
      contentContainerStyle={styles.sections}
      refreshControl={<RefreshControl refreshing={false} onRefresh={reload} />}
    >
      <CheckoutProductSection data={product} offerPrice={offerPrice} />
      <VarkooDivider />
      <CheckoutDeliverySection data={selectedAddress} />
      <VarkooDivider />
      <CheckoutCouponSection
        data={selectedCouponCode?.couponCode}
        productId={product.id}
        removeCouponCode={() => dispatch(CheckoutActions.selectCouponCode(null))}
      />
      <VarkooDivider />
      {balance > 0 && (
        <>
          <CheckoutWalletSection data={product} offerPrice={offerPrice} />
          <VarkooDivider />
        </>
      )}
      <CheckoutPaymentOption data={paymentMethods} />
      <VarkooDivider />
      <CheckoutItemPriceSection data={product} offerPrice={offerPrice} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  sections: { flexGrow: 1, paddingTop: 16, paddingBottom: 12 },
});
