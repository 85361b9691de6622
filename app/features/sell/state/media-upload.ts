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
  /** Of a stored item: how it was before anything was sent. */
  earlier?: SellerItemRecord;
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

/** Looks what the marketplace has of the files by now. A server that broke down may have stored them, or a part. */
const findStored = <T>(owner: Owner, read: (item: SellerItemRecord) => T) =>
  findIn('updateId' in owner ? getSellerListedItemService : getDraftService, owner.id, read);

const uploadPhotos = (files: PickedMedia[], owner: Owner, register: Register<string[]>, numberedFrom = 1) =>
  unlessBroken('Photo upload failed', function* () {
    const earlier = itemsOf(owner.earlier?.images);
    const addresses: string[] = [];
    for (const [index, { uri }] of files.entries()) {
      const address = yield* store(uri, photoName(uri, numberedFrom + index), 'image', owner);
      if (address) addresses.push(address);
    }
    // How many of them the marketplace has.
    const answer: ApiResponse<number> =
      addresses.length > 0
        ? yield* itemCall(
            async (sellerId) => {
              const registration = await register(sellerId, owner.id, addresses);
              return registration.ok ? { ...registration, data: addresses.length } : registration;
            },
            findStored(
              owner,
              ({ images }) => itemsOf(images).filter((image) => !earlier.includes(image)).length,
            ),
          )
        : { ok: false };
    if (!answer.ok) return photosMissing();
    // The marketplace has answered. Whatever became of the photos, a video may get through.
    owner.line = newLine(owner.line.isSilent);
    return { ...answer, isComplete: answer.data >= files.length };
  });

interface SingleFile {
  uri?: string;
  name: (uri: string) => string;
  type: string;
  /** Where an item has the address of such a file. */
  field: 'video' | 'videoThumbnail';
}
const uploadOne = ({ uri, name, type, field }: SingleFile, owner: Owner, register: Register<string>) =>
  unlessBroken(`Upload failed: ${type}`, function* () {
    if (!uri) throw new Error('There is no such file');
    const address = yield* store(uri, name(uri), type, owner);
    const answer: ApiResponse = address
      ? yield* itemCall(
          (sellerId) => register(sellerId, owner.id, address),
          findStored(owner, (item) => item[field] !== owner.earlier?.[field] && item[field]),
        )
      : { ok: false };
    return { ...answer, isComplete: answer.ok };
  });

const clip = ({ uri }: PickedMedia): SingleFile => ({ uri, name: videoName, type: 'video', field: 'video' });
const stillOf = ({ thumbnail }: PickedMedia): SingleFile => ({
  uri: thumbnail,
  name: thumbnailName,
  type: 'video-thumb',
  field: 'videoThumbnail',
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
  // Without its video, the still picture would pass for one.
  if (video && film?.ok) yield* uploadThumbnailSagaAws(video, draft);
  if (!photos) return photosMissing();
  yield* put(
    photos.ok
      ? UploadAssetActions.uploadAssetSuccess()
      : UploadAssetActions.errorUploadAsset('something went wrong'),
  );
  return { ...photos, isComplete: photos.isComplete && (!video || film?.ok === true) };
}
