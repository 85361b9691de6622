import { createActions } from '#/core/base/actions';
import { createReducer, type Reducer } from '#/core/base/reducer';
import { noMessage, resetMessage, setMessage, type MessageState } from '#/core/base/slice-message';
import type {
  AddressRecord,
  Coupon,
  DeliverySlot,
  Id,
  PaymentMethod,
  ProductRecord,
  RatesAndFees,
  WalletBalance,
} from '#/core/records';

/** An accepted offer, as the marketplace keeps it. */
export interface OfferToPay {
  id: Id;
  price: number;
}

export interface CheckoutState extends MessageState {
  isLoading: boolean;
  shippingPriceLoader: boolean;
  paymentLoading: boolean;
  /**
   * Whether an order is on its way. The failure of any other request ends `paymentLoading`; only the order's own outcome
   * ends this, so that nobody orders twice.
   */
  isOrdering: boolean;
  /** This checkout waits for the outcome of its order, and goes on showing what was sent. */
  isLocked: boolean;
  productDetail: ProductRecord | null;
  /** What is paid in place of the product's price. */
  offer: OfferToPay | null;
  selectedAddress: AddressRecord | null;
  selectedCouponCode: Coupon | null;
  selectedDeliverySlot: DeliverySlot | null;
  selectedPaymentMethod: PaymentMethod | null;
  useWalletBalance: boolean;
  errorMessage: string;
  deliverySlots: DeliverySlot[];
  /** The wallet in the currency of the chosen country: one entry, or none. */
  walletData: WalletBalance[];
  rateAndFeesData: RatesAndFees | null;
  paymentMethods: PaymentMethod[];
  orderId: Id | null;
  showWebview: boolean;
  shippingFee: number | null;
  /** Set while the product can't be sent to the chosen address: why not, as far as the server tells. */
  shippingError: string | null;
  /** What the server said to each request of the set-up that failed. Not empty means that the set-up has failed. */
  failedMessages: (string | undefined)[];
  /** The buyer has no such offer to pay, and loading again is no use. */
  isOfferRefused: boolean;
}

/** What goes when the checkout closes. */
const choices = {
  paymentLoading: false,
  isLocked: false,
  offer: null,
  selectedAddress: null,
  selectedCouponCode: null,
  selectedDeliverySlot: null,
  selectedPaymentMethod: null,
  useWalletBalance: false,
  errorMessage: '',
  ...noMessage,
  deliverySlots: [],
  walletData: [],
  rateAndFeesData: null,
  paymentMethods: [],
  orderId: null,
  showWebview: false,
  shippingFee: null,
  shippingError: null,
} satisfies Partial<CheckoutState>;

export const initalState: CheckoutState = {
  ...choices,
  isLoading: false,
  shippingPriceLoader: false,
  isOrdering: false,
  productDetail: null,
  failedMessages: [],
  isOfferRefused: false,
};

export const { Creators: CheckoutActions, Types: CheckoutTypes } = createActions({
  /** Loads everything that the checkout of a product shows, or that of an offer. The price is what a link claims. */
  checkoutSetup: (productId: Id, offerId?: Id, offerPrice?: number | string) => ({
    productId,
    offerId,
    offerPrice,
  }),
  checkoutSetupComplete: (
    product: ProductRecord,
    deliverySlots: DeliverySlot[],
    walletData: WalletBalance[],
    fees: RatesAndFees,
    paymentMethods: PaymentMethod[],
    selectedAddress: AddressRecord | null,
    offer: OfferToPay | null = null,
  ) => ({ product, deliverySlots, walletData, fees, paymentMethods, selectedAddress, offer }),
  checkoutSetupFailed: (errorMessages: (string | undefined)[], isOfferRefused = false) => ({
    errorMessages,
    isOfferRefused,
  }),
  checkoutReset: () => ({}),

  // Single parts of the set-up
  setCheckoutProductDetail: (data: ProductRecord) => ({ data }),
  checkoutProductDetailRequest: (productId: Id) => ({ productId }),
  checkoutProductDetailRequestSuccess: (data: ProductRecord) => ({ data }),
  deliverySlotRequest: () => ({}),
  deliverySlotRequestSuccess: (data: DeliverySlot[]) => ({ data }),
  /** The wallet declares these two as well. Its worker loads it for both slices. */
  getUserWalletRequest: () => ({}),
  getUserWalletRequestSuccess: (data: WalletBalance[]) => ({ data }),
  getRateAndFeesRequest: () => ({}),
  getRateAndFeesRequestSuccess: (data: RatesAndFees) => ({ data }),
  getPaymentMethodsRequest: () => ({}),
  getPaymentMethodsRequestSuccess: (data: PaymentMethod[]) => ({ data }),

  /** Loads the saved addresses again and delivers to the default one. */
  checkoutAddressRequest: () => ({}),
  /** Asks whether the parcel can be sent to an area. */
  getShippingPriceRequest: (shippingMethodId?: Id, boxSizeId?: Id, areaId?: Id) => ({
    shippingMethodId,
    boxSizeId,
    areaId,
  }),
  getShippingPriceRequestSuccess: (data: number) => ({ data }),
  getShippingPriceRequestError: (data: string) => ({ data }),

  selectDeliveryAddress: (payload: AddressRecord) => ({ payload }),
  selectDeliverySlot: (payload: DeliverySlot) => ({ payload }),
  selectCouponCode: (payload: Coupon | null) => ({ payload }),
  selectPaymentMethod: (payload: PaymentMethod) => ({ payload }),
  unselectPaymentMethod: () => ({}),
  toggleWalletBalance: (payload: boolean) => ({ payload }),

  createNewOrderRequest: (
    productId: Id,
    shippingMethodId: Id | undefined,
    product: ProductRecord,
    paymentMethod: PaymentMethod,
  ) => ({ productId, shippingMethodId, product, paymentMethod }),
  createNewOrderRequestSuccess: (orderId: Id) => ({ orderId }),
  createNewOrderOfferRequest: (
    productId: Id,
    shippingMethodId: Id | undefined,
    offerId: Id,
    product: ProductRecord,
    offerPrice: number | undefined,
    paymentMethod: PaymentMethod,
  ) => ({ productId, shippingMethodId, offerId, product, offerPrice, paymentMethod }),
  createNewOrderOfferRequestSuccess: (orderId: Id) => ({ orderId }),
  /** The order has its outcome, whatever it is. */
  orderEnded: () => ({}),
  hideWebview: () => ({}),

  setMessage: (message: string, messageType?: string) => ({ message, messageType }),
  resetMessage: () => ({}),
  checkoutReducerRequestFail: (message?: string, showMessage?: boolean) => ({ message, showMessage }),
});

const setUp = () => ({ isLoading: true, failedMessages: [], isOfferRefused: false });
const ordering = () => ({ paymentLoading: true, isOrdering: true, isLocked: true });
const ordered = (_: CheckoutState, { orderId }: { orderId: Id }) => ({
  paymentLoading: false,
  orderId,
  showWebview: true,
});

const change = createReducer(initalState, CheckoutActions, {
  checkoutSetup: setUp,
  checkoutSetupComplete: (
    _,
    { product, deliverySlots, walletData, fees, paymentMethods, selectedAddress, offer },
  ) => ({
    isLoading: false,
    productDetail: product,
    deliverySlots,
    walletData,
    rateAndFeesData: fees,
    paymentMethods,
    selectedAddress,
    offer,
  }),
  checkoutSetupFailed: (_, { errorMessages, isOfferRefused }) => ({
    isLoading: false,
    failedMessages: errorMessages,
    isOfferRefused,
  }),
  checkoutReset: () => choices,

  setCheckoutProductDetail: (_, { data }) => ({ productDetail: data }),
  checkoutProductDetailRequest: setUp,
  checkoutProductDetailRequestSuccess: (_, { data }) => ({ productDetail: data, isLoading: false }),
  deliverySlotRequest: setUp,
  deliverySlotRequestSuccess: (_, { data }) => ({ isLoading: false, deliverySlots: data }),
  // Pages above the checkout load the wallet, too. A checkout that showed its skeleton meanwhile would then forget how the
  // buyer wants to pay.
  getUserWalletRequestSuccess: (_, { data }) => ({ walletData: data }),
  getRateAndFeesRequest: () => ({ isLoading: true }),
  getRateAndFeesRequestSuccess: (_, { data }) => ({ isLoading: false, rateAndFeesData: data }),
  getPaymentMethodsRequest: () => ({ isLoading: true }),
  getPaymentMethodsRequestSuccess: (_, { data }) => ({ isLoading: false, paymentMethods: data }),

  getShippingPriceRequest: () => ({ shippingPriceLoader: true, shippingError: null }),
  getShippingPriceRequestSuccess: (_, { data }) => ({
    shippingPriceLoader: false,
    shippingError: null,
    shippingFee: data,
  }),
  getShippingPriceRequestError: (_, { data }) => ({
    isLoading: false,
    shippingPriceLoader: false,
    shippingError: data,
  }),

  selectDeliveryAddress: (_, { payload }) => ({ selectedAddress: payload }),
  selectDeliverySlot: (_, { payload }) => ({ selectedDeliverySlot: payload }),
  selectCouponCode: (_, { payload }) => ({ selectedCouponCode: payload }),
  selectPaymentMethod: (_, { payload }) => ({ selectedPaymentMethod: payload }),
  unselectPaymentMethod: () => ({ selectedPaymentMethod: null }),
  toggleWalletBalance: (_, { payload }) => ({ useWalletBalance: payload }),

  createNewOrderRequest: ordering,
  createNewOrderRequestSuccess: ordered,
  createNewOrderOfferRequest: ordering,
  createNewOrderOfferRequestSuccess: ordered,
  orderEnded: () => ({ isOrdering: false, isLocked: false, paymentLoading: false }),
  hideWebview: () => ({ showWebview: false }),

  setMessage,
  resetMessage,
  checkoutReducerRequestFail: (_, { message, showMessage }) => ({
    isLoading: false,
    paymentLoading: false,
    errorMessage: message ?? '',
    message: (showMessage && message) || null,
  }),
});

const choosing: string[] = [
  CheckoutTypes.SELECT_DELIVERY_ADDRESS,
  CheckoutTypes.SELECT_DELIVERY_SLOT,
  CheckoutTypes.SELECT_COUPON_CODE,
  CheckoutTypes.SELECT_PAYMENT_METHOD,
  CheckoutTypes.UNSELECT_PAYMENT_METHOD,
  CheckoutTypes.TOGGLE_WALLET_BALANCE,
];

/** The address book and the coupons can lie above a checkout that has ordered already: what they choose comes too late. */
export const checkoutReducer: Reducer<CheckoutState> = (state, action) =>
  state?.isLocked && choosing.includes(action.type) ? state : change(state, action);
