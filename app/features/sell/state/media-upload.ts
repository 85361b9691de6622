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
import { newLine, storeFile, type Line } from './media-storage';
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
  /** The connection, as all files find it that are sent by one press. */
  line: Line;
}
type Register<Addresses> = (sellerId: Id, id: Id, addresses: Addresses) => Promise<ApiResponse>;

const profileOf = selectUserProfile();

function* store(uri: string, name: string, filetype: string, owner: Owner): Workflow<string | undefined> {
  const seller = (yield* select(profileOf))?.seller;
  return yield* call(storeFile, owner.line, uri, `temp/${name}`, {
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
    // How many of them the marketplace has. A server that broke down may have stored a part.
    const answer: ApiResponse<number> =
      addresses.length > 0
        ? yield* itemCall(
            async (sellerId) => {
              const registration = await register(sellerId, owner.id, addresses);
              return registration.ok ? { ...registration, data: addresses.length } : registration;
            },
            findIn(
              'updateId' in owner ? getSellerListedItemService : getDraftService,
              owner.id,
              ({ images }) => itemsOf(images).filter((image) => !earlier.includes(image)).length,
            ),
          )
        : { ok: false };
    if (!answer.ok) return photosMissing();
    // The marketplace has answered. Whatever became of the photos, a video may get through.
    owner.line = newLine();
    return { ...answer, isComplete: answer.data >= files.length };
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

export const uploadImagesSagaAws = (photos: PickedMedia[], draft: Owner) =>
  uploadPhotos(photos, draft, tempPhotosDraftService);
export const uploadVideoSagaAws = (video: PickedMedia, draft: Owner) =>
  uploadOne(clip(video), draft, tempVideoDraftService);
export const uploadThumbnailSagaAws = (video: PickedMedia, draft: Owner) =>
  uploadOne(stillOf(video), draft, tempVideoThumbnailDraftService);

// For listings, whose new photos are numbered on from those that stay

export const updateImagesSagaAws = (photos: PickedMedia[], listing: Owner, highestKept: number) =>
  uploadPhotos(photos, listing, tempPhotosService, highestKept + 1);
export const updateVideoSagaAws = (video: PickedMedia, listing: Owner) =>
  uploadOne(clip(video), listing, tempVideoService);
export const updateThumbnailSagaAws = (video: PickedMedia, listing: Owner) =>
  uploadOne(stillOf(video), listing, tempVideoThumbnailService);

/**
 * Uploads what the seller picked in the first step. The photos decide whether that went well; a video that is missing
 * only makes the result incomplete.
 */
export function* uploadItemAssetsSaga({ id, answers }: NewDraft): Workflow<Uploaded> {
  const { images, video } = uploadSellItemsStateSelector(answers);
  const draft = { id, line: newLine() };
  const photos = yield* uploadImagesSagaAws(images ?? [], draft);
  const film = video ? yield* uploadVideoSagaAws(video, draft) : undefined;
  if (video) yield* uploadThumbnailSagaAws(video, draft);
  if (!photos) return photosMissing();
  yield* put(
    photos.ok
      ? UploadAssetActions.uploadAssetSuccess()
      : UploadAssetActions.errorUploadAsset('something went wrong'),
  );
  return { ...photos, isComplete: photos.isComplete && (!video || film?.ok === true) };
}
