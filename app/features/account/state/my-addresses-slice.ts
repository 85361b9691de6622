import { createActions } from '#/core/base/actions';
import { createReducer, type Reducer } from '#/core/base/reducer';
import { PreferenceTypes } from '#/core/preference/preference-slice';
import type { AddressRecord, Area, City, Id } from '#/core/records';

/** Who gets a new address: the pickup step of selling or of item editing. Null: the address list. */
export type AddressTarget = 'sell' | 'edit' | null;

/** What the address form holds. In the edit form the stored record's other fields travel along. */
export type AddressFormValues = Partial<Omit<AddressRecord, 'area'>> & { fullName?: string; area?: string };

export interface MyAddressesState {
  myAddressLoading: boolean;
  errorMessage: string | null;
  /** Null until the list has been loaded. */
  addresses: AddressRecord[] | null;
  /** Those of the chosen country. */
  cities: City[];
  citiesFailed: boolean;
  paciToken: string | null;
  param: AddressTarget;
  areaSelected: Area | null;
}

export const initialState: MyAddressesState = {
  myAddressLoading: false,
  errorMessage: null,
  addresses: null,
  cities: [],
  citiesFailed: false,
  paciToken: null,
  param: null,
  areaSelected: null,
};

export const { Creators: MyAddressActions, Types: MyAddressTypes } = createActions({
  addressRequest: () => ({}),
  addressRequestSuccess: (address: AddressRecord[]) => ({ address }),
  addressRequestFail: (error?: string) => ({ error }),
  addressesClear: () => ({}),
  addressMetaRequest: () => ({}),
  addressCitiesSuccess: (cities: City[]) => ({ cities }),
  addressCitiesFail: () => ({}),
  paciToken: (paci?: string) => ({ paci }),
  editAddressRequest: (addressId: Id, editAddress: AddressFormValues) => ({ addressId, editAddress }),
  editAddressSuccess: () => ({}),
  editAddressFail: (error?: string) => ({ error }),
  removeAddressRequest: (addressId: Id) => ({ addressId }),
  addressRouteParams: ({ param = null }: { param?: AddressTarget } = {}) => ({ param }),
  selectAreaEditAddress: (areaSelected: Area | null) => ({ areaSelected }),
});

/** The text of an earlier failure says nothing about the next request. */
const loading = () => ({ myAddressLoading: true, errorMessage: null });
const failed = (_: MyAddressesState, { error }: { error?: string }) => ({
  myAddressLoading: false,
  errorMessage: error ?? null,
});

const change = createReducer(initialState, MyAddressActions, {
  addressRequest: loading,
  addressRequestSuccess: (_, { address }) => ({ myAddressLoading: false, addresses: address }),
  addressRequestFail: failed,
  addressesClear: () => ({ addresses: null }),
  addressMetaRequest: () => ({ citiesFailed: false }),
  addressCitiesSuccess: (_, { cities }) => ({ cities }),
  addressCitiesFail: () => ({ citiesFailed: true }),
  paciToken: (_, { paci }) => ({ paciToken: paci ?? null }),
  editAddressRequest: loading,
  editAddressSuccess: () => ({ myAddressLoading: false }),
  editAddressFail: failed,
  removeAddressRequest: ({ addresses }, { addressId }) => ({
    addresses: addresses?.filter(({ id }) => id !== addressId) ?? null,
  }),
  addressRouteParams: (_, { param }) => ({ param }),
  selectAreaEditAddress: (_, { areaSelected }) => ({ areaSelected }),
});

/** Shipping is priced by the area of an address: another country never offers those of the last one. */
export const myAddressesReducer: Reducer<MyAddressesState> = (state, action) => {
  const changed = change(state, action);
  return action.type === PreferenceTypes.SELECTED_COUNTRY ? { ...changed, cities: [] } : changed;
};
