import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './badges-slice';

export const badgesRootSelector = sliceSelector('badges', initialState);

export const selectBadgesIsLoading = fieldSelector(badgesRootSelector, 'badgesLoader');
export const selectBadges = fieldSelector(badgesRootSelector, 'badges');
export const selectBadgesErrorMessage = fieldSelector(badgesRootSelector, 'badgesErrorMessage');

export const badgesStateSelector = createStructuredSelector({
  isBadgesLoading: selectBadgesIsLoading(),
  badges: selectBadges(),
  badgesErrorMessage: selectBadgesErrorMessage(),
});
export default badgesStateSelector;
