import { audience } from '#/core/audience';
import type { AnyAction } from '#/core/base/reducer';
import { userLeft } from '#/core/base/slices';
import {
  all,
  call,
  endedBy,
  fork,
  on,
  ownWatcher,
  put,
  takeLeading,
  watcher,
  type Workflow,
} from '#/core/base/workflows';
import { errorText } from '#/core/error-text';
import {
  isNotTheirs,
  isUnknown,
  listAnswer,
  recordAnswer,
  recordWith,
  serverMessage,
  type ApiResponse,
} from '#/core/http/response';
import { screenInFront } from '#/core/navigation/in-front';
import { navigateBack, navigateReplace, navigationRef } from '#/core/navigation/navigation-service';
import type { AddressRecord, Id, ProductRecord, WalletBalance } from '#/core/records';
import { getAllAddressesService } from '#/core/services/addresses';
import { languageQuery } from '#/core/services/list-query';
import { getDeliverySlotsService } from '#/core/services/orders';
import { getProductDetailService } from '#/core/services/products';
import {
  getPaymentMethodsService,
  getRateAndFeesService,
  shippingPriceService,
} from '#/core/services/settings';
import { getUserWalletService } from '#/core/services/wallet';
import { ownCall } from '#/core/session/own-call';
import { RootScreenActions } from '#/core/session/root-slice';
import { getOfferDetailService } from '#/features/chat/state/chat-services';
import { isInStock } from '#/features/product/state/stock';
import { inChosenCurrency } from '#/features/wallet/state/chosen-currency';
import { offerPriceOf } from './amounts';
import { CheckoutActions, CheckoutTypes, type OfferToPay } from './checkout-slice';
import { newOrderSaga } from './new-order';
import { hideOpenPayments, openPaymentsOf, warnOfPayment } from './open-payments';

const fail = (error: unknown) => CheckoutActions.checkoutReducerRequestFail(errorText(error));

/** The address to deliver to, unless the buyer chooses another one. */
const defaultAddress = (addresses: AddressRecord[]) =>
  addresses.find((address) => address.default) ?? addresses.at(0) ?? null;

function* savedAddresses(): Workflow<ApiResponse<AddressRecord[]>> {
  return listAnswer(yield* ownCall(getAllAddressesService));
}

function* ownWallet(): Workflow<ApiResponse<WalletBalance[]>> {
  return yield* inChosenCurrency(yield* ownCall(getUserWalletService));
}

type SetUp = ReturnType<typeof CheckoutActions.checkoutSetup>;

/** Stands in for the answer about a record that this buyer can't pay for. */
const unknownRecord = { ok: false, data: { error: { statusCode: 404 } } } as const;

/**
 * The accepted offer that the buyer is about to pay, if there is one. The order names only the offer, and anybody can
 * write a link: one that claims another product or price counts as an offer that the buyer doesn't have.
 */
function* offerOf({ productId, offerId, offerPrice }: SetUp): Workflow<ApiResponse<OfferToPay | null>> {
  if (!offerId) return { ok: true, status: 200, data: null };
  const answer = recordWith(
    'id',
    'price',
  )(yield* ownCall((userId) => getOfferDetailService(userId, offerId)));
  if (!answer.ok) return answer;
  const { data: offer } = answer;
  const fits =
    offer.status === 'accepted' &&
    offer.productId === productId &&
    offer.price === (offerPriceOf(offerPrice) ?? offer.price);
  return fits ? answer : unknownRecord;
}

/**
 * The product, unless it is sold out: for a buyer, that one is as good as gone. An accepted offer can still be paid, as the
 * last piece may be kept for it. Where none are left, but the marketplace doesn't call it sold, an order may hold the last
 * piece that this very buyer hasn't paid yet.
 */
async function productOf({ productId, offerId }: SetUp): Promise<ApiResponse<ProductRecord>> {
  // Nobody is asked to pay for something whose price is unknown.
  const answer = recordWith('id', 'salePrice')(await getProductDetailService(productId, languageQuery()));
  const isSold = answer.ok && !offerId && answer.data.sold && !isInStock(answer.data);
  return isSold ? unknownRecord : answer;
}

/**
 * Opens the page of a product in place of the checkout. If the buyer has come from that very page, it is replaced as well:
 * it is older, and would still offer the product.
 */
function showProductPage(productId: Id) {
  const stack = navigationRef.getRootState();
  const below = stack?.routes[stack.index - 1] as { name: string; params?: { productId?: Id } } | undefined;
  if (below?.name === 'ProductDetail' && below.params?.productId === productId) navigateBack();
  navigateReplace('ProductDetail', { productId });
}

function* checkoutSetupSaga(action: SetUp): Workflow {
  const isStillOpen = screenInFront();
  const query = yield* audience();
  const { product, slots, wallet, fees, methods, addresses, offer } = yield* all({
    product: call(productOf, action),
    slots: call(getDeliverySlotsService, query),
    wallet: call(ownWallet),
    fees: call(async () => recordAnswer(await getRateAndFeesService())),
    methods: call(async () => listAnswer(await getPaymentMethodsService())),
    addresses: call(savedAddresses),
    offer: call(offerOf, action),
  });
  if (product.ok && slots.ok && wallet.ok && fees.ok && methods.ok && addresses.ok && offer.ok) {
    yield* put(
      CheckoutActions.checkoutSetupComplete(
        product.data,
        slots.data,
        wallet.data,
        fees.data,
        methods.data,
        defaultAddress(addresses.data),
        offer.data,
      ),
    );
    return;
  }
  const failed = [product, slots, wallet, fees, methods, addresses, offer].filter(({ ok }) => !ok);
  yield* put(CheckoutActions.checkoutSetupFailed(failed.map(serverMessage), isNotTheirs(offer)));
  // The page of a product that is gone or sold says so. Here, the buyer would only try again and again.
  if (isUnknown(product) && isStillOpen()) showProductPage(action.productId);
}

/** The buyer has added an address. */
function* getAllAddressSaga(): Workflow {
  const answer = yield* savedAddresses();
  if (!answer.ok) {
    yield* put(CheckoutActions.checkoutReducerRequestFail(serverMessage(answer)));
    return;
  }
  const address = defaultAddress(answer.data);
  if (address) yield* put(CheckoutActions.selectDeliveryAddress(address));
}

function* checkoutShippingPriceSaga({
  shippingMethodId = '',
  boxSizeId = '',
  areaId = '',
}: ReturnType<typeof CheckoutActions.getShippingPriceRequest>): Workflow {
  const { country } = yield* audience();
  const answer = yield* call(shippingPriceService, shippingMethodId, boxSizeId, areaId, { country });
  if (answer.ok) yield* put(CheckoutActions.getShippingPriceRequestSuccess(answer.data));
  else if (isUnknown(answer))
    yield* put(CheckoutActions.getShippingPriceRequestError(serverMessage(answer) ?? ''));
  else yield* put(CheckoutActions.checkoutReducerRequestFail(serverMessage(answer)));
}

/** Loads one part of the checkout by itself. */
const load = <Action extends AnyAction, Data>(
  creator: { type: Action['type'] } & ((...args: never[]) => Action),
  ask: (action: Action) => Workflow<ApiResponse<Data>>,
  loaded: (data: Data) => AnyAction,
) =>
  on<Action>(
    creator,
    function* loadPart(action) {
      const answer = yield* ask(action);
      yield* put(
        answer.ok ? loaded(answer.data) : CheckoutActions.checkoutReducerRequestFail(serverMessage(answer)),
      );
    },
    fail,
  );

/** An answer that comes once the checkout has closed must not show up in the next one. */
const whileOpen = (registration: ReturnType<typeof on>) =>
  endedBy([CheckoutTypes.CHECKOUT_RESET], registration);

const watchCheckout = ownWatcher(
  // The buyer's own choice counts for more than the default address, which comes late.
  endedBy(
    [
      CheckoutTypes.SELECT_DELIVERY_ADDRESS,
      CheckoutTypes.CREATE_NEW_ORDER_REQUEST,
      CheckoutTypes.CREATE_NEW_ORDER_OFFER_REQUEST,
    ],
    whileOpen(on(CheckoutActions.checkoutAddressRequest, getAllAddressSaga, fail)),
  ),
  load(
    CheckoutActions.deliverySlotRequest,
    function* deliverySlotSaga() {
      return yield* call(getDeliverySlotsService, yield* audience());
    },
    CheckoutActions.deliverySlotRequestSuccess,
  ),
  load(
    CheckoutActions.getRateAndFeesRequest,
    () => call(getRateAndFeesService),
    CheckoutActions.getRateAndFeesRequestSuccess,
  ),
  load(
    CheckoutActions.getPaymentMethodsRequest,
    () => call(getPaymentMethodsService),
    CheckoutActions.getPaymentMethodsRequestSuccess,
  ),
  whileOpen(on(CheckoutActions.getShippingPriceRequest, checkoutShippingPriceSaga, fail)),
  load(
    CheckoutActions.checkoutProductDetailRequest,
    ({ productId }) => call(getProductDetailService, productId, languageQuery()),
    CheckoutActions.checkoutProductDetailRequestSuccess,
  ),
  whileOpen(
    on(CheckoutActions.checkoutSetup, checkoutSetupSaga, (error) =>
      CheckoutActions.checkoutSetupFailed([errorText(error)]),
    ),
  ),
);

/** A phone can end the app while somebody pays. They are warned when they are back. */
function* tellOpenPayments(userId: Id | null): Workflow {
  hideOpenPayments();
  (yield* call(openPaymentsOf, userId)).forEach(warnOfPayment);
}
const watchPayments = ownWatcher(
  on(RootScreenActions.restoreUser, ({ userId }) => tellOpenPayments(userId)),
  on(RootScreenActions.signIn, ({ user }) => tellOpenPayments(user.id)),
);

const order = endedBy([userLeft.type], on(CheckoutActions.createNewOrderRequest, newOrderSaga, fail));

/** The workers of the checkout. Only one order is made at a time: what is pressed meanwhile is ignored. */
export const checkoutRootSagaWatcher = function* watch(): Workflow {
  yield* fork(watchCheckout);
  yield* fork(watchPayments);
  yield* fork(watcher({ type: userLeft.type, work: () => call(hideOpenPayments) }));
  yield* takeLeading(
    [CheckoutTypes.CREATE_NEW_ORDER_REQUEST, CheckoutTypes.CREATE_NEW_ORDER_OFFER_REQUEST],
    order.work as (action: AnyAction) => Workflow,
  );
};
