import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './follow-slice';

export const followRootSelector = sliceSelector('follow', initialState);

export const selectMyFollowers = fieldSelector(followRootSelector, 'myFollowers');
export const selectFollowedSellers = fieldSelector(followRootSelector, 'followedSellers');

export const followStateSelector = createStructuredSelector({
  myFollowers: selectMyFollowers(),
  followedSellers: selectFollowedSellers(),
});
export default followStateSelector;
