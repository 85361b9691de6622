import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { Area, CivilAddressRecord } from '#/core/records';
import type { AddressFormValues } from './my-addresses-slice';

export interface AddAddressState {
  addAddressLoading: boolean;
  paciLoading: boolean;
  errorMessage: string | null;
  paciData: CivilAddressRecord | null;
  areaSelected: Area | null;
}

export const initialState: AddAddressState = {
  addAddressLoading: false,
  paciLoading: false,
  errorMessage: null,
  paciData: null,
  areaSelected: null,
};

export const { Creators: AddAddressActions, Types: AddAddressTypes } = createActions({
  /** `from` is the screen that opened the form, where that matters for the way back. */
  addingAddress: (newAddress: AddressFormValues, from?: string) => ({ newAddress, from }),
  addRequestSuccess: () => ({}),
  addRequestFail: (error?: string) => ({ error }),
  paciRequest: (paciNumber: string) => ({ paciNumber }),
  paciResponse: (addressData?: CivilAddressRecord | null) => ({ addressData }),
  paciFail: (errorMessage?: unknown) => ({ errorMessage }),
  selectArea: (areaSelected: Area | null) => ({ areaSelected }),
});

const ended = { addAddressLoading: false, paciLoading: false };
/** A look-up can end while the address is being saved, whose button must stay disabled until that has ended, too. */
const lookedUp = { paciLoading: false };

export const addAddressReducer = createReducer(initialState, AddAddressActions, {
  addingAddress: () => ({ addAddressLoading: true, errorMessage: null }),
  addRequestSuccess: () => ended,
  addRequestFail: (_, { error }) => ({ ...ended, errorMessage: error ?? null }),
  paciRequest: () => ({ paciLoading: true }),
  paciResponse: (_, { addressData }) => ({ ...lookedUp, paciData: addressData ?? null }),
  paciFail: () => lookedUp,
  selectArea: (_, { areaSelected }) => ({ areaSelected }),
});
