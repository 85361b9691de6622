import { useState } from 'react';
import { LayoutAnimation, type LayoutAnimationConfig } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { showFlashMessage } from '#/core/flash-messages';
import type { PickedMedia } from '#/core/records';
import { productListingSelector } from '#/core/session/root-selectors';
import { EditProfileActions } from '#/features/profile/state/edit-profile-slice';
import { KYCActions } from '#/features/wallet/state/kyc-slice';
import { i18n } from '#/i18n/i18n';
import { reportError } from '#/platform/crash-reports';
import { mediaPicker } from '#/platform/media-picker';
import type { PickerOptions, PickerResult } from '#/platform/picker-options';
import { notePicking } from '#/platform/picking';
import {
  addMedia,
  addressedMedia,
  isVideo,
  pickedMedia,
  recordedMedia,
  withThumbnail,
  type MediaEntry,
  type Selection,
  type SingleMedia,
} from './picked-media';
import { pickerSettings as settings, videoSettings, withCropper } from './picker-settings';
import { showSettingsAlert } from './use-permissions';

/** What the chat sends: the picker's own record, and for most pickers the fields of a picked file. */
export type ChatMedia = PickerResult & Partial<PickedMedia>;
type DocumentSide = 'front' | 'back';

const listingSettings = productListingSelector();
/** The cells of the grid in which sellers see their media. */
const gridCells = 10;

const standard: LayoutAnimationConfig = {
  duration: 300,
  update: { type: 'easeInEaseOut' },
  delete: { duration: 100, type: 'easeInEaseOut', property: 'opacity' },
};
const galleryAnimation = LayoutAnimation.Presets.easeInEaseOut;

class FullSelection extends Error {}

const wasCancelled = (error: unknown) => /cancel/i.test(String(error));
/** By these codes phones say that the user has refused the app the camera or the photos. */
const refusals: Record<string, string> = {
  E_NO_CAMERA_PERMISSION: 'access your camera',
  E_NO_LIBRARY_PERMISSION: 'access your photos',
};

function tellFailure(error: unknown) {
  const refused = refusals[(error as { code?: string } | undefined)?.code ?? ''];
  if (refused) showSettingsAlert(refused);
  else if (!wasCancelled(error)) {
    const message = error instanceof FullSelection ? 'no_more_files' : 'file_not_added';
    showFlashMessage({ type: 'danger', message });
  }
}

/** A pick that fails or is cancelled changes nothing. Of a failure, the user is told. */
const reported =
  <Args extends unknown[]>(pick: (...args: Args) => Promise<void>) =>
  (...args: Args) => {
    const picking = pick(...args).catch((error: unknown) => {
      reportError(error, 'Media picker');
      tellFailure(error);
    });
    notePicking(picking);
    return picking;
  };

const camera = (options: PickerOptions) => mediaPicker.camera(withCropper(options));

/** Names the chosen files that are not added, while the others are. */
function nameMissing(
  message: 'files_not_added' | 'files_without_room',
  files: Pick<PickerResult, 'filename'>[],
) {
  if (files.length === 0) return;
  const value = files.map(({ filename }) => filename?.slice(filename.lastIndexOf('/') + 1)).join(', ');
  showFlashMessage({ type: 'warning', message: i18n.t(message, { value }) });
}
async function gallery(options: PickerOptions) {
  const files = await mediaPicker.gallery(withCropper(options));
  const filesOf = (reason: PickerResult['leftOut']) => files.filter(({ leftOut }) => leftOut === reason);
  nameMissing('files_not_added', filesOf('unreadable'));
  nameMissing('files_without_room', filesOf('surplus'));
  return filesOf(undefined);
}
/** An item has one video, and none of which no picture can be shown. */
async function withOneVideo(picked: PickedMedia[]) {
  const photos = picked.filter((entry) => !isVideo(entry));
  const [video, ...others] = picked.filter(isVideo).map(({ name }) => ({ filename: name }));
  nameMissing('files_without_room', others);
  try {
    return await withThumbnail(picked, 10_000);
  } catch (error) {
    if (photos.length === 0) throw error;
    reportError(error, 'Media picker');
    nameMissing('files_not_added', [video]);
    return photos;
  }
}
const galleryItem = async (options: PickerOptions) => (await gallery(options))[0];
const video = () => mediaPicker.camera(videoSettings);

function usePickers(initial: Selection, onPicked?: (media: ChatMedia) => void) {
  const dispatch = useDispatch();
  const { maximumImages = gridCells } = useSelector(listingSettings) ?? {};
  const [imageSource, setImageSource] = useState(initial);
  const multiple = Array.isArray(imageSource);

  const add = (picked: PickedMedia[]) => setImageSource((selection) => addMedia(selection, picked));
  /** All but the chat's pickers only tell that they are done. */
  const hideSheet = onPicked as (() => void) | undefined;
  const done = (animation = standard) => {
    hideSheet?.();
    LayoutAnimation.configureNext(animation);
  };
  /** How many more files the selection takes. */
  const roomOf = (most: number) => {
    const room = most - (multiple ? imageSource.length : 0);
    // A picker that is asked for at most 0 files offers any number of them.
    if (room < 1) throw new FullSelection('The selection is full');
    return room;
  };
  const severalFrom = (options: PickerOptions, most: number) =>
    gallery({ ...options, multiple, maxFiles: roomOf(most) });
  const keepDocument = (side: DocumentSide, result: PickerResult) => {
    const photo = pickedMedia(result);
    if (side === 'front' || side === 'back') {
      setImageSource(photo);
      dispatch(KYCActions.setDocsImage(`${side}Doc`, photo));
    }
    hideSheet?.();
  };
  const keepSelfie = (result: PickerResult) => {
    const photo = pickedMedia(result);
    setImageSource(photo);
    dispatch(KYCActions.setSelfie(photo));
  };

  return {
    imageSource,

    // Listings
    openCamera: reported(async () => {
      add(await withThumbnail([addressedMedia(await camera(settings.sellPhoto))], 2000));
      done();
    }),
    openCameraFixedSize: reported(async () => {
      add(await withThumbnail([addressedMedia(await camera(settings.listingPhoto))], 2000));
      done();
    }),
    openVideoCamera: reported(async () => {
      add(await withThumbnail([recordedMedia(await video())], 2000));
      done();
    }),
    openGallery: reported(async () => {
      const picked = await severalFrom(settings.sellGallery, maximumImages);
      add(await withOneVideo(picked.map(pickedMedia)));
      done(galleryAnimation);
    }),
    openGalleryFixedSize: reported(async () => {
      roomOf(maximumImages);
      add(await withThumbnail([addressedMedia(await galleryItem(settings.listingGallery))], 10_000));
      done(galleryAnimation);
    }),
    videoGallery: reported(async () => {
      add((await mediaPicker.gallery(videoSettings)).map(pickedMedia));
      hideSheet?.();
    }),
    editingPhoto: reported(async (uri: string) => {
      // The cropper takes photos only.
      if (multiple && imageSource.some((entry) => entry.uri === uri && isVideo(entry))) return;
      const photo = pickedMedia(await mediaPicker.crop(uri, withCropper(settings.croppedAgain)));
      setImageSource((selection) =>
        Array.isArray(selection) ? [photo, ...selection.filter((entry) => entry.uri !== uri)] : photo,
      );
    }),

    // Chat
    chatOpenGallery: reported(async () => {
      const result = await galleryItem(settings.chatGallery);
      const name = result.path.slice(result.path.lastIndexOf('/') + 1);
      onPicked?.({ ...result, uri: result.path, type: result.mime, name });
    }),
    chatCamera: reported(async () => {
      onPicked?.(await camera(settings.chatPhoto));
      LayoutAnimation.configureNext(standard);
    }),
    chatVideoCamera: reported(async () => {
      onPicked?.(recordedMedia(await video()));
      LayoutAnimation.configureNext(standard);
    }),

    // Profile
    profileCamera: reported(async () => {
      const photo = addressedMedia(await camera(settings.largePhoto));
      dispatch(EditProfileActions.changeProfilePicture(photo));
    }),
    profileGalleryPicker: reported(async () => {
      dispatch(EditProfileActions.changeProfilePicture(pickedMedia(await galleryItem(settings.avatar))));
    }),

    // Photos that a form attaches, `most` of them altogether. `AttachedPhotos` shows them.
    takePhoto: reported(async (most: number) => {
      roomOf(most);
      add([addressedMedia(await camera(settings.largePhoto))]);
      done();
    }),
    pickPhotos: reported(async (most: number) => {
      add((await severalFrom(settings.photos, most)).map(pickedMedia));
      done();
    }),

    // Identity
    documentCamera: reported(async () => setImageSource(pickedMedia(await camera(settings.document)))),
    KYCCamera: reported(async (side: DocumentSide) => keepDocument(side, await camera(settings.document))),
    openKYCGallery: reported(async (side: DocumentSide) =>
      keepDocument(side, await galleryItem(settings.photos)),
    ),
    KYCSelfieCamera: reported(async () => keepSelfie(await camera(settings.selfie))),
    KYCSelfieGalleryCamera: reported(async () => keepSelfie(await galleryItem(settings.selfieGallery))),

    removeOnePhoto: (uri: string) => {
      setImageSource((selection) =>
        Array.isArray(selection)
          ? selection.filter((entry) => entry.uri !== uri)
          : selection.uri === uri
            ? {}
            : selection,
      );
      LayoutAnimation.configureNext(galleryAnimation);
    },
    removePhotos: () => setImageSource(multiple ? [] : {}),
  };
}

type ImagePicker<Source extends Selection> = Omit<ReturnType<typeof usePickers>, 'imageSource'> & {
  imageSource: Source;
};

/**
 * The media pickers, one for each use in the app, and what a screen has picked with them. Started with a list, the
 * selection takes several files; otherwise it is one. `onPicked` hides the screen's sheet; the chat gets its media by it.
 */
export function useImagePicker<Entry extends MediaEntry = PickedMedia>(
  initial: Entry[],
  onPicked?: () => void,
): ImagePicker<(Entry | PickedMedia)[]>;
export function useImagePicker(
  initial?: SingleMedia,
  onPicked?: (media: ChatMedia) => void,
): ImagePicker<SingleMedia>;
export function useImagePicker(initial: Selection = {}, onPicked?: (media: ChatMedia) => void) {
  return usePickers(initial, onPicked);
}
