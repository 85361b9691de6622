import { put, select, type Workflow } from '#/core/base/workflows';
import { explainToForm, flashUnconfirmed } from '#/core/explain-failure';
import { mayHaveArrived, recordWith } from '#/core/http/response';
import { screenInFront } from '#/core/navigation/in-front';
import { navigateAbove, navigateReplace } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import type { NewOrderRequest } from '#/core/records';
import { newOrderOfferService, newOrderService } from '#/core/services/orders';
import { ownCall } from '#/core/session/own-call';
import { selectAccessToken } from '#/core/session/root-selectors';
import { i18n } from '#/i18n/i18n';
import { showAlert } from '#/platform/alert';
import { checkoutStateSelector } from './checkout-selectors';
import { CheckoutActions } from './checkout-slice';

type ProductOrder = ReturnType<typeof CheckoutActions.createNewOrderRequest>;
type OfferOrder = ReturnType<typeof CheckoutActions.createNewOrderOfferRequest>;

/**
 * Asks a buyer who has left the checkout, and may be buying something else by now. Whatever is open stays below the
 * payment. It must be a question and not a mere message, since nothing else leads to this payment.
 */
function offerPayment(payment: MainRoutes['PaymentWebview']) {
  const text = (key: string) => i18n.t(key, { ns: 'product', value: payment.productDetail.title });
  showAlert(text('order_waits_for_payment'), text('order_waits_for_payment_hint'), [
    { text: text('dont_pay'), style: 'cancel' },
    { text: text('pay_now'), onPress: () => navigateAbove('PaymentWebview', payment) },
  ]);
}

/** Orders the product, or what an accepted offer was about, and leads the buyer to the payment page. */
export function* newOrderSaga(action: ProductOrder | OfferOrder): Workflow {
  const isStillThere = screenInFront();
  const offer = 'offerId' in action ? action : undefined;
  try {
    const { selectedAddress, selectedCouponCode, useWalletBalance } = yield* select(checkoutStateSelector);
    const accessToken = yield* select(selectAccessToken());
    // The screen asks for an address before it orders.
    if (!selectedAddress || !accessToken) return;
    const body: NewOrderRequest = {
      quantity: 1,
      billingAddress: { ...selectedAddress },
      shippingAddress: { ...selectedAddress },
      ...(offer ? { offerId: offer.offerId } : { productId: action.productId }),
      shippingMethodId: action.shippingMethodId,
      useWallet: useWalletBalance,
      ...(selectedCouponCode && { discountCoupon: selectedCouponCode.couponCode }),
    };
    const answer = recordWith('id')(
      yield* ownCall(() => (offer ? newOrderOfferService(body) : newOrderService(body))),
    );
    if (answer.ok) {
      const orderId = answer.data.id;
      yield* put(CheckoutActions.createNewOrderRequestSuccess(orderId));
      const payment = {
        orderId,
        productDetail: action.product,
        selectedPaymentMethod: action.paymentMethod,
        accessToken,
        ...(offer && { offerPrice: offer.offerPrice }),
      };
      if (isStillThere()) navigateReplace('PaymentWebview', payment);
      else offerPayment(payment);
    } else if (mayHaveArrived(answer)) {
      flashUnconfirmed('order_unconfirmed', 'product');
    } else {
      const isShown = isStillThere();
      yield* put(CheckoutActions.checkoutReducerRequestFail(explainToForm(answer, isShown), isShown));
    }
  } finally {
    yield* put(CheckoutActions.orderEnded());
  }
}
