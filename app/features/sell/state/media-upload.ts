import { itemsOf } from '#/core/base/items-of';
import { API_URL } from '#/core/base/settings';
import { call, put, select, type Workflow } from '#/core/base/workflows';
import type { ApiResponse } from '#/core/http/response';
import type { Id, PickedMedia, SellerItemRecord } from '#/core/records';
import {
  getSellerListedItemService,
  tempPhotosDraftService,
  tempPhotosService,
  tempVideoDraftService,
  tempVideoService,
  tempVideoThumbnailDraftService,
  tempVideoThumbnailService,
} from '#/core/services/sellers';
import { selectUserProfile } from '#/core/session/root-selectors';
import { i18n } from '#/i18n/i18n';
import { reportError } from '#/platform/crash-reports';
import type { NewDraft } from './draft-steps';
import { photoName, thumbnailName, videoName } from './media-names';
import { storeFile } from './media-storage';
import { getDraftService } from './selling-services';
import { findIn, itemCall } from './send-item';
import uploadSellItemsStateSelector from './upload-sell-items-selectors';
import { UploadAssetActions } from './upload-sell-items-slice';

/**
 * Photos and videos go to the object storage, one after the other. Then the marketplace gets their addresses and takes
 * them over into the draft or the listing. It never shows what it wasn't told of, so a file counts as uploaded only when
 * both have taken it.
 */

/** Whether media arrived, in the shape of an answer. Some of the photos are enough; `isComplete` tells of all. */
export type Uploaded = ApiResponse & { isComplete: boolean };

/** The draft or listing that media belong to. */
interface Owner {
  id: Id;
  /** Of a listing: the changes that wait to be submitted, if there are any. */
  updateId?: Id | null;
  /** The photos that it has already. */
  images?: SellerItemRecord['images'];
}
type Register<Addresses> = (sellerId: Id, id: Id, addresses: Addresses) => Promise<ApiResponse>;

const profileOf = selectUserProfile();

function* store(uri: string, name: string, filetype: string, owner: Owner): Workflow<string | undefined> {
  const seller = (yield* select(profileOf))?.seller;
  return yield* call(storeFile, uri, `temp/${name}`, {
    id: owner.id,
    sellerid: seller?.id ?? '',
    filetype,
    api: API_URL,
    ...('updateId' in owner && { productupdateid: owner.updateId ?? '' }),
  });
}

/** A file that can't be read ends its upload without a result, and the uploads behind it go on. */
function* unlessBroken(what: string, upload: () => Workflow<Uploaded>): Workflow<Uploaded | undefined> {
  try {
    return yield* call(upload);
  } catch (error) {
    reportError(error, what);
    return undefined;
  }
}

export const photosMissing = (): Uploaded => ({
  ok: false,
  data: { error: { message: i18n.t('photos_not_uploaded', { ns: 'sell' }) } },
  isComplete: false,
});

const uploadPhotos = (files: PickedMedia[], owner: Owner, register: Register<string[]>, numberedFrom = 1) =>
  unlessBroken('Photo upload failed', function* () {
    const earlier = itemsOf(owner.images);
    const addresses: string[] = [];
    for (const [index, { uri }] of files.entries()) {
      const address = yield* store(uri, photoName(uri, numberedFrom + index), 'image', owner);
      if (address) addresses.push(address);
    }
    const answer: ApiResponse =
      addresses.length > 0
        ? yield* itemCall(
            (sellerId) => register(sellerId, owner.id, addresses),
            findIn(
              'updateId' in owner ? getSellerListedItemService : getDraftService,
              owner.id,
              ({ images }) => itemsOf(images).some((image) => !earlier.includes(image)),
            ),
          )
        : { ok: false };
    return answer.ok ? { ...answer, isComplete: addresses.length === files.length } : photosMissing();
  });

const uploadOne = (
  file: { uri?: string; name: (uri: string) => string; type: string },
  owner: Owner,
  register: Register<string>,
) =>
  unlessBroken(`Upload failed: ${file.type}`, function* () {
    if (!file.uri) throw new Error('There is no such file');
    const address = yield* store(file.uri, file.name(file.uri), file.type, owner);
    const answer: ApiResponse = address
      ? yield* itemCall((sellerId) => register(sellerId, owner.id, address))
      : { ok: false };
    return { ...answer, isComplete: answer.ok };
  });

const clip = ({ uri }: PickedMedia) => ({ uri, name: videoName, type: 'video' });
const stillOf = ({ thumbnail }: PickedMedia) => ({
  uri: thumbnail,
  name: thumbnailName,
  type: 'video-thumb',
});

// For drafts

export const uploadImagesSagaAws = (photos: PickedMedia[], id: Id, images?: Owner['images']) =>
  uploadPhotos(photos, { id, images }, tempPhotosDraftService);
export const uploadVideoSagaAws = (video: PickedMedia, id: Id) =>
  uploadOne(clip(video), { id }, tempVideoDraftService);
export const uploadThumbnailSagaAws = (video: PickedMedia, id: Id) =>
  uploadOne(stillOf(video), { id }, tempVideoThumbnailDraftService);

// For listings, whose new photos are numbered on from those that stay

export const updateImagesSagaAws = (
  photos: PickedMedia[],
  id: Id,
  highestKept: number,
  updateId?: Id | null,
  images?: Owner['images'],
) => uploadPhotos(photos, { id, updateId, images }, tempPhotosService, highestKept + 1);
export const updateVideoSagaAws = (video: PickedMedia, id: Id, updateId?: Id | null) =>
  uploadOne(clip(video), { id, updateId }, tempVideoService);
export const updateThumbnailSagaAws = (video: PickedMedia, id: Id, updateId?: Id | null) =>
  uploadOne(stillOf(video), { id, updateId }, tempVideoThumbnailService);

/**
 * Uploads what the seller picked in the first step. The photos decide whether that went well; a video that is missing
 * only makes the result incomplete.
 */
export function* uploadItemAssetsSaga({ id, answers }: NewDraft): Workflow<Uploaded> {
  const { images, video } = uploadSellItemsStateSelector(answers);
  const photos = yield* uploadImagesSagaAws(images ?? [], id);
  const film = video ? yield* uploadVideoSagaAws(video, id) : undefined;
  if (video) yield* uploadThumbnailSagaAws(video, id);
  if (!photos) return photosMissing();
  yield* put(
    photos.ok
      ? UploadAssetActions.uploadAssetSuccess()
      : UploadAssetActions.errorUploadAsset('something went wrong'),
  );
  return { ...photos, isComplete: photos.isComplete && (!video || film?.ok === true) };
}
