import { sliceSelector } from '#/core/base/selectors';
import { initialState } from './offers-slice';

export const offersRootSelector = sliceSelector('offers', initialState);
