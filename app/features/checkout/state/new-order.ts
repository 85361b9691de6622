import { put, select } from 'typed-redux-saga';
import type { Workflow } from '#/core/base/workflows';
import { explainToForm } from '#/core/explain-failure';
import { showFlashMessage } from '#/core/flash-messages';
import { mayHaveArrived, recordWith } from '#/core/http/response';
import { screenInFront } from '#/core/navigation/in-front';
import { navigateAbove, navigateReplace } from '#/core/navigation/navigation-service';
import type { NewOrderRequest } from '#/core/records';
import { newOrderOfferService, newOrderService } from '#/core/services/products';
import { ownCall } from '#/core/session/own-call';
import { selectAccessToken } from '#/core/session/root-selectors';
import { checkoutStateSelector } from './checkout-selectors';
import { CheckoutActions } from './checkout-slice';

type ProductOrder = ReturnType<typeof CheckoutActions.createNewOrderRequest>;
type OfferOrder = ReturnType<typeof CheckoutActions.createNewOrderOfferRequest>;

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
      // The buyer may have left the checkout. Whatever is open then stays below the payment.
      const openPayment = isStillThere() ? navigateReplace : navigateAbove;
      openPayment('PaymentWebview', {
        orderId,
        productDetail: action.product,
        selectedPaymentMethod: action.paymentMethod,
        accessToken,
        ...(offer && { offerPrice: offer.offerPrice }),
      });
    } else if (mayHaveArrived(answer)) {
      showFlashMessage({
        type: 'warning',
        message: 'order_unconfirmed',
        description: 'order_unconfirmed_hint',
        ns: 'product',
        autoHide: false,
      });
    } else {
      const isShown = isStillThere();
      yield* put(CheckoutActions.checkoutReducerRequestFail(explainToForm(answer, isShown), isShown));
    }
  } finally {
    yield* put(CheckoutActions.orderEnded());
  }
}
