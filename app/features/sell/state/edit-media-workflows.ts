import { itemsOf } from '#/core/base/items-of';
import { call, ownWatcher, select, type Workflow } from '#/core/base/workflows';
import { showFlashMessage } from '#/core/flash-messages';
import { nobodysAnswer, recordAnswer, type ApiResponse } from '#/core/http/response';
import type { Id, PickedMedia, SellerItemRecord } from '#/core/records';
import {
  getProductUpdateIdService,
  removeListedImageService,
  removeListedVideoService,
  removeVideoThumbnailVideoListingService,
} from '#/core/services/sellers';
import { sellerCall } from '#/core/session/own-call';
import {
  draftCalls,
  editing,
  goneIsFine,
  listingCalls,
  showChanged,
  type StoredItemCalls,
} from './edit-stored-item';
import { highestPhotoNumber } from './media-names';
import { newLine } from './media-storage';
import {
  photosMissing,
  updateImagesSagaAws,
  updateThumbnailSagaAws,
  updateVideoSagaAws,
  uploadImagesSagaAws,
  uploadThumbnailSagaAws,
  uploadVideoSagaAws,
  type Uploaded,
} from './media-upload';
import {
  removeDraftSellImageService,
  removeDraftSellVideoService,
  removeVideoThumbnailVideoDraftService,
} from './selling-services';
import { itemCall } from './send-item';
import uploadSellItemsStateSelector from './upload-sell-items-selectors';
import { UploadAssetActions } from './upload-sell-items-slice';

/** How the photos and the video of a stored item change: what the seller has marked goes first, new files come then. */

interface Uploads {
  photos: (files: PickedMedia[]) => Workflow<Uploaded | undefined>;
  video: (file: PickedMedia) => Workflow<Uploaded | undefined>;
  thumbnail: (file: PickedMedia) => Workflow<Uploaded | undefined>;
}
interface MediaCalls {
  removePhotos: typeof removeDraftSellImageService;
  removeVideo: typeof removeDraftSellVideoService;
  removeThumbnail: typeof removeDraftSellVideoService;
  uploadsOf: (item: SellerItemRecord) => Workflow<Uploads>;
}

const draftMedia: MediaCalls = {
  removePhotos: removeDraftSellImageService,
  removeVideo: removeDraftSellVideoService,
  removeThumbnail: removeVideoThumbnailVideoDraftService,
  *uploadsOf(item) {
    const draft = { id: item.id, earlier: item, line: newLine() };
    return {
      photos: (files) => uploadImagesSagaAws(files, draft),
      video: (file) => uploadVideoSagaAws(file, draft),
      thumbnail: (file) => uploadThumbnailSagaAws(file, draft),
    };
  },
};

const listingMedia: MediaCalls = {
  removePhotos: removeListedImageService,
  removeVideo: removeListedVideoService,
  removeThumbnail: removeVideoThumbnailVideoListingService,
  *uploadsOf(item) {
    const { id, images } = item;
    const { deletedImagesAssets } = yield* select(uploadSellItemsStateSelector);
    const highest = highestPhotoNumber(
      itemsOf(images).filter((image) => !deletedImagesAssets.includes(image)),
    );
    const answer = recordAnswer(yield* sellerCall((sellerId) => getProductUpdateIdService(sellerId, id)));
    const updateId = answer.ok ? answer.data.data?.productUpdateId : undefined;
    const listing = { id, updateId, earlier: item, line: newLine() };
    return {
      photos: (files) => updateImagesSagaAws(files, listing, highest),
      video: (file) => updateVideoSagaAws(file, listing),
      thumbnail: (file) => updateThumbnailSagaAws(file, listing),
    };
  },
};

function* removeMarked(media: MediaCalls, itemId: Id): Workflow<ApiResponse[]> {
  const { deletedImagesAssets, deletedVideosAssets } = yield* select(uploadSellItemsStateSelector);
  const answers: ApiResponse[] = [];
  if (deletedImagesAssets.length > 0) {
    answers.push(yield* sellerCall((sellerId) => media.removePhotos(sellerId, itemId, deletedImagesAssets)));
  }
  if (deletedVideosAssets.length > 0) {
    const removal = yield* sellerCall((sellerId) => media.removeVideo(sellerId, itemId));
    answers.push(removal);
    // A video that stays keeps its picture.
    if (goneIsFine(removal).ok) yield* sellerCall((sellerId) => media.removeThumbnail(sellerId, itemId));
  }
  return answers.map(goneIsFine);
}

interface NewMedia {
  uploadedImages: PickedMedia[];
  uploadedVideo?: PickedMedia | null;
  trashBin?: boolean;
}

function* upload(
  media: MediaCalls,
  item: SellerItemRecord,
  { uploadedImages, uploadedVideo }: NewMedia,
): Workflow<ApiResponse[]> {
  const uploads = yield* call(media.uploadsOf, item);
  const answers: ApiResponse[] = [];
  if (uploadedImages.length > 0) {
    answers.push((yield* call(uploads.photos, uploadedImages)) ?? photosMissing());
  }
  if (uploadedVideo?.uri) {
    const film = yield* call(uploads.video, uploadedVideo);
    answers.push(film ?? { ok: false, status: 500 });
    if (film?.ok) {
      const still = yield* call(uploads.thumbnail, uploadedVideo);
      // Otherwise the picture of an earlier video would stand for the new one.
      if (!still?.ok) yield* itemCall((sellerId) => media.removeThumbnail(sellerId, item.id));
    }
  }
  return answers;
}

const isWhole = (answer: ApiResponse | Uploaded) =>
  answer.ok && (!('isComplete' in answer) || answer.isComplete);

/** Once a part has arrived the change counts as saved, and a message tells that something is missing. */
const saveMedia = (calls: StoredItemCalls, media: MediaCalls) =>
  function* save(item: SellerItemRecord, action: NewMedia | object): Workflow<ApiResponse> {
    const added = 'uploadedImages' in action ? action : undefined;
    const removals = !added || added.trashBin ? yield* call(removeMarked, media, item.id) : [];
    const arrivals = added ? yield* call(upload, media, item, added) : removals;
    const saved = arrivals.find(({ ok }) => ok);
    if (!saved) {
      // The marked ones are gone all the same.
      if (added && removals.some(({ ok }) => ok)) yield* call(showChanged, calls, item.id);
      return arrivals.at(0) ?? nobodysAnswer;
    }
    if (![...removals, ...arrivals].every(isWhole)) {
      showFlashMessage({ type: 'warning', message: 'media_edit_incomplete', ns: 'sell', autoHide: false });
    }
    return saved;
  };

const { removeSuccess, removeFailed } = UploadAssetActions;
const ofDraft = { calls: draftCalls, store: saveMedia(draftCalls, draftMedia) };
const ofListing = { calls: listingCalls, store: saveMedia(listingCalls, listingMedia) };

export const sellSagaRootWatcher = ownWatcher(
  editing(UploadAssetActions.editDraftAsset, {
    ...ofDraft,
    done: UploadAssetActions.editDraftAssetSuccess,
    failed: UploadAssetActions.editDraftAssetFail,
  }),
  editing(UploadAssetActions.editListedAsset, {
    ...ofListing,
    done: UploadAssetActions.editListedAssetSuccess,
    failed: UploadAssetActions.editListedAssetFail,
    isWithoutText: true,
  }),
  editing(UploadAssetActions.removeDraftAsset, { ...ofDraft, done: removeSuccess, failed: removeFailed }),
  editing(UploadAssetActions.removeListedAsset, { ...ofListing, done: removeSuccess, failed: removeFailed }),
);
