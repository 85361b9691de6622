import { createSelector, createStructuredSelector } from 'reselect';
import { itemsOf } from '#/core/base/items-of';
import { fieldSelector, fieldSelectors, sliceSelector, type StoreState } from '#/core/base/selectors';
import type { AddressRecord, Id } from '#/core/records';
import { initialState } from './my-addresses-slice';

const myAddressesRootSelector = sliceSelector('myAddresses', initialState);

const addresses = fieldSelector(myAddressesRootSelector, 'addresses')();
const cities = fieldSelector(myAddressesRootSelector, 'cities')();

/** The cities as sections of a list, each with its areas. */
export const citiesSearchSelectors = () =>
  createSelector([cities], (list) =>
    list.map(({ name, code, id, area }) => ({ name, code, id, data: itemsOf(area) })),
  );

/** A copy of one loaded address, for a form to start from. Each form makes a selector of its own. */
export const myAddressSelector = () =>
  createSelector(
    [addresses, (_: StoreState, addressId: Id) => addressId],
    (list, addressId): Partial<AddressRecord> => ({ ...list?.find(({ id }) => id === addressId) }),
  );

export const myAddressesStateSelector = createStructuredSelector({
  ...fieldSelectors(myAddressesRootSelector, {
    isLoading: 'myAddressLoading',
    errorMessage: 'errorMessage',
    addresses: 'addresses',
    token: 'paciToken',
    addressReduxParam: 'param',
    cities: 'cities',
    citiesFailed: 'citiesFailed',
    areaSelected: 'areaSelected',
  }),
  sectionAreas: citiesSearchSelectors(),
});
