import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initalState } from './checkout-slice';

export const checkoutRootSelector = sliceSelector('checkout', initalState);

export const checkoutStateSelector = createStructuredSelector(
  fieldSelectors(checkoutRootSelector, {
    isLoading: 'isLoading',
    shippingPriceLoader: 'shippingPriceLoader',
    paymentLoading: 'paymentLoading',
    isOrdering: 'isOrdering',
    isLocked: 'isLocked',
    productDetail: 'productDetail',
    offer: 'offer',
    selectedAddress: 'selectedAddress',
    selectedCouponCode: 'selectedCouponCode',
    selectedDeliverySlot: 'selectedDeliverySlot',
    selectedPaymentMethod: 'selectedPaymentMethod',
    useWalletBalance: 'useWalletBalance',
    errorMessage: 'errorMessage',
    message: 'message',
    messageType: 'messageType',
    deliverySlots: 'deliverySlots',
    walletData: 'walletData',
    rateAndFeesData: 'rateAndFeesData',
    paymentMethods: 'paymentMethods',
    orderId: 'orderId',
    showWebview: 'showWebview',
    shippingFee: 'shippingFee',
    shippingError: 'shippingError',
    failedMessages: 'failedMessages',
    isOfferRefused: 'isOfferRefused',
  }),
);
