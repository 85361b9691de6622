import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './profile-slice';

export const profileRootSelector = sliceSelector('profile', initialState);

export const profileLoadingSelector = fieldSelector(profileRootSelector, 'isLoading');
export const visitedProfileSelector = fieldSelector(profileRootSelector, 'visitedProfile');
export const listiedSellerItemsSelector = fieldSelector(profileRootSelector, 'listedItems');
export const listedItemsLoaderSelector = fieldSelector(profileRootSelector, 'listedItemsLoader');
export const reportErrorMessageSelector = fieldSelector(profileRootSelector, 'reportError');
export const reportModalValueMessageSelector = fieldSelector(profileRootSelector, 'reportModal');
export const reviewsSelector = fieldSelector(profileRootSelector, 'reviews');
export const reviewsLoaderSelector = fieldSelector(profileRootSelector, 'reviewsLoader');
export const offsetSelector = fieldSelector(profileRootSelector, 'offset');
export const isLastItemSelector = fieldSelector(profileRootSelector, 'isLastItem');

export const profileStateSelector = createStructuredSelector({
  isLoading: profileLoadingSelector(),
  visitedProfile: visitedProfileSelector(),
  listedItems: listiedSellerItemsSelector(),
  listedItemsLoader: listedItemsLoaderSelector(),
  reportErrorMessage: reportErrorMessageSelector(),
  reportModal: reportModalValueMessageSelector(),
  reviews: reviewsSelector(),
  reviewsLoader: reviewsLoaderSelector(),
  offset: offsetSelector(),
  isLastItem: isLastItemSelector(),
});
export default profileStateSelector;
