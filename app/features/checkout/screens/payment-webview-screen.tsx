import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useIsFocused, useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { Loader, ScrolledContainer } from '#/components/basic';
import { MessageModal } from '#/components/composite';
import { navigateReplace } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import { useLeaving } from '#/core/navigation/use-leaving';
import { paymentPage } from '#/core/services/orders';
import { useViewerId } from '#/core/session/use-viewer-id';
import { useSlice } from '#/core/store/use-slice';
import { CheckoutFailure } from '#/features/checkout/components/checkout-failure';
import { logPaymentDone, logPaymentFailed, logPaymentLeft } from '#/features/checkout/state/checkout-events';
import { beginPayment, endPayments, warnOfPayment } from '#/features/checkout/state/open-payments';
import { resultsOf } from '#/features/checkout/state/payment-outcome';
import { paymentWebviewStateSelector } from '#/features/checkout/state/payment-webview-selectors';
import {
  PaymentWebviewActions,
  paymentResults,
  paymentWebviewReducer,
  type PaymentResult,
} from '#/features/checkout/state/payment-webview-slice';
import { useTranslation } from '#/i18n/use-translation';
import { EmbeddedPage } from '#/platform/embedded-page';
import type { PageVisit } from '#/platform/embedded-page-props';
import { KeyboardAvoidingPage } from '#/platform/keyboard-avoiding-view';
import { sessionRecording } from '#/platform/session-recording';

/** The marketplace's own page takes the payment. The app reads the outcome from where that page leads. */
export default function PaymentWebviewScreen() {
  useSlice('paymentWebview', paymentWebviewReducer);
  const dispatch = useDispatch();
  const t = useTranslation();
  const { params } = useRoute<RouteProp<MainRoutes, 'PaymentWebview'>>();
  const { orderId, productDetail, selectedPaymentMethod, accessToken } = params;
  const { isLoading, message, messageType } = useSelector(paymentWebviewStateSelector);
  const isFocused = useIsFocused();
  const viewerId = useViewerId();
  const [result, setResult] = useState<PaymentResult | null>(null);
  const [hasFailed, setHasFailed] = useState(false);
  /** The page can report again before this screen is drawn anew. */
  const hasResult = useRef(false);

  const setLoading = (isOn: boolean) => dispatch(PaymentWebviewActions.setPaymentLoading(isOn));
  useLayoutEffect(() => {
    dispatch(PaymentWebviewActions.setPaymentLoading(true));
    // The screen below can be that of another payment.
    return () => void dispatch(PaymentWebviewActions.setPaymentLoading(false));
  }, [dispatch]);

  useEffect(() => beginPayment(orderId), [orderId]);
  useLayoutEffect(() => sessionRecording.hide(), []);

  // Every checkout and payment page shows this message. One that is open above would take the result for its own.
  useLayoutEffect(() => {
    if (!isFocused || !result) return;
    dispatch(PaymentWebviewActions.setMessage(result, paymentResults[result]));
    return () => void dispatch(PaymentWebviewActions.resetMessage());
  }, [dispatch, isFocused, result]);

  useLeaving(() => {
    if (hasResult.current) return;
    logPaymentLeft(productDetail);
    // The bank may be about to take the money. Whose session has ended is warned at the next login.
    if (viewerId) warnOfPayment(orderId);
  });

  const handleNavigationStateChange = (visit: PageVisit) => {
    setLoading(visit.loading);
    if (hasResult.current) return;
    for (const found of resultsOf(visit)) {
      hasResult.current = true;
      setResult(found);
      endPayments(orderId);
      if (found === 'payment_failed') logPaymentFailed(params);
      else logPaymentDone(params);
    }
  };
  const loadAgain = () => {
    setHasFailed(false);
    setLoading(true);
  };

  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <KeyboardAvoidingPage style={styles.page}>
        {hasFailed ? (
          // Nothing else leads back to this payment.
          <CheckoutFailure
            title="payment_page_failed"
            hint="payment_page_failed_hint"
            onRefresh={loadAgain}
          />
        ) : (
          <EmbeddedPage
            opensOnce
            title={t('payment')}
            address={paymentPage(orderId, selectedPaymentMethod.id, accessToken)}
            onVisit={handleNavigationStateChange}
            onFail={() => {
              setHasFailed(true);
              setLoading(false);
            }}
          />
        )}
      </KeyboardAvoidingPage>
      <Loader isVisible={isLoading} />
      {/* No `SliceMessage`: closing it leads to the order after a failure, too, and the message goes with this screen. */}
      <MessageModal
        visible={message !== null}
        visibleFun={() => {
          // The order's page shares the message, and would tell it again.
          dispatch(PaymentWebviewActions.resetMessage());
          navigateReplace('OrderDetail', { orderId });
        }}
        message={message}
        intlType="product"
        type={messageType}
      />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, paddingTop: 0 } });
