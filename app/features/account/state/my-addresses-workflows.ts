import {
  call,
  endedBy,
  on,
  ownWatcher,
  put,
  select,
  uncancelled,
  type Workflow,
} from '#/core/base/workflows';
import { errorText } from '#/core/error-text';
import { flashFailure } from '#/core/explain-failure';
import { listAnswer, recordAnswer, serverMessage } from '#/core/http/response';
import { marketSelector } from '#/core/preference/preference-selectors';
import { PreferenceTypes } from '#/core/preference/preference-slice';
import type { AddressRecord } from '#/core/records';
import {
  defaultAddressService,
  deleteAddressService,
  editAddressService,
  getAllAddressesService,
} from '#/core/services/addresses';
import { generatePaciToken } from '#/core/services/civil-addresses';
import { shippingCitiesService } from '#/core/services/settings';
import { sendingForm } from '#/core/sending-form';
import { selectDefaultUserProfile, selectUserProfile } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { ownCall } from '#/core/session/own-call';
import { webEngageSetAttribute } from '#/device/marketing';
import { addressBody } from './address-body';
import { myAddressesStateSelector } from './my-addresses-selectors';
import { MyAddressActions } from './my-addresses-slice';

/** Selling starts from the default address that the profile names, which may have changed or gone. */
function* tellProfile(address: AddressRecord[]): Workflow {
  const profile = yield* select(selectUserProfile());
  const known = yield* select(selectDefaultUserProfile());
  const current = address.find((one) => one.default);
  if (profile && JSON.stringify(current) !== JSON.stringify(known))
    yield* put(RootScreenActions.updatedProfile({ ...profile, address }));
}

function* getAllAddressSaga(): Workflow {
  const answer = listAnswer(yield* ownCall(getAllAddressesService));
  if (answer.ok) {
    yield* put(MyAddressActions.addressRequestSuccess(answer.data));
    yield* tellProfile(answer.data);
  } else {
    yield* put(MyAddressActions.addressRequestFail(serverMessage(answer)));
  }
}

/** The token opens the civil-address service. Without an answer there is none. */
export function* generatePaciTokenSaga(): Workflow<string | undefined> {
  const answer = recordAnswer(yield* call(generatePaciToken));
  const token = answer.ok ? answer.data.token : undefined;
  yield* put(MyAddressActions.paciToken(token));
  return token;
}

function* addressMetaSaga(): Workflow {
  const country = yield* select(marketSelector);
  const answer = listAnswer(yield* call(shippingCitiesService, country ?? ''));
  yield* put(
    answer.ok ? MyAddressActions.addressCitiesSuccess(answer.data) : MyAddressActions.addressCitiesFail(),
  );
}

function* editAddressSaga({
  addressId,
  editAddress,
}: ReturnType<typeof MyAddressActions.editAddressRequest>): Workflow {
  const form = sendingForm('edit_address');
  const { areaSelected } = yield* select(myAddressesStateSelector);
  const body = addressBody(editAddress, areaSelected);
  const answer = yield* ownCall((userId) => editAddressService(userId, addressId, body));
  if (body.default) {
    yield* ownCall((userId) => defaultAddressService(userId, addressId));
    if (answer.ok) webEngageSetAttribute('Address', answer.data);
  }
  if (!answer.ok) {
    yield* put(MyAddressActions.editAddressFail(form.refusal(answer)));
    return;
  }
  yield* call(getAllAddressSaga);
  yield* put(MyAddressActions.editAddressSuccess());
  form.finish('address_saved');
}

/** The row has left the list already. It comes back if the server refuses. */
function* removedAddressSaga({
  addressId,
}: ReturnType<typeof MyAddressActions.removeAddressRequest>): Workflow {
  const answer = yield* ownCall((userId) => deleteAddressService(userId, addressId));
  if (answer.ok) {
    yield* tellProfile((yield* select(myAddressesStateSelector)).addresses ?? []);
  } else {
    flashFailure(answer);
    yield* put(MyAddressActions.addressRequest());
  }
}

export const myAddressSagaWatcher = ownWatcher(
  on(MyAddressActions.addressRequest, getAllAddressSaga, () => MyAddressActions.addressRequestFail()),
  on(MyAddressActions.addressRequest, generatePaciTokenSaga, () => MyAddressActions.paciToken()),
  // What is on its way when the country changes is of the old one.
  endedBy(
    [PreferenceTypes.SELECTED_COUNTRY],
    on(MyAddressActions.addressMetaRequest, addressMetaSaga, () => MyAddressActions.addressCitiesFail()),
  ),
  on(MyAddressActions.editAddressRequest, editAddressSaga, (error) =>
    MyAddressActions.editAddressFail(errorText(error)),
  ),
  uncancelled(
    on(MyAddressActions.removeAddressRequest, removedAddressSaga, () => MyAddressActions.addressRequest()),
  ),
);
