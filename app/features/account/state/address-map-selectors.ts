import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initialState } from './address-map-slice';

const addressMapRootSelector = sliceSelector('addressMap', initialState);

export const addressMapStateSelector = createStructuredSelector(
  fieldSelectors(addressMapRootSelector, {
    placeDetails: 'placesDetails',
    userCurrentPosition: 'userCurrentPosition',
    movingPosition: 'movingPosition',
    isLoadingCurrentPosition: 'isLoadingCurrentPosition',
    modalLoader: 'modalLoader',
    addressInfo: 'addressInfo',
    selectedLocation: 'locationSelected',
  }),
);
