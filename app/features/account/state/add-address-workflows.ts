import { call, endedBy, on, ownWatcher, put, select, type Workflow } from '#/core/base/workflows';
import { errorText } from '#/core/error-text';
import { explainToForm } from '#/core/explain-failure';
import { recordAnswer, recordWith } from '#/core/http/response';
import { screenInFront } from '#/core/navigation/in-front';
import { navigateBack, navigateBackTo } from '#/core/navigation/navigation-service';
import type { AddressRecord } from '#/core/records';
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

/** Hands a new address to whoever asked for one, and goes back there. */
function* bringBack(address: AddressRecord, target: AddressTarget, from?: string): Workflow {
  if (target === 'sell') {
    yield* put(ShippingOptionsActions.pickupAddress(address));
    navigateBackTo('ShippingOptionsScreen');
  } else if (from === 'Checkout') {
    yield* put(CheckoutActions.checkoutAddressRequest());
    // The form lies above the map.
    navigateBack();
    navigateBack();
  } else if (target === 'edit') {
    yield* put(ShippingOptionsActions.editPickupAddress(address));
    navigateBackTo('EditPickupAddressScreen');
  } else {
    navigateBackTo('MyAddressScreen');
  }
}

function* addNewAddressSaga({
  newAddress,
  from,
}: ReturnType<typeof AddAddressActions.addingAddress>): Workflow {
  const isStillThere = screenInFront();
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
    yield* put(AddAddressActions.addRequestFail(explainToForm(answer, isStillThere())));
    return;
  }
  if (newAddress.default) {
    yield* ownCall((userId) => defaultAddressService(userId, answer.data.id));
    webEngageSetAttribute('Default Address', answer.data);
  }
  yield* put(AddAddressActions.addRequestSuccess());
  yield* put(MyAddressActions.addressRequest());
  if (!isStillThere()) return;
  // The answer has ids alone, while whoever gets the address shows the names and asks for prices by the area.
  const { area = areaSelected, city = cities.find(({ id }) => id === areaSelected?.cityId) } = answer.data;
  const named = {
    ...answer.data,
    ...(area && { area }),
    ...(city && { city: { id: city.id, name: city.name, code: city.code } }),
  };
  yield* bringBack(named, addressReduxParam, from);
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
