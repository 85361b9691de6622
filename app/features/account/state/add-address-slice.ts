import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { Area } from '#/core/records';
import type { AddressFormValues } from './my-addresses-slice';

type CivilText = 'governorate' | 'neighborhood' | 'street' | 'block' | 'buildingname';
/** What the civil-address service knows of a civil id: texts in the language that was asked for. */
export type CivilAddressRecord = Partial<
  Record<`${CivilText}${'english' | 'arabic'}` | 'location' | 'unit_no' | 'floor_no', string | null>
>;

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

export const addAddressReducer = createReducer(initialState, AddAddressActions, {
  addingAddress: () => ({ addAddressLoading: true }),
  addRequestSuccess: () => ended,
  addRequestFail: (_, { error }) => ({ ...ended, errorMessage: error ?? null }),
  paciRequest: () => ({ addAddressLoading: false, paciLoading: true }),
  paciResponse: (_, { addressData }) => ({ ...ended, paciData: addressData ?? null }),
  paciFail: () => ended,
  selectArea: (_, { areaSelected }) => ({ areaSelected }),
});
