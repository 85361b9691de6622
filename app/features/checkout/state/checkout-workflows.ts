import { all, call, fork, put, takeLeading } from 'typed-redux-saga';
import { audience } from '#/core/audience';
import type { AnyAction } from '#/core/base/reducer';
import { userLeft } from '#/core/base/slices';
import { endedBy, on, ownWatcher, type Workflow } from '#/core/base/workflows';
import { errorText } from '#/core/error-text';
import { listAnswer, recordAnswer, recordWith, serverMessage, type ApiResponse } from '#/core/http/response';
import type { AddressRecord, WalletBalance } from '#/core/records';
import { getAllAddressesService } from '#/core/services/addresses';
import { getDeliverySlotsService, getProductDetailService } from '#/core/services/products';
import {
  getPaymentMethodsService,
  getRateAndFeesService,
  shippingPriceService,
} from '#/core/services/settings';
import { getUserWalletService } from '#/core/services/users';
import { ownCall } from '#/core/session/own-call';
import { inChosenCurrency } from '#/features/wallet/state/chosen-currency';
import { CheckoutActions, CheckoutTypes } from './checkout-slice';
import { newOrderSaga } from './new-order';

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

function* checkoutSetupSaga({ productId }: ReturnType<typeof CheckoutActions.checkoutSetup>): Workflow {
  const { country } = yield* audience();
  const { product, slots, wallet, fees, methods, addresses } = yield* all({
    // Nobody is asked to pay for something whose price is unknown.
    product: call(async () => recordWith('id', 'salePrice')(await getProductDetailService(productId))),
    slots: call(getDeliverySlotsService, { country }),
    wallet: call(ownWallet),
    fees: call(async () => recordAnswer(await getRateAndFeesService())),
    methods: call(async () => listAnswer(await getPaymentMethodsService())),
    addresses: call(savedAddresses),
  });
  if (product.ok && slots.ok && wallet.ok && fees.ok && methods.ok && addresses.ok) {
    yield* put(
      CheckoutActions.checkoutSetupComplete(
        product.data,
        slots.data,
        wallet.data,
        fees.data,
        methods.data,
        defaultAddress(addresses.data),
      ),
    );
    return;
  }
  const answers: ApiResponse[] = [product, slots, wallet, fees, methods, addresses];
  yield* put(CheckoutActions.checkoutSetupFailed(answers.filter(({ ok }) => !ok).map(serverMessage)));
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
  else if (answer.status === 404)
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
  whileOpen(on(CheckoutActions.checkoutAddressRequest, getAllAddressSaga, fail)),
  load(
    CheckoutActions.deliverySlotRequest,
    function* deliverySlotSaga() {
      return yield* call(getDeliverySlotsService, yield* audience());
    },
    CheckoutActions.deliverySlotRequestSuccess,
  ),
  load(CheckoutActions.getUserWalletRequest, ownWallet, CheckoutActions.getUserWalletRequestSuccess),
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
    ({ productId }) => call(getProductDetailService, productId),
    CheckoutActions.checkoutProductDetailRequestSuccess,
  ),
  whileOpen(
    on(CheckoutActions.checkoutSetup, checkoutSetupSaga, (error) =>
      CheckoutActions.checkoutSetupFailed([errorText(error)]),
    ),
  ),
);

const order = endedBy([userLeft.type], on(CheckoutActions.createNewOrderRequest, newOrderSaga, fail));

/** The workers of the checkout. Only one order is made at a time: what is pressed meanwhile is ignored. */
export const checkoutRootSagaWatcher = function* watch(): Workflow {
  yield* fork(watchCheckout);
  yield* takeLeading(
    [CheckoutTypes.CREATE_NEW_ORDER_REQUEST, CheckoutTypes.CREATE_NEW_ORDER_OFFER_REQUEST],
    order.work as (action: AnyAction) => Workflow,
  );
};
