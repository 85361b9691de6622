import { createStructuredSelector } from 'reselect';
import { fieldSelector, sliceSelector } from '#/core/base/selectors';
import { initialState } from './upload-sell-items-slice';

export const uploadSellItemsRootSelector = sliceSelector('uploadSellItems', initialState);

export const imagesSelector = fieldSelector(uploadSellItemsRootSelector, 'images');
export const isLoadingSelector = fieldSelector(uploadSellItemsRootSelector, 'isLoading');
export const editLoadingSelector = fieldSelector(uploadSellItemsRootSelector, 'editLoading');
export const editErrorMessageSelector = fieldSelector(uploadSellItemsRootSelector, 'editErrorMessage');
export const videoSelector = fieldSelector(uploadSellItemsRootSelector, 'video');
export const errorMessageSelector = fieldSelector(uploadSellItemsRootSelector, 'errorMessage');
export const draftIdSelector = fieldSelector(uploadSellItemsRootSelector, 'draftId');
export const deletedImagesAssetsSelector = fieldSelector(uploadSellItemsRootSelector, 'deletedImagesAssets');
export const deletedVideosAssetsSelector = fieldSelector(uploadSellItemsRootSelector, 'deletedVideosAssets');

const uploadSellItemsStateSelector = createStructuredSelector({
  images: imagesSelector(),
  isLoading: isLoadingSelector(),
  editIsLoading: editLoadingSelector(),
  editErrorMessage: editErrorMessageSelector(),
  video: videoSelector(),
  errorMessage: errorMessageSelector(),
  draftId: draftIdSelector(),
  deletedImagesAssets: deletedImagesAssetsSelector(),
  deletedVideosAssets: deletedVideosAssetsSelector(),
});
export default uploadSellItemsStateSelector;
