import { call, endedBy, on, ownWatcher, put, select, type Workflow } from '#/core/base/workflows';
import { errorText } from '#/core/error-text';
import { recordAnswer, recordWith } from '#/core/http/response';
import { navigateBack } from '#/core/navigation/navigation-service';
import type { RouteName } from '#/core/navigation/route-params';
import type { AddressRecord } from '#/core/records';
import { sendingForm } from '#/core/sending-form';
import { createAddressService, defaultAddressService } from '#/core/services/addresses';
import { getAddressFromPaci, isCivilId } from '#/core/services/civil-addresses';
import { ownCall } from '#/core/session/own-call';
import { selectUserProfile } from '#/core/session/root-selectors';
import { webEngageSetAttribute } from '#/device/marketing';
import { CheckoutActions } from '#/features/checkout/state/checkout-slice';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';
import { addAddressStateSelector } from './add-address-selectors';
import { AddAddressActions } from './add-address-slice';
import { addressBody } from './address-body';
import { addressMapStateSelector } from './address-map-selectors';
import { myAddressesStateSelector } from './my-addresses-selectors';
import { MyAddressActions, type AddressTarget } from './my-addresses-slice';
import { generatePaciTokenSaga } from './my-addresses-workflows';

/** Hands a new address to the screen that asked for one, and names it. */
function* handOver(address: AddressRecord, target: AddressTarget, from?: string): Workflow<RouteName> {
  if (target === 'sell') {
    yield* put(ShippingOptionsActions.pickupAddress(address));
    return 'ShippingOptionsScreen';
  }
  if (from === 'Checkout') {
    yield* put(CheckoutActions.checkoutAddressRequest());
    return 'Checkout';
  }
  if (target === 'edit') {
    yield* put(ShippingOptionsActions.editPickupAddress(address));
    return 'EditPickupAddressScreen';
  }
  return 'MyAddressScreen';
}

function* addNewAddressSaga({
  newAddress,
  from,
}: ReturnType<typeof AddAddressActions.addingAddress>): Workflow {
  const form = sendingForm('add_address');
  const profile = yield* select(selectUserProfile());
  const { selectedLocation } = yield* select(addressMapStateSelector);
  const { areaSelected } = yield* select(addAddressStateSelector);
  const { addressReduxParam, cities } = yield* select(myAddressesStateSelector);
  const body = {
    ...addressBody(newAddress, areaSelected),
    // A call of its own makes it the default address.
    default: undefined,
    userId: profile?.id,
    sellerId: profile?.seller?.id,
    location: selectedLocation ?? undefined,
  };
  const answer = recordWith('id')(yield* ownCall((userId) => createAddressService(userId, body)));
  if (!answer.ok) {
    yield* put(AddAddressActions.addRequestFail(form.refusal(answer)));
    return;
  }
  if (newAddress.default) {
    yield* ownCall((userId) => defaultAddressService(userId, answer.data.id));
    webEngageSetAttribute('Default Address', answer.data);
  }
  yield* put(AddAddressActions.addRequestSuccess());
  yield* put(MyAddressActions.addressRequest());
  if (!form.isOpen()) {
    form.finish('address_saved');
    return;
  }
  // The answer has ids alone, while whoever gets the address shows the names and asks for prices by the area.
  const { area = areaSelected, city = cities.find(({ id }) => id === areaSelected?.cityId) } = answer.data;
  const named = {
    ...answer.data,
    ...(area && { area }),
    ...(city && { city: { id: city.id, name: city.name, code: city.code } }),
  };
  const base = yield* handOver(named, addressReduxParam, from);
  if (base === 'Checkout' && form.isInFront()) {
    // The form lies above the map, and that perhaps above the buyer's addresses.
    navigateBack();
    navigateBack();
  } else {
    form.finish('address_saved', { base });
  }
}

/** Fills the form from the number on a building's plate. Whatever fails, the user can type the address. */
function* getGeoCodeSaga({ paciNumber }: ReturnType<typeof AddAddressActions.paciRequest>): Workflow {
  if (!isCivilId(paciNumber)) {
    yield* put(AddAddressActions.paciFail());
    return;
  }
  // The first address of a checkout comes before any address list, which would have asked for the token.
  const token = (yield* select(myAddressesStateSelector)).token ?? (yield* call(generatePaciTokenSaga));
  const answer = token
    ? recordAnswer(yield* call(getAddressFromPaci, token, paciNumber))
    : ({ ok: false } as const);
  const features = answer.ok ? answer.data.features : undefined;
  yield* put(
    Array.isArray(features)
      ? AddAddressActions.paciResponse(features[0]?.attributes)
      : AddAddressActions.paciFail(answer.ok ? answer.data.error : undefined),
  );
}

export const addAddressSagaWatcher = ownWatcher(
  on(AddAddressActions.addingAddress, addNewAddressSaga, (error) =>
    AddAddressActions.addRequestFail(errorText(error)),
  ),
  // A form that opens empties the answer, and wants none for the form before it.
  endedBy(
    [AddAddressActions.paciResponse.type],
    on(AddAddressActions.paciRequest, getGeoCodeSaga, () => AddAddressActions.paciFail()),
  ),
);
