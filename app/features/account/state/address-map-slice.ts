import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { AddressRecord, GeocodingResult } from '#/core/records';

export type MapPoint = NonNullable<AddressRecord['location']>;

/** What the map picker hands to the address form. */
export interface MapAddressInfo {
  block?: string;
  route?: string;
  area?: string;
  city?: string;
}

export interface AddressMapState {
  userCurrentPosition: MapPoint | null;
  /** Where the map is centred. */
  movingPosition: MapPoint | null;
  isLoadingCurrentPosition: boolean;
  /** The point under the pin: the `location` of the next new address. */
  locationSelected: MapPoint | null;
  placesDetails: GeocodingResult[] | null;
  modalLoader: boolean;
  addressInfo: MapAddressInfo | null;
}

export const initialState: AddressMapState = {
  userCurrentPosition: null,
  movingPosition: null,
  isLoadingCurrentPosition: false,
  locationSelected: null,
  placesDetails: null,
  modalLoader: false,
  addressInfo: null,
};

export const { Creators: AddressMapActions, Types: AddressMapTypes } = createActions({
  currentPositionStart: () => ({}),
  currentPosition: (currentPosition: MapPoint) => ({ currentPosition }),
  currentPositionFinish: () => ({}),
  movingPosition: (latlngObj: MapPoint) => ({ latlngObj }),
  locationSelected: (latlangObj: MapPoint) => ({ latlangObj }),
  reverseGeoLocation: (locationData: { latitude: number; longitude: number }) => ({ locationData }),
  reverseGeoLocationSuccess: (details: GeocodingResult[]) => ({ details }),
  reverseGeoLocationFail: () => ({}),
  modalTogglerFun: () => ({}),
  addressInfo: (infoObj: MapAddressInfo) => ({ infoObj }),
  clearAddressInfo: () => ({}),
});

export const addressMapReducer = createReducer(initialState, AddressMapActions, {
  currentPositionStart: () => ({ isLoadingCurrentPosition: true }),
  currentPosition: (_, { currentPosition }) => ({
    userCurrentPosition: currentPosition,
    movingPosition: currentPosition,
    isLoadingCurrentPosition: false,
  }),
  currentPositionFinish: () => ({ isLoadingCurrentPosition: false }),
  movingPosition: (_, { latlngObj }) => ({ movingPosition: latlngObj }),
  locationSelected: (_, { latlangObj }) => ({ locationSelected: latlangObj }),
  reverseGeoLocation: () => ({ placesDetails: null, modalLoader: true }),
  reverseGeoLocationSuccess: (_, { details }) => ({ placesDetails: details, modalLoader: false }),
  reverseGeoLocationFail: () => ({ placesDetails: null, modalLoader: false }),
  modalTogglerFun: () => ({ modalLoader: false }),
  addressInfo: (_, { infoObj }) => ({ addressInfo: infoObj }),
  clearAddressInfo: () => ({ addressInfo: null }),
});
