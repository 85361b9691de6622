import { currencyOf } from '#/components/amount';
import { call, put, select, type Workflow } from '#/core/base/workflows';
import { explainToForm } from '#/core/explain-failure';
import { mayHaveArrived, recordWith } from '#/core/http/response';
import { navigateAbove, navigateReplace } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import { sendingScreen, type SendingPlace } from '#/core/navigation/sending-place';
import type { NewOrderRequest } from '#/core/records';
import { languageQuery } from '#/core/services/list-query';
import { newOrderOfferService, newOrderService } from '#/core/services/orders';
import { getProductDetailService } from '#/core/services/products';
import { ownCall } from '#/core/session/own-call';
import { selectAccessToken } from '#/core/session/root-selectors';
import { i18n } from '#/i18n/i18n';
import { showAlert } from '#/platform/alert';
import { amountInWords, amountsOf, roundOff, type Purchase } from './amounts';
import { checkoutStateSelector } from './checkout-selectors';
import { CheckoutActions } from './checkout-slice';
import { warnOfPayment } from './open-payments';

type ProductOrder = ReturnType<typeof CheckoutActions.createNewOrderRequest>;
type OfferOrder = ReturnType<typeof CheckoutActions.createNewOrderOfferRequest>;
type Payment = MainRoutes['PaymentWebview'];

/**
 * The price of an order and the lower one that the checkout has shown, as texts; nothing if it isn't lower. What the
 * wallet pays is part of both.
 */
function* risenPrice(
  price: number,
  { productDetail: product, offerPrice }: Payment,
  coupon: Purchase['coupon'],
): Workflow<{ value2: string; value3: string } | undefined> {
  const { digitsAfterDecimal: decimals = 0, symbol } = (yield* select(currencyOf, product.currency)) ?? {};
  const { total } = amountsOf({ product, offerPrice, coupon, balance: 0, usesWallet: false, decimals });
  const written = (amount: number) => amountInWords(i18n.t, amount, decimals, symbol);
  return Number(roundOff(price, decimals)) > total
    ? { value2: written(price), value3: written(total) }
    : undefined;
}

/**
 * Asks a buyer who would pay more than the checkout has shown, or who has left it and may be buying something else by now.
 * Whatever is open then stays below the payment. It must be a question and not a mere message, since nothing else leads to
 * this payment. Without it the order stays unpaid, and takes nothing from the wallet either.
 */
function askToPay(payment: Payment, checkout: SendingPlace, risen?: object) {
  const text = (key: string) => i18n.t(key, { ns: 'product', value: payment.productDetail.title, ...risen });
  const question = risen ? 'price_has_risen' : 'order_waits_for_payment';
  showAlert(text(question), text(`${question}_hint`), [
    { text: text('dont_pay'), style: 'cancel' },
    {
      text: text('pay_now'),
      onPress: () =>
        checkout.isInFront()
          ? navigateReplace('PaymentWebview', payment)
          : navigateAbove('PaymentWebview', payment),
    },
  ]);
}

/** Shows the price that the item has now in the checkout, unless that has made way for another one. */
function* renewPrice({ productDetail }: Payment): Workflow {
  const answer = yield* call(getProductDetailService, productDetail.id, languageQuery());
  const product = recordWith('id', 'salePrice')(answer);
  const { isLocked } = yield* select(checkoutStateSelector);
  if (product.ok && isLocked) yield* put(CheckoutActions.setCheckoutProductDetail(product.data));
}

/** Orders the product, or what an accepted offer was about, and leads the buyer to the payment page. */
export function* newOrderSaga(action: ProductOrder | OfferOrder): Workflow {
  const checkout = sendingScreen();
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
      const { id: orderId, price } = answer.data;
      yield* put(CheckoutActions.createNewOrderRequestSuccess(orderId));
      const payment = {
        orderId,
        productDetail: action.product,
        selectedPaymentMethod: action.paymentMethod,
        accessToken,
        ...(offer && { offerPrice: offer.offerPrice }),
      };
      const risen = yield* risenPrice(price, payment, selectedCouponCode);
      if (risen) yield* renewPrice(payment);
      if (checkout.isInFront() && !risen) {
        navigateReplace('PaymentWebview', payment);
        return;
      }
      // Under another page, the checkout would offer to order the same once more.
      const { isLocked } = yield* select(checkoutStateSelector);
      if (isLocked && !checkout.isInFront()) checkout.close();
      askToPay(payment, checkout, risen);
    } else if (mayHaveArrived(answer)) {
      warnOfPayment();
    } else {
      const isShown = checkout.isInFront();
      yield* put(CheckoutActions.checkoutReducerRequestFail(explainToForm(answer, isShown), isShown));
    }
  } finally {
    yield* put(CheckoutActions.orderEnded());
  }
}
