import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { AnyAction } from '#/core/base/reducer';
import { flashMessages } from '#/core/flash-messages';
import { navigateAbove, navigateReplace } from '#/core/navigation/navigation-service';
import { PreferenceActions } from '#/core/preference/preference-slice';
import type { AddressRecord, PaymentMethod, ProductRecord } from '#/core/records';
import { RootScreenActions } from '#/core/session/root-slice';
import { WalletActions } from '#/features/wallet/state/wallet-slice';
import { i18n } from '#/i18n/i18n';
import { showAlert } from '#/platform/alert';
import { startApp } from '#/testing/app';
import { countryRecord } from '#/testing/records';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { checkoutStateSelector } from './checkout-selectors';
import { CheckoutActions, checkoutReducer } from './checkout-slice';

vi.mock('#/platform/alert', () => ({ showAlert: vi.fn() }));
const front = vi.hoisted(() => ({ name: 'Checkout', key: '', params: undefined as object | undefined }));
const closing = vi.hoisted(() => vi.fn());
vi.mock('#/core/navigation/navigation-service', () => ({
  navigateReplace: vi.fn(),
  navigateAbove: vi.fn(),
  navigationRef: {
    isReady: () => true,
    getCurrentRoute: () => ({ ...front }),
    getRootState: () => ({ key: 'root', routes: [{ key: 'home' }, { key: 'checkout' }, { key: 'product' }] }),
    dispatch: closing,
  },
}));
beforeEach(
  () => void Object.assign(front, { name: 'Checkout', key: 'checkout', params: { productId: 'lamp' } }),
);
afterEach(() => {
  vi.clearAllMocks();
  for (const { id } of flashMessages.all()) flashMessages.remove(id);
});

const lamp: ProductRecord = {
  id: 'lamp',
  title: 'Lamp',
  salePrice: 50,
  discountedPrice: 50,
  shippingMethodId: 'courier',
  boxSizeId: 'small',
};
const home: AddressRecord = { id: 'home', areaId: 'salmiya', city: { id: 'c', name: 'Hawally' } };
const office: AddressRecord = { id: 'office', areaId: 'sharq', default: true };
const knet: PaymentMethod = { id: 'k', name: 'KNET' };

const address = 'GET api/Users/u/address';
const shipping = 'GET api/Settings/shipping-price';
const newOrder = 'POST api/Orders/new-order';
const newOfferOrder = 'POST api/Orders/offer/new-order';
const inputs = {
  'GET api/Products/lamp': lamp,
  'GET api/Settings/delivery-slots': [],
  'GET api/Users/u/wallet': [
    { currency: 'SAR', amount: 90 },
    { currency: 'KWD', amount: 10 },
  ],
  'GET api/Settings/rates-and-fees': { taxRate: 0 },
  'GET api/Settings/payment-methods': [knet],
  [address]: [home, office],
};

async function start(answers: Record<string, Answer> = {}, isGuest = false) {
  const app = await startApp({
    answers: { ...inputs, ...answers },
    slices: { checkout: checkoutReducer },
    user: isGuest ? undefined : { id: 'u' },
  });
  const kuwait = { ...countryRecord('KW'), currency: [{ code: 'KWD', symbol: 'KD', digitsAfterDecimal: 3 }] };
  await app.dispatch(PreferenceActions.selectedCountry(kuwait));
  return { ...app, state: () => app.read(checkoutStateSelector) };
}

const setUp = CheckoutActions.checkoutSetup('lamp');
const pay = CheckoutActions.createNewOrderRequest('lamp', 'courier', lamp, knet);
const payOffer = CheckoutActions.createNewOrderOfferRequest('lamp', 'courier', 'o7', lamp, 40, knet);
const atCheckout = [CheckoutActions.selectDeliveryAddress(home)];
const messages = () => flashMessages.all().map(({ type, message }) => ({ type, message }));
const noAnswer = () => {
  throw new TypeError('Failed to fetch');
};

it('loads what the checkout shows, for the default address and the money of the country', async () => {
  const { dispatch, state } = await start();
  await dispatch(setUp);
  expect(state()).toMatchObject({
    isLoading: false,
    failedMessages: [],
    productDetail: lamp,
    selectedAddress: office,
    walletData: [{ currency: 'KWD', amount: 10 }],
    paymentMethods: [knet],
  });
});

it('asks for the names of item and payment methods in the language of the buyer', async () => {
  const asked: (string | null)[] = [];
  const named = (answer: unknown) => (request: { query: URLSearchParams }) => {
    asked.push(request.query.get('lang'));
    return answer;
  };
  const { dispatch } = await start({
    'GET api/Products/lamp': named(lamp),
    'GET api/Settings/payment-methods': named([knet]),
  });
  await i18n.changeLanguage('ar');
  await dispatch(setUp);
  await i18n.changeLanguage('en');
  expect(asked).toEqual(['ar', 'ar']);
});

const offer = { id: 'o7', price: 40, productId: 'lamp', status: 'accepted' };
it.each<[string, string | undefined, Answer, object]>([
  ['its own price', '40.000', offer, { offer, failedMessages: [] }],
  ['no price', undefined, offer, { offer, failedMessages: [] }],
  ['another price', '5', offer, { offer: null, isOfferRefused: true }],
  ['another product', '40', { ...offer, productId: 'phone' }, { offer: null, isOfferRefused: true }],
  ['an offer that waits for its seller', '40', { ...offer, status: 'active' }, { isOfferRefused: true }],
  ['an offer of somebody else', '40', refusal(404), { offer: null, isOfferRefused: true }],
  ['a server that broke down', '40', refusal(500), { offer: null, isOfferRefused: false }],
])('believes the marketplace about an offer, and not a link with %s', async (_, price, answer, outcome) => {
  const { dispatch, state } = await start({ 'GET api/Users/u/offers/o7': answer });
  await dispatch(CheckoutActions.checkoutSetup('lamp', 'o7', price));
  expect(state()).toMatchObject({ isLoading: false, ...outcome });
  expect(state().failedMessages.length > 0).toBe(state().offer === null);
});

it.each([
  ['no default', [home, { ...office, default: false }], home],
  ['two defaults', [home, office, { ...home, default: true }], office],
  ['no address at all', [], null],
])('delivers by default with %s', async (_, saved, chosen) => {
  const { dispatch, state } = await start({ [address]: saved });
  await dispatch(setUp);
  expect(state()).toMatchObject({ selectedAddress: chosen, failedMessages: [] });
});

it.each<[string, Record<string, Answer>, unknown[], boolean?]>([
  ['one refusal', { 'GET api/Settings/payment-methods': refusal(500, 'Not now') }, ['Not now']],
  ['no answer', { [address]: noAnswer }, [undefined]],
  ['an answer of another shape', { 'GET api/Products/lamp': 'a page' }, [undefined]],
  ['a guest', {}, [undefined, undefined], true],
])('has failed with %s, and loads again when asked', async (_, answers, failedMessages, isGuest) => {
  const { dispatch, state, calls } = await start(answers, isGuest);
  await dispatch(setUp);
  expect(state()).toMatchObject({ isLoading: false, failedMessages, productDetail: null });
  if (isGuest) expect(calls.filter((call) => call.includes('api/Users'))).toEqual([]);
  await dispatch(setUp);
  expect(calls.filter((call) => call === 'GET api/Products/lamp')).toHaveLength(2);
});

const gone = () => refusal(404, 'No such product', 'NOT_FOUND');
const soldOut = { ...lamp, currentStock: 0, sold: true };
const itsPage = [['ProductDetail', { productId: 'lamp' }]];
it.each<[string, () => unknown, string, unknown[]]>([
  ['shows the page of a product that is gone', gone, 'checkout', itsPage],
  ['shows the page of one that is sold out', () => soldOut, 'checkout', itsPage],
  ['stays where the stock is not known', () => ({ ...lamp, sold: false }), 'checkout', []],
  [
    'stays where the last piece may be kept for this buyer',
    () => ({ ...lamp, currentStock: 0 }),
    'checkout',
    [],
  ],
  ['moves nobody who has left', () => soldOut, 'home', []],
])('%s', async (_, product, key, moves) => {
  const late = later();
  const { dispatch, state } = await start({ 'GET api/Products/lamp': late.wait });
  await dispatch(setUp);
  front.key = key;
  late.answer(product());
  await settled();
  expect(vi.mocked(navigateReplace).mock.calls).toEqual(moves);
  // Nobody who comes back later finds a way to pay for what is sold.
  const isPayable = key === 'checkout' && moves.length === 0;
  expect(state().failedMessages).toHaveLength(isPayable ? 0 : 1);
});

it('lets the buyer pay for an accepted offer, for which the last piece may be kept', async () => {
  const answers = { 'GET api/Users/u/offers/o7': offer, 'GET api/Products/lamp': soldOut };
  const { dispatch, state } = await start(answers);
  await dispatch(CheckoutActions.checkoutSetup('lamp', 'o7', '40'));
  expect(state()).toMatchObject({ offer, failedMessages: [] });
  expect(navigateReplace).not.toHaveBeenCalled();
});

it('tells of an address that the parcel can not go to, until another one is checked', async () => {
  const { dispatch, state, answers } = await start({ [shipping]: refusal(404, 'Too far') });
  const ask = CheckoutActions.getShippingPriceRequest('courier', 'small', 'sharq');
  await dispatch(ask);
  expect(state().shippingError).toBe('Too far');
  answers[shipping] = refusal(500, 'Broken');
  await dispatch(ask);
  expect(state()).toMatchObject({ shippingError: null, message: null });
  const answer = later<Response>();
  answers[shipping] = answer.wait;
  await dispatch(ask, CheckoutActions.checkoutReset());
  answer.answer(refusal(404, 'Too far'));
  await settled();
  expect(state().shippingError).toBeNull();
});

it('orders the product, and opens the payment page in place of the checkout', async () => {
  const { dispatch, bodies, state } = await start({ [newOrder]: { id: 'order1' } });
  await dispatch(...atCheckout, pay);
  expect(bodies[newOrder]).toEqual({
    quantity: 1,
    billingAddress: home,
    shippingAddress: home,
    productId: 'lamp',
    shippingMethodId: 'courier',
    useWallet: false,
  });
  const payment = { productDetail: lamp, selectedPaymentMethod: knet, accessToken: 'token of u' };
  expect(vi.mocked(navigateReplace).mock.calls).toEqual([
    ['PaymentWebview', { ...payment, orderId: 'order1' }],
  ]);
  expect(state()).toMatchObject({ isOrdering: false, paymentLoading: false, orderId: 'order1' });
});

it('orders what an offer was about, with coupon and wallet', async () => {
  const { dispatch, bodies } = await start({ [newOfferOrder]: { id: 'order2' } });
  const coupon = { couponCode: 'TEN', discountType: 'percent', discountValue: 10 } as const;
  await dispatch(
    ...atCheckout,
    CheckoutActions.selectCouponCode(coupon),
    CheckoutActions.toggleWalletBalance(true),
    payOffer,
  );
  const body = bodies[newOfferOrder];
  expect(body).toMatchObject({ offerId: 'o7', useWallet: true, discountCoupon: 'TEN' });
  expect(body).not.toHaveProperty('productId');
  expect(vi.mocked(navigateReplace).mock.calls).toMatchObject([['PaymentWebview', { offerPrice: 40 }]]);
});

it('makes one order however often the button is pressed, and whatever else fails meanwhile', async () => {
  const order = later<object>();
  const { dispatch, state, calls } = await start({
    [newOrder]: order.wait,
    [newOfferOrder]: { id: 'other' },
    [shipping]: refusal(500, 'Broken'),
  });
  await dispatch(...atCheckout, pay);
  await dispatch(CheckoutActions.getShippingPriceRequest('courier', 'small', 'sharq'));
  expect(state().isOrdering).toBe(true);
  await dispatch(pay, payOffer, CheckoutActions.checkoutReset(), pay);
  order.answer({ id: 'order1' });
  await settled();
  expect(calls.filter((call) => call.startsWith('POST api/Orders'))).toEqual([newOrder]);
  expect(state().isOrdering).toBe(false);
  expect(navigateReplace).toHaveBeenCalledTimes(1);
});

it('keeps what the buyer saw while the order is on its way, and leaves the next checkout free', async () => {
  const order = later<Response>();
  const { dispatch, state } = await start({ [newOrder]: order.wait });
  const others = [
    CheckoutActions.selectDeliveryAddress(office),
    CheckoutActions.selectCouponCode({ couponCode: 'TEN', discountType: 'flat', discountValue: 10 }),
    CheckoutActions.toggleWalletBalance(true),
    CheckoutActions.selectPaymentMethod({ id: 'v', name: 'Visa' }),
  ];
  const chosen = {
    selectedAddress: office,
    selectedCouponCode: { couponCode: 'TEN' },
    useWalletBalance: true,
  };
  await dispatch(...atCheckout, pay);
  const sent = state();
  await dispatch(...others);
  expect(state()).toEqual(sent);
  await dispatch(CheckoutActions.checkoutReset(), ...others);
  expect(state()).toMatchObject(chosen);
  order.answer(refusal(422, 'Sold'));
  await settled();
  await dispatch(...atCheckout);
  expect(state().selectedAddress).toEqual(home);
});

it.each([
  ['has chosen one since', [CheckoutActions.selectDeliveryAddress(home)], home],
  ['has ordered since', [pay], home],
  ['waits for it', [], office],
])('takes the default of the renewed addresses only for a buyer who %s', async (_, since, delivered) => {
  const saved = later<object>();
  const { dispatch, state } = await start({ [address]: saved.wait, [newOrder]: refusal(422, 'Sold') });
  await dispatch(...atCheckout, CheckoutActions.checkoutAddressRequest(), ...since);
  saved.answer([home, office]);
  await settled();
  expect(state().selectedAddress).toEqual(delivered);
});

const another = [CheckoutActions.checkoutReset()];
it.each([
  ['has opened another page', { name: 'ProductDetail', key: 'product' }, [], ['checkout'], navigateAbove],
  ['is buying another item', { params: { productId: 'chair' } }, another, [], navigateAbove],
  ['is about to buy the same again', { key: 'again' }, another, [], navigateReplace],
])('asks a buyer who %s before it opens the payment page', async (_, now, since, closed, opens) => {
  const order = later<object>();
  const { dispatch, state } = await start({ [newOrder]: order.wait });
  await dispatch(...atCheckout, pay);
  Object.assign(front, now);
  await dispatch(...since);
  order.answer({ id: 'order1' });
  await settled();
  // The checkout would offer to order the same once more.
  expect(closing.mock.calls.map(([{ source }]) => source)).toEqual(closed);
  expect([...vi.mocked(navigateReplace).mock.calls, ...vi.mocked(navigateAbove).mock.calls]).toEqual([]);
  // The next order doesn't wait for the answer.
  expect(state().isOrdering).toBe(false);
  const [, question, answers] = vi.mocked(showAlert).mock.lastCall!;
  expect(question).toContain('Lamp');
  answers.at(-1)?.onPress?.();
  expect(vi.mocked(opens).mock.calls).toMatchObject([['PaymentWebview', { orderId: 'order1' }]]);
});

it('says where the parcel of a late order goes and what is paid for it, whatever has been chosen since', async () => {
  const order = later<object>();
  const { dispatch } = await start({ [newOrder]: order.wait });
  const coupon = { couponCode: 'TEN', discountType: 'percent', discountValue: 10 } as const;
  await dispatch(setUp);
  await dispatch(
    CheckoutActions.selectDeliveryAddress({
      id: 'villa',
      label: 'Villa',
      area: { id: 'a', name: 'Salmiya' },
    }),
    CheckoutActions.selectCouponCode(coupon),
    CheckoutActions.toggleWalletBalance(true),
    pay,
  );
  front.key = 'again';
  await dispatch(CheckoutActions.checkoutReset(), setUp);
  await dispatch(CheckoutActions.selectDeliveryAddress(office));
  order.answer({ id: 'order1' });
  await settled();
  const question = vi.mocked(showAlert).mock.lastCall![1]?.replaceAll('\u00a0', ' ');
  expect(question).toContain('Villa, Salmiya');
  expect(question).toContain('35.000 KD');
});

it('stays as it is while the wallet is loaded for a page above it', async () => {
  const { dispatch, state, answers, calls } = await start();
  await dispatch(setUp);
  const wallet = later<object>();
  answers['GET api/Users/u/wallet'] = wallet.wait;
  await dispatch(WalletActions.getUserWalletRequest());
  expect(state().isLoading).toBe(false);
  wallet.answer([{ currency: 'KWD', amount: 4 }]);
  await settled();
  expect(state().walletData).toEqual([{ currency: 'KWD', amount: 4 }]);
  expect(calls.filter((call) => call === 'GET api/Users/u/wallet')).toHaveLength(2);
});

const dearer = { ...lamp, salePrice: 60, discountedPrice: 55 };
it.each<[string, object, boolean, AnyAction?]>([
  ['names a higher price of the item', { price: 49.5, productDetails: dearer }, true],
  ['names the total before the coupon', { price: 50, productDetails: lamp }, false],
  ['writes the price as a text', { productDetails: { ...lamp, discountedPrice: '50.000' } }, false],
  ['names a lower price of the item', { productDetails: { ...lamp, discountedPrice: '9.000' } }, false],
  ['has an item without prices', { productDetails: { id: 'lamp', title: 'Lamp' } }, false],
  ['is for an accepted offer', { price: 40, productDetails: dearer }, false, payOffer],
  ['has nothing but an id', {}, false],
])(
  'asks about a price that has risen, and only then: the order %s',
  async (_, order, isAsked, press = pay) => {
    const answer = { id: 'order1', ...order };
    const { dispatch, state } = await start({ [newOrder]: answer, [newOfferOrder]: answer });
    const coupon = { couponCode: 'TEN', discountType: 'percent', discountValue: 10 } as const;
    const chosen = [CheckoutActions.selectCouponCode(coupon), CheckoutActions.toggleWalletBalance(true)];
    await dispatch(...atCheckout, ...chosen, press);
    expect(state().isOrdering).toBe(false);
    expect(vi.mocked(navigateReplace).mock.calls).toHaveLength(isAsked ? 0 : 1);
    if (!isAsked) return;
    const [, question, answers] = vi.mocked(showAlert).mock.lastCall!;
    expect(question?.replaceAll('\u00a0', ' ')).toContain('55.000 KD instead of 50.000 KD');
    // Whoever doesn't pay sees the new price, and their own choices.
    expect(state()).toMatchObject({
      productDetail: dearer,
      selectedAddress: home,
      selectedCouponCode: coupon,
    });
    answers.at(-1)?.onPress?.();
    expect(vi.mocked(navigateReplace).mock.calls).toMatchObject([['PaymentWebview', { orderId: 'order1' }]]);
  },
);

const unconfirmed = { type: 'warning', message: 'order_unconfirmed' };
it.each<[string, Answer, string | null, object[]]>([
  ['a refusal', refusal(422, 'Sold'), 'Sold', []],
  ['a refusal without a word', refusal(422), null, [{ type: 'danger', message: 'error' }]],
  ['no answer', noAnswer, null, [unconfirmed]],
  ['a server that broke down', refusal(500), null, [unconfirmed]],
  ['a server that broke down, but said why', refusal(500, 'Reserved'), 'Reserved', [unconfirmed]],
  ['an order without an id', {}, null, [unconfirmed]],
])('tells the truth about an order after %s', async (_, answer, message, flashes) => {
  const { dispatch, state } = await start({ [newOrder]: answer });
  await dispatch(...atCheckout, pay);
  expect(state()).toMatchObject({ isOrdering: false, paymentLoading: false, message });
  expect(messages()).toEqual(flashes);
  expect(navigateReplace).not.toHaveBeenCalled();
});

it('opens nothing for a user who has left', async () => {
  const order = later<object>();
  const { dispatch, state } = await start({ [newOrder]: order.wait });
  await dispatch(...atCheckout, pay, RootScreenActions.deactivateSignout());
  order.answer({ id: 'order1' });
  await settled();
  expect(state()).toMatchObject({ isOrdering: false, orderId: null });
  expect([...vi.mocked(navigateReplace).mock.calls, ...vi.mocked(navigateAbove).mock.calls]).toEqual([]);
});
