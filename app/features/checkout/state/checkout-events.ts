import { adjustEvent } from '#/core/base/constants';
import type { AddressRecord, Coupon, Id, PaymentMethod, ProductRecord } from '#/core/records';
import { useAdjust } from '#/device/attribution';
import { FacebookEvent, FacebookPurchaseEvent, webEngageLogEvent } from '#/device/marketing';
import { adPurchase, productAttributes } from '#/features/product/state/product-events';
import { i18n } from '#/i18n/i18n';
import { analytics } from '#/platform/analytics';
import { sessionRecording } from '#/platform/session-recording';
import { offerPriceOf } from './amounts';

/** What the outside services hear of a purchase. None of them may disturb whoever is paying. */
const report = (tell: () => unknown) => {
  void (async () => {
    try {
      await tell();
    } catch {
      // Whoever counts purchases learns of this one by the order.
    }
  })();
};

const about = (product: ProductRecord | null) => ({
  productId: product?.id,
  productTitle: product?.title,
});

/** The checkout has closed, or has given way to the payment page. */
export const logCheckoutClosed = (product: ProductRecord | null) =>
  report(() => analytics.event('removed_checkout_screen', about(product)));

/** The buyer has left the payment page before it had a result. */
export const logPaymentLeft = (product: ProductRecord) =>
  report(() => analytics.event('removed_payment_web_view_without_action', about(product)));

interface StartedCheckout {
  product: ProductRecord;
  offerPrice?: number;
  address: AddressRecord;
  coupon: Coupon | null;
  method: PaymentMethod;
  usesWallet: boolean;
}

/** The buyer has pressed "proceed to pay", and the order is being made. */
export function logCheckoutStarted(started: StartedCheckout) {
  const { product, offerPrice, address, coupon, method, usesWallet } = started;
  report(() => {
    sessionRecording.event('proceed to pay click');
    FacebookEvent('Checkout Initiated');
    webEngageLogEvent('Checkout Initiated', {
      language: i18n.language,
      country: product.country,
      productId: product.id,
      ...productAttributes(product, 'checkout'),
      'Product Price': offerPrice ?? Number(product.sellerPrice),
      'Delivery Address': address,
      'Delivery Area': address.area?.name,
      'Delivery City': address.city?.name,
      Coupon: coupon,
      'Payment Method': method.name,
      'Wallet Balance Used': usesWallet,
    });
  });
}

export interface Payment {
  orderId: Id;
  productDetail: ProductRecord;
  selectedPaymentMethod: PaymentMethod;
  offerPrice?: number;
}

const amountOf = ({ productDetail, offerPrice }: Payment) =>
  offerPriceOf(offerPrice) ?? Number(productDetail.salePrice);

export function logPaymentDone(payment: Payment) {
  const { orderId, productDetail: product, selectedPaymentMethod } = payment;
  const { currency = '', brand, category, seller, slug } = product;
  const amount = amountOf(payment);
  report(() => {
    useAdjust.trackRevenueEvent(adjustEvent.revenue, amount, selectedPaymentMethod.currency ?? '', orderId);
    useAdjust.trackEvent(adjustEvent.successful_payment);
    const values = adPurchase(product, amount);
    FacebookEvent('Purchase', values);
    FacebookPurchaseEvent(Math.trunc(amount), currency, values);
    webEngageLogEvent('Checkout Completed', {
      Language: i18n.language,
      ...productAttributes(product, 'checkout'),
      Purchased: amount,
      'Product Country': product.country,
    });
    const item = {
      item_brand: brand?.name,
      item_category: category?.name,
      item_id: product.id,
      item_list_id: seller?.id,
      item_list_name: seller?.name,
      item_name: slug,
      price: amount,
      quantity: 1,
    };
    return analytics.event('purchase', { value: amount, currency, items: [item] });
  });
}

export function logPaymentFailed(payment: Payment) {
  const { productDetail: product, selectedPaymentMethod: method } = payment;
  report(() => {
    useAdjust.trackEvent(adjustEvent.payment_fail);
    FacebookEvent('Checkout Failed');
    webEngageLogEvent('Checkout Failed', {
      productId: product.id,
      ...productAttributes(product, 'checkout'),
      'Product Price': Number(product.sellerPrice),
      Purchased: amountOf(payment),
    });
    return analytics.event('payment_failed', {
      ...about(product),
      paymentId: method.id,
      paymentMethod: method.name,
    });
  });
}
