import type { AddressRecord } from '#/core/records';
import { find, type Call, type Routes } from './call';
import { countries } from './data/countries';
import { newId } from './marketplace';
import { addressRecord } from './records';
import { badRequest, unprocessable } from './refusals';

const lines = [
  'label',
  'firstName',
  'lastName',
  'mobileNumber',
  'country',
  'cityId',
  'areaId',
  'paci',
  'block',
  'street',
  'avenue',
  'building',
  'apartmentFloor',
  'additionalDirection',
] as const;

/** The sent address, which must have what its country asks for. */
function sentAddress(call: Call): Omit<AddressRecord, 'id'> {
  const address = Object.fromEntries(lines.map((name) => [name, call.optionalText(name)])) as Omit<
    AddressRecord,
    'id'
  >;
  const country = countries.find(({ alpha2Code }) => alpha2Code === address.country);
  if (!country) throw badRequest('"country" is missing.');
  const missing = country.addressFields?.find(
    ({ field, required }) => required && !address[field === 'area' ? 'areaId' : (field as 'block')],
  );
  if (missing) throw unprocessable('This address is not complete.', 'هذا العنوان غير مكتمل.');
  if (!/^\d{8,10}$/.test(address.mobileNumber ?? ''))
    throw unprocessable('This mobile number is not complete.', 'رقم الهاتف هذا غير مكتمل.');
  const { location } = call.body as Partial<AddressRecord>;
  if (location && !(Number.isFinite(location.lat) && Number.isFinite(location.lng)))
    throw badRequest('"location" is no point.');
  return { ...address, location };
}

const ownAddress = (call: Call) => find(call.owner().address, call.path.addressId);

export const addressRoutes: Routes = {
  'GET api/Users/:userId/address': (call) =>
    call.owner().address.map((address) => addressRecord(call, address)),
  'POST api/Users/:userId/address': (call) => {
    const account = call.owner();
    const address = { ...sentAddress(call), id: newId(), userId: account.id, sellerId: account.seller?.id };
    account.address.push(addressRecord(call, address));
    return address;
  },
  'PUT api/Users/:userId/address/:addressId': (call) => {
    const account = call.owner();
    const { id, userId, sellerId } = ownAddress(call);
    const isDefault = call.body.default === true;
    const address = { ...sentAddress(call), id, userId, sellerId, default: isDefault };
    account.address = account.address.map((one) => (one.id === id ? addressRecord(call, address) : one));
    return address;
  },
  'DELETE api/Users/:userId/address/:addressId': (call) => {
    const address = ownAddress(call);
    const account = call.owner();
    account.address = account.address.filter((one) => one !== address);
  },
  'POST api/Users/:userId/address/:addressId/set-default': (call) => {
    const { id } = ownAddress(call);
    const account = call.owner();
    account.address = account.address.map((one) => ({ ...one, default: one.id === id }));
  },
};
