import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { Loader, ScrolledContainer } from '#/components/basic';
import { MessageModal } from '#/components/composite';
import type { StoreState } from '#/core/base/selectors';
import { navigateReplace } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import { useLeaving } from '#/core/navigation/use-leaving';
import { paymentPage } from '#/core/services/products';
import { useSlice } from '#/core/store/use-slice';
import { logPaymentDone, logPaymentFailed, logPaymentLeft } from '#/features/checkout/state/checkout-events';
import { resultsOf } from '#/features/checkout/state/payment-outcome';
import {
  paymentWebviewRootSelector,
  paymentWebviewStateSelector,
} from '#/features/checkout/state/payment-webview-selectors';
import {
  PaymentWebviewActions,
  paymentResults,
  paymentWebviewReducer,
} from '#/features/checkout/state/payment-webview-slice';
import { useTranslation } from '#/i18n/use-translation';
import { EmbeddedPage } from '#/platform/embedded-page';
import type { PageVisit } from '#/platform/embedded-page-props';
import { KeyboardAvoidingView } from '#/platform/keyboard-avoiding-view';

/** The marketplace's own page takes the payment. The app reads the outcome from where that page leads. */
export default function PaymentWebviewScreen() {
  useSlice('paymentWebview', paymentWebviewReducer);
  const dispatch = useDispatch();
  const store = useStore<StoreState>();
  const t = useTranslation();
  const { params } = useRoute<RouteProp<MainRoutes, 'PaymentWebview'>>();
  const { orderId, productDetail, selectedPaymentMethod, accessToken } = params;
  const { isLoading, message, messageType } = useSelector(paymentWebviewStateSelector);

  // Before the first frame: the result of the last payment would pass for that of this one.
  useLayoutEffect(() => {
    dispatch(PaymentWebviewActions.resetMessage());
    dispatch(PaymentWebviewActions.setPaymentLoading(true));
    return () => void dispatch(PaymentWebviewActions.resetMessage());
  }, [dispatch]);

  useLeaving(() => {
    if (!message) logPaymentLeft(productDetail);
  });

  const handleNavigationStateChange = (visit: PageVisit) => {
    // The page can report again before this screen is drawn anew, so the store is asked.
    const current = paymentWebviewRootSelector(store.getState());
    if (visit.loading !== current.isLoading) dispatch(PaymentWebviewActions.setPaymentLoading(visit.loading));
    if (current.message) return;
    for (const result of resultsOf(visit)) {
      dispatch(PaymentWebviewActions.setMessage(result, paymentResults[result]));
      const log = result === 'payment_failed' ? logPaymentFailed : logPaymentDone;
      log(params);
    }
  };
  const showOrder = () => {
    navigateReplace('OrderDetail', { orderId });
    dispatch(PaymentWebviewActions.resetMessage());
  };

  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <KeyboardAvoidingView style={styles.page}>
        <EmbeddedPage
          title={t('payment')}
          address={paymentPage(orderId, selectedPaymentMethod.id, accessToken)}
          onVisit={handleNavigationStateChange}
        />
      </KeyboardAvoidingView>
      <Loader isVisible={isLoading} />
      {/* Closing it replaces the screen in front, which can be another one by then. */}
      <MessageModal
        visible={message !== null}
        visibleFun={showOrder}
        message={message}
        intlType="product"
        type={messageType}
      />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, paddingTop: 0 } });
