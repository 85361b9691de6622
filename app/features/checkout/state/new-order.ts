import { currencyOf } from '#/components/amount';
import { put, select, type Workflow } from '#/core/base/workflows';
import { explainToForm } from '#/core/explain-failure';
import { mayHaveArrived, recordWith, serverMessage } from '#/core/http/response';
import { navigateAbove, navigateReplace, navigationRef } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import { sendingScreen } from '#/core/navigation/sending-place';
import type { AddressRecord, Id, NewOrderRequest, ProductRecord } from '#/core/records';
import { newOrderOfferService, newOrderService } from '#/core/services/orders';
import { ownCall } from '#/core/session/own-call';
import { selectAccessToken } from '#/core/session/root-selectors';
import { priceToPay } from '#/features/product/state/price-to-pay';
import { i18n } from '#/i18n/i18n';
import type { TextValues } from '#/i18n/translate';
import { showAlert } from '#/platform/alert';
import { amountInWords, amountsAt, type Choices } from './amounts';
import { checkoutStateSelector } from './checkout-selectors';
import { CheckoutActions } from './checkout-slice';
import { beginPayment, warnOfPayment } from './open-payments';

type ProductOrder = ReturnType<typeof CheckoutActions.createNewOrderRequest>;
type OfferOrder = ReturnType<typeof CheckoutActions.createNewOrderOfferRequest>;
type Payment = MainRoutes['PaymentWebview'];

/**
 * The item with the price at which it has been ordered, if that is higher than the one that the checkout has shown. The
 * order's own price doesn't tell: it can be the one before the coupon or after it.
 */
function dearerItem(shown: ProductRecord, ordered: ProductRecord | undefined): ProductRecord | undefined {
  const isDearer = ordered && Number(priceToPay(ordered)) > Number(priceToPay(shown));
  if (!isDearer) return undefined;
  const { salePrice, discountedPrice } = ordered;
  return { ...shown, salePrice, discountedPrice };
}

/** An address in a few words, which tell it from the buyer's other ones. */
const addressInWords = ({ label, building, street, area, city }: AddressRecord) =>
  [label || building, street, (area ?? city)?.name]
    .filter(Boolean)
    .join(i18n.language === 'ar' ? '، ' : ', ');

/** Whether a checkout of this item is in front. A buyer who was tired of waiting can have opened it anew. */
function isAtCheckoutOf({ id }: ProductRecord) {
  const front = navigationRef.getCurrentRoute() as { name: string; params?: { productId?: Id } } | undefined;
  return front?.name === 'Checkout' && front.params?.productId === id;
}

/**
 * Asks a buyer who would pay more than the checkout has shown (`shown`), or who has left it and may be buying something
 * else by now, or the same for another address. Whatever is open then stays below the payment, except for a checkout that
 * would sell the same once more. It must be a question and not a mere message, since nothing else leads to this payment.
 * Without it the order stays unpaid, and takes nothing from the wallet either.
 */
function* askToPay(
  payment: Payment,
  choices: Choices,
  address: AddressRecord,
  shown?: ProductRecord,
): Workflow {
  const { productDetail: product, offerPrice } = payment;
  const currency = yield* select(currencyOf, product.currency);
  const money = (amount: number) =>
    amountInWords(i18n.t, amount, currency?.digitsAfterDecimal ?? 0, currency?.symbol);
  const text = (key: string, values?: TextValues) => i18n.t(key, { ns: 'product', ...values });
  const question = shown ? 'price_has_risen' : 'order_waits_for_payment';
  const reason = text(`${question}_hint`, {
    value: product.title,
    ...(shown && { value2: money(priceToPay(product)), value3: money(priceToPay(shown)) }),
  });
  const { toPay } = amountsAt(choices, product, offerPrice, currency);
  const terms = text('order_terms', { value: addressInWords(address), value2: money(toPay) });
  showAlert(text(question), `${reason} ${terms}`, [
    { text: text('dont_pay'), style: 'cancel' },
    {
      text: text('pay_now'),
      onPress: () =>
        isAtCheckoutOf(product)
          ? navigateReplace('PaymentWebview', payment)
          : navigateAbove('PaymentWebview', payment),
    },
  ]);
}

/** Orders the product, or what an accepted offer was about, and leads the buyer to the payment page. */
export function* newOrderSaga(action: ProductOrder | OfferOrder): Workflow {
  const checkout = sendingScreen();
  const offer = 'offerId' in action ? action : undefined;
  try {
    const choices = yield* select(checkoutStateSelector);
    const { selectedAddress, selectedCouponCode, useWalletBalance } = choices;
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
      const { id: orderId, productDetails } = answer.data;
      yield* put(CheckoutActions.createNewOrderRequestSuccess(orderId));
      // An accepted offer keeps its price.
      const dearer = offer ? undefined : dearerItem(action.product, productDetails);
      const payment = {
        orderId,
        productDetail: dearer ?? action.product,
        selectedPaymentMethod: action.paymentMethod,
        accessToken,
        ...(offer && { offerPrice: offer.offerPrice }),
      };
      if (checkout.isInFront() && !dearer) {
        navigateReplace('PaymentWebview', payment);
        return;
      }
      // A checkout that has been opened since isn't locked, and keeps its own item.
      const { isLocked } = yield* select(checkoutStateSelector);
      if (isLocked && dearer) yield* put(CheckoutActions.setCheckoutProductDetail(dearer));
      // Under another page, the checkout would offer to order the same once more.
      if (isLocked && !checkout.isInFront()) checkout.close();
      yield* askToPay(payment, choices, selectedAddress, dearer && action.product);
      return;
    }
    const mayBeOrdered = mayHaveArrived(answer);
    if (mayBeOrdered) {
      // The warning comes back with the buyer, if the session or the app ends before they have read it.
      beginPayment();
      warnOfPayment();
    }
    // A server that breaks down may still say why.
    if (!mayBeOrdered || serverMessage(answer)) {
      const isShown = checkout.isInFront();
      yield* put(CheckoutActions.checkoutReducerRequestFail(explainToForm(answer, isShown), isShown));
    }
  } finally {
    yield* put(CheckoutActions.orderEnded());
  }
}
