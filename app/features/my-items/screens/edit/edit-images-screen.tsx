import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { FormErrorMessage, SellImagesList } from '#/components/composite';
import { navigateBack } from '#/core/navigation/navigation-service';
import { useLeaving } from '#/core/navigation/use-leaving';
import type { PickedMedia } from '#/core/records';
import { productListingSelector } from '#/core/session/root-selectors';
import { useSlice } from '#/core/store/use-slice';
import { isVideo, type MediaEntry } from '#/device/picked-media';
import { useOwnItem } from '#/features/my-items/components/edit/use-own-item';
import { myItemsStateSelector } from '#/features/my-items/state/my-items-selectors';
import { MediaPage } from '#/features/sell/components/media-page';
import { useMediaSheet } from '#/features/sell/components/use-media-sheet';
import uploadSellItemsStateSelector from '#/features/sell/state/upload-sell-items-selectors';
import { UploadAssetActions, uploadSellItemsReducer } from '#/features/sell/state/upload-sell-items-slice';

const listingSettings = productListingSelector();

/** Changes the photos and the video of a stored item. Until it is saved, the marketplace keeps what it has. */
export default function EditImagesScreen() {
  useSlice('uploadSellItems', uploadSellItemsReducer);
  const dispatch = useDispatch();
  const { isDraft } = useOwnItem();
  const { selectedAssets } = useSelector(myItemsStateSelector);
  const { deletedImagesAssets, deletedVideosAssets, editIsLoading, editErrorMessage } = useSelector(
    uploadSellItemsStateSelector,
  );
  const minimum = useSelector(listingSettings)?.minimumImages || 1;
  const [stored] = useState(selectedAssets);
  const [isTouched, setIsTouched] = useState(false);
  const { picker, ...sheet } = useMediaSheet(stored);
  const media = picker.imageSource;
  const added = media.filter((entry) => !stored.some(({ uri }) => uri === entry.uri)) as PickedMedia[];
  // Marks and messages are for this item and this visit.
  useLeaving(() => dispatch(UploadAssetActions.clearTrashListedAsset()));

  const open = () => {
    setIsTouched(true);
    sheet.open();
  };
  const remove = (entry: MediaEntry) => {
    setIsTouched(true);
    picker.removeOnePhoto(entry.uri);
    if (!stored.some(({ uri }) => uri === entry.uri)) return;
    dispatch(
      isVideo(entry)
        ? UploadAssetActions.trashBinVideos(entry.uri)
        : UploadAssetActions.trashBinImages(entry.uri),
    );
  };
  const save = () => {
    const hasMarks = deletedImagesAssets.length + deletedVideosAssets.length > 0;
    if (added.length > 0) {
      const edit = isDraft ? UploadAssetActions.editDraftAsset : UploadAssetActions.editListedAsset;
      const photos = added.filter((entry) => !isVideo(entry));
      dispatch(edit(photos, added.find(isVideo), hasMarks || undefined));
    } else if (hasMarks) {
      dispatch(isDraft ? UploadAssetActions.removeDraftAsset() : UploadAssetActions.removeListedAsset());
    } else {
      navigateBack();
    }
  };
  return (
    <MediaPage
      count={media.filter((entry) => !isVideo(entry)).length}
      minimum={minimum}
      sheet={{ ...sheet, open }}
      openCamera={picker.openCameraFixedSize}
      openVideoCamera={picker.openVideoCamera}
      openGallery={picker.openGalleryFixedSize}
      button={{
        title: 'save',
        loading: editIsLoading,
        disabled: !isTouched || editIsLoading,
        onPress: save,
      }}
      message={
        editErrorMessage && (
          <FormErrorMessage
            errorMessage={editErrorMessage}
            isSending={editIsLoading}
            size={14}
            errorStyle={styles.error}
          />
        )
      }
    >
      {media.length > 0 && (
        <SellImagesList editScreens imagesData={media} modalToggler={open} deleteImageButtonPress={remove} />
      )}
    </MediaPage>
  );
}

const styles = StyleSheet.create({ error: { marginBottom: 12 } });
