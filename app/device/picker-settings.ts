import { i18n } from '#/i18n/i18n';
import type { PickerOptions } from '#/platform/picker-options';
import { Colors } from '#/theme/colors';

const roomy = { avoidEmptySpaceAroundImage: false };
/**
 * The user chooses the shape of the photo, or keeps it. An Android phone stands still while it prepares what was chosen:
 * ten photos of full size would take long enough for the system to offer closing the app.
 */
const free = { freeStyleCropEnabled: true, compressImageMaxWidth: 2000, compressImageMaxHeight: 2000 };
const freeCrop = { ...free, cropping: true };
const largePhoto: PickerOptions = {
  ...freeCrop,
  ...roomy,
  width: 1000,
  height: 800,
  forceJpg: true,
  compressImageMaxWidth: 1500,
  compressImageMaxHeight: 1000,
  compressImageQuality: 1,
};
const listingPhoto: PickerOptions = {
  cropping: true,
  width: 600,
  height: 800,
  forceJpg: true,
  compressImageQuality: 0.7,
};

/** What each use in the app asks of the picker. */
export const pickerSettings = {
  largePhoto,
  sellPhoto: { ...largePhoto, compressImageQuality: 0.7 },
  sellGallery: { ...free, mediaType: 'any', forceJpg: true, compressImageQuality: 0.7 },
  listingPhoto: { ...listingPhoto, ...roomy },
  listingGallery: { ...listingPhoto, mediaType: 'any' },
  photos: { ...free, ...roomy, mediaType: 'photo', forceJpg: true },
  avatar: { ...freeCrop, ...roomy, forceJpg: true },
  document: { ...freeCrop, ...roomy },
  selfie: { ...largePhoto, useFrontCamera: true },
  selfieGallery: { ...largePhoto, mediaType: 'photo' },
  croppedAgain: { ...free, ...roomy, forceJpg: true },
  chatPhoto: { ...freeCrop, mediaType: 'photo', includeBase64: true, compressImageQuality: 0.7 },
  chatGallery: { ...free, ...roomy, includeBase64: true, compressImageQuality: 0.7 },
} satisfies Record<string, PickerOptions>;

export const videoSettings: PickerOptions = { mediaType: 'video' };

/** The cropper speaks the language of the moment. */
export const withCropper = (options: PickerOptions): PickerOptions => ({
  ...options,
  cropper: {
    colour: Colors.primaryColor,
    title: i18n.t('crop_photo'),
    save: i18n.t('save'),
    cancel: i18n.t('cancel'),
    frame: i18n.t('crop_frame'),
    handle: i18n.t('crop_handle'),
  },
});
