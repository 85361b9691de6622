import { createSelector, createStructuredSelector } from 'reselect';
import { itemsOf } from '#/core/base/items-of';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './root-slice';

export const rootScreenSelector = sliceSelector('root', initialState);

/** Who is signed in; nobody for a guest. The profile of a stored sign-in comes later, or not at all. */
export const selectViewerId = fieldSelector(rootScreenSelector, 'userId');

export const selectAccessToken = fieldSelector(rootScreenSelector, 'accessToken');
export const selectIsloading = fieldSelector(rootScreenSelector, 'isLoading');
export const selectOnBoarding = fieldSelector(rootScreenSelector, 'onBoardingFinished');
export const selectUserProfile = fieldSelector(rootScreenSelector, 'userProfile');
export const selectedCountryRoot = fieldSelector(rootScreenSelector, 'selectedCountry');
export const selectSignOutIndicator = fieldSelector(rootScreenSelector, 'isSignOut');
export const modalInfoSelector = fieldSelector(rootScreenSelector, 'infoModalVisible');
export const infoRouteSelector = fieldSelector(rootScreenSelector, 'infoRoute');
export const settingUpSelector = fieldSelector(rootScreenSelector, 'accountModalVisible');
export const productListingSelector = fieldSelector(rootScreenSelector, 'listingSettings');
export const selectFavortiesList = fieldSelector(rootScreenSelector, 'favoritesList');
export const phaseSelector = fieldSelector(rootScreenSelector, 'phase');
export const walkthroughFinishedSelector = fieldSelector(rootScreenSelector, 'walkthroughFinished');
export const walkthroughShownSelector = fieldSelector(rootScreenSelector, 'walkthroughShown');

/** The user's default address. */
export const selectDefaultUserProfile = () =>
  createSelector([selectUserProfile()], (profile) =>
    itemsOf(profile?.address).find((address) => address.default),
  );

export const rootStateSelector = createStructuredSelector({
  accessToken: selectAccessToken(),
  isLoading: selectIsloading(),
  userProfile: selectUserProfile(),
  onBoardingFinished: selectOnBoarding(),
  isSignOut: selectSignOutIndicator(),
  defaultAddress: selectDefaultUserProfile(),
  isModalVisible: modalInfoSelector(),
  infoRoute: infoRouteSelector(),
  settingModalVisible: settingUpSelector(),
  productListingOptions: productListingSelector(),
  selectedCountry: selectedCountryRoot(),
  favoritesList: selectFavortiesList(),
  phase: phaseSelector(),
  walkthroughFinished: walkthroughFinishedSelector(),
  walkthroughShown: walkthroughShownSelector(),
});
