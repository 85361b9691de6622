import { Platform } from 'react-native';
import { File, Paths } from 'expo-file-system';
import ImagePicker, { type Options } from 'react-native-image-crop-picker';
import type { PickerOptions, PickerResult } from './picker-options';

const isIOS = Platform.OS === 'ios';
/** More than this Android's picker refuses to offer. */
const mostFiles = 100;

/** The picker's own options, without its traps: it takes a missing size for 200 × 200, or stretches what it crops. */
function native({ cropper, ...options }: PickerOptions): Options {
  const { width = 1500, height = 1500, ...rest } = options;
  const own = {
    ...rest,
    // Android keeps the last call's maximum for a call without one.
    maxFiles: options.maxFiles ?? mostFiles,
    ...(cropper && {
      cropperToolbarTitle: cropper.title,
      cropperChooseText: cropper.save,
      cropperCancelText: cropper.cancel,
      cropperToolbarColor: cropper.colour,
      cropperActiveWidgetColor: cropper.colour,
      cropperToolbarWidgetColor: '#ffffff',
    }),
  };
  if (isIOS) return { ...own, width, height } as Options;
  // Android converts only what it compresses.
  if (options.forceJpg) own.compressImageQuality ??= 0.99;
  if (!options.width) return own as Options;
  // Android stretches a freely cropped photo to the crop size; as the largest size it keeps the shape.
  const size = options.freeStyleCropEnabled
    ? { compressImageMaxWidth: width, compressImageMaxHeight: height }
    : { width, height };
  return { ...own, ...size } as Options;
}

/** A video that Android leaves in the gallery has no name of its own: other phones have the same numbers. */
async function withOwnName(picked: PickerResult): Promise<PickerResult> {
  if (isIOS || !picked.mime.startsWith('video/')) return picked;
  const [extension] = /\w+$/.exec(picked.path) ?? ['mp4'];
  const name = `${Date.now()}-${Math.random().toString(36).slice(2)}.${extension}`;
  const copy = new File(Paths.cache, name);
  await new File(picked.path).copy(copy);
  return { ...picked, path: copy.uri };
}

const fileAddress = (path: string) => path.replace(/^(file:)?\/+/, 'file:///');

export const mediaPicker = {
  /** Takes a new photo or video. */
  camera: (options: PickerOptions): Promise<PickerResult> => ImagePicker.openCamera(native(options)),

  /** Lets the user choose among the files of the device. */
  async gallery(options: PickerOptions): Promise<PickerResult[]> {
    // With cropping the picker hides videos: where both may be chosen, a photo is cropped afterwards.
    const cropsLater = options.cropping && options.mediaType === 'any';
    const picked: PickerResult | PickerResult[] = await ImagePicker.openPicker(
      native(cropsLater ? { mediaType: 'any', compressImageQuality: 1 } : options),
    );
    const files = await Promise.all([picked].flat().map(withOwnName));
    const [file] = files;
    if (!cropsLater || file.mime.startsWith('video/')) return files;
    return [{ ...(await mediaPicker.crop(file.path, options)), filename: file.filename }];
  },

  /** Opens the cropper over a photo of this device. */
  async crop(path: string, options: PickerOptions): Promise<PickerResult> {
    const cropped: PickerResult = await ImagePicker.openCropper({
      ...native({ ...options, mediaType: 'photo', cropping: true }),
      mediaType: 'photo',
      path: fileAddress(path),
    });
    // iOS gives the name of the photo that was cropped before.
    return { ...cropped, filename: undefined };
  },
};
