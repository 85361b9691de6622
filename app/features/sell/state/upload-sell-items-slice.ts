import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { Id, PickedMedia } from '#/core/records';

/**
 * The photos and the video of a new listing, which stay on the phone until a draft exists for them, and the draft that
 * was created last. Beside them, what the seller removes from the media of a stored item.
 */
export interface UploadSellItemsState {
  images: PickedMedia[] | null;
  video: PickedMedia | null;
  isLoading: boolean;
  editLoading: boolean;
  errorMessage: string | null;
  editErrorMessage: string | null;
  /** The draft that was created last. An item that is on its way carries the id of its own. */
  draftId: Id | null;
  /** Addresses of stored photos that go with the next save. */
  deletedImagesAssets: string[];
  deletedVideosAssets: string[];
}

export const initialState: UploadSellItemsState = {
  images: null,
  video: null,
  isLoading: false,
  editLoading: false,
  errorMessage: null,
  editErrorMessage: null,
  draftId: null,
  deletedImagesAssets: [],
  deletedVideosAssets: [],
};

const newMedia = (uploadedImages: PickedMedia[], uploadedVideo?: PickedMedia | null) => ({
  uploadedImages,
  uploadedVideo,
});
const editedMedia = (
  uploadedImages: PickedMedia[],
  uploadedVideo?: PickedMedia | null,
  /** Some stored media are to go as well. */
  trashBin?: boolean,
) => ({ uploadedImages, uploadedVideo, trashBin });

export const { Creators: UploadAssetActions, Types: UploadAssetTypes } = createActions({
  requestUploadItemAsset: newMedia,
  assetStandBy: newMedia,
  editDraftAsset: editedMedia,
  editDraftAssetSuccess: () => ({}),
  editDraftAssetFail: (errorMessage?: string) => ({ errorMessage }),
  editListedAsset: editedMedia,
  editListedAssetSuccess: () => ({}),
  editListedAssetFail: (errorMessage?: string) => ({ errorMessage }),
  trashBinImages: (uploadedImages: string) => ({ uploadedImages }),
  trashBinVideos: (uploadedVideo: string) => ({ uploadedVideo }),
  clearTrashListedAsset: () => ({}),
  removeListedAsset: () => ({}),
  removeDraftAsset: () => ({}),
  removeSuccess: () => ({}),
  removeFailed: (errorMessage?: string) => ({ errorMessage }),
  uploadImageAsset: (uploadedImages: PickedMedia[]) => ({ uploadedImages }),
  uploadVideoAsset: (uploadedVideo: PickedMedia) => ({ uploadedVideo }),
  errorUploadAsset: (errorMessage?: string) => ({ errorMessage }),
  uploadAssetSuccess: () => ({}),
  draftId: (draftId: Id | null) => ({ draftId }),
});

const loaded = { isLoading: false };
const editing = () => ({ editLoading: true });
const edited = () => ({ editLoading: false });
const editFailed = (_: unknown, { errorMessage }: { errorMessage?: string }) => ({
  editLoading: false,
  editErrorMessage: errorMessage ?? null,
});
const nothingMarked = () => ({
  editLoading: false,
  editErrorMessage: null,
  deletedImagesAssets: [],
  deletedVideosAssets: [],
});

export const uploadSellItemsReducer = createReducer(initialState, UploadAssetActions, {
  requestUploadItemAsset: () => ({ isLoading: true }),
  assetStandBy: (_, { uploadedImages, uploadedVideo }) => ({
    images: uploadedImages,
    video: uploadedVideo ?? null,
  }),
  editDraftAsset: editing,
  editDraftAssetSuccess: edited,
  editDraftAssetFail: editFailed,
  editListedAsset: editing,
  editListedAssetSuccess: edited,
  editListedAssetFail: editFailed,
  trashBinImages: ({ deletedImagesAssets }, { uploadedImages }) => ({
    ...loaded,
    deletedImagesAssets: [...deletedImagesAssets, uploadedImages],
  }),
  trashBinVideos: ({ deletedVideosAssets }, { uploadedVideo }) => ({
    ...loaded,
    deletedVideosAssets: [...deletedVideosAssets, uploadedVideo],
  }),
  clearTrashListedAsset: nothingMarked,
  removeListedAsset: editing,
  removeDraftAsset: editing,
  // The page that has sent the marks empties them when it closes. By now they can be those of another item.
  removeSuccess: edited,
  removeFailed: editFailed,
  uploadImageAsset: (_, { uploadedImages }) => ({ ...loaded, images: uploadedImages }),
  uploadVideoAsset: (_, { uploadedVideo }) => ({ ...loaded, video: uploadedVideo }),
  errorUploadAsset: (_, { errorMessage }) => ({ ...loaded, errorMessage: errorMessage ?? null }),
  uploadAssetSuccess: () => loaded,
  draftId: (_, { draftId }) => ({ draftId }),
});
