import { path } from '#/core/http/client';
import { api } from '#/core/http/clients';
import type { AddressRecord, Id } from '#/core/records';

/** The user's address book. */

/** Makes the list tell the names of cities and areas, too. */
const withNames = JSON.stringify({
  include: [
    { relation: 'city', scope: { fields: ['id', 'name', 'code'] } },
    { relation: 'area', scope: { fields: ['id', 'name', 'pincode'] } },
  ],
});

export const getAllAddressesService = (userId: Id) =>
  api.get<AddressRecord[]>(path`api/Users/${userId}/address`, { filter: withNames });

export const createAddressService = (userId: Id, address: Omit<AddressRecord, 'id'>) =>
  api.post<AddressRecord>(path`api/Users/${userId}/address`, address);

export const editAddressService = (userId: Id, id: Id, address: Partial<AddressRecord>) =>
  api.put<AddressRecord>(path`api/Users/${userId}/address/${id}`, address);

export const deleteAddressService = (userId: Id, id: Id) =>
  api.delete(path`api/Users/${userId}/address/${id}`);

export const defaultAddressService = (userId: Id, id: Id) =>
  api.post(path`api/Users/${userId}/address/${id}/set-default`);
