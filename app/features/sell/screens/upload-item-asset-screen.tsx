import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { SellImagesList } from '#/components/composite';
import { adjustEvent } from '#/core/base/constants';
import { navigate } from '#/core/navigation/navigation-service';
import { productListingSelector } from '#/core/session/root-selectors';
import { useSlice } from '#/core/store/use-slice';
import { useAdjust, useFireAnalytics } from '#/device/hooks';
import { webEngageLogEvent } from '#/device/marketing';
import { isVideo } from '#/device/picked-media';
import { MediaPage } from '#/features/sell/components/media-page';
import { useMediaSheet } from '#/features/sell/components/use-media-sheet';
import { ItemNameActions } from '#/features/sell/state/item-name-slice';
import { ShippingOptionsActions, shippingOptionsReducer } from '#/features/sell/state/shipping-options-slice';
import { UploadAssetActions, uploadSellItemsReducer } from '#/features/sell/state/upload-sell-items-slice';

const listingSettings = productListingSelector();

/** The first step of a listing: its photos and its video, which stay on the phone until the listing is sent. */
export default function UploadItemAssetScreen() {
  useSlice('uploadSellItems', uploadSellItemsReducer);
  useSlice('shippingOptions', shippingOptionsReducer);
  const dispatch = useDispatch();
  const { fireEvent } = useFireAnalytics();
  const minimum = useSelector(listingSettings)?.minimumImages || 1;
  const { picker, ...sheet } = useMediaSheet([]);
  const media = picker.imageSource;
  const photos = media.filter((entry) => !isVideo(entry));

  useEffect(() => {
    // What an earlier listing left must not land in this one.
    dispatch(ItemNameActions.clearItemName());
    dispatch(ShippingOptionsActions.clearSellingForm());
    webEngageLogEvent('Upload Images Sell Screen');
  }, [dispatch]);

  const goOn = () => {
    useAdjust.trackEvent(adjustEvent.sell_upload_photo_next);
    fireEvent('sell_upload_photo_next', { imagesCount: photos.length });
    dispatch(UploadAssetActions.assetStandBy(photos, media.find(isVideo)));
    navigate('SelectCategoryScreen');
  };
  return (
    <MediaPage
      count={photos.length}
      minimum={minimum}
      sheet={sheet}
      openCamera={picker.openCamera}
      openVideoCamera={picker.openVideoCamera}
      openGallery={picker.openGallery}
      button={{ title: 'next', onPress: goOn }}
    >
      {media.length > 0 && (
        <SellImagesList
          imagesData={media}
          modalToggler={sheet.open}
          editImageButtonPress={(uri) => void picker.editingPhoto(uri)}
          deleteImageButtonPress={picker.removeOnePhoto}
        />
      )}
    </MediaPage>
  );
}
