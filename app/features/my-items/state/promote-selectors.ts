import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './promote-slice';

export const promoteRootSelector = sliceSelector('promote', initialState);

export const selectIsloading = fieldSelector(promoteRootSelector, 'promoteItemLoader');
export const selectorPromotedItemsErrorMessage = fieldSelector(
  promoteRootSelector,
  'promoteItemErrorMessage',
);
export const cancelPromotionModalSelector = fieldSelector(promoteRootSelector, 'cancelPromotionModal');
export const promoteSuccessSelector = fieldSelector(promoteRootSelector, 'promoteSuccessModal');

export const promoteStateSelector = createStructuredSelector({
  promoteItemLoader: selectIsloading(),
  promoteItemErrorMessage: selectorPromotedItemsErrorMessage(),
  cancelPromotionModal: cancelPromotionModalSelector(),
  promoteSuccessModal: promoteSuccessSelector(),
});

export default promoteStateSelector;
