import { Platform } from 'react-native';
import { File, Paths } from 'expo-file-system';
import ImagePicker, { type Options } from 'react-native-image-crop-picker';
import { forgetPlace } from './forget-place';
import { fileAddress, fileAt } from './media-form';
import { pickerFolder, type PickerOptions, type PickerResult } from './picker-options';

const isIOS = Platform.OS === 'ios';
/** Android's picker refuses a higher maximum. */
const mostFiles = 100;

/**
 * Translates our options into the picker's. Without a size it would make photos of 200 × 200, or stretch what it crops.
 */
function native({ cropper, ...options }: PickerOptions): Options {
  const { width = 1500, height = 1500, ...rest } = options;
  const own = {
    ...rest,
    // Android keeps the last call's maximum for a call without one.
    maxFiles: Math.min(options.maxFiles ?? mostFiles, mostFiles),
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
  // Android leaves a photo of full quality as it is: of any kind, and with the place where it was taken.
  if (options.forceJpg || options.compressImageMaxWidth) {
    own.compressImageQuality = Math.min(options.compressImageQuality ?? 1, 0.99);
  }
  if (!options.width) return own as Options;
  // Android stretches a photo of any shape to a crop size. Given a largest size, it keeps the shape.
  const size = options.freeStyleCropEnabled
    ? { compressImageMaxWidth: width, compressImageMaxHeight: height }
    : { width, height };
  return { ...own, ...size } as Options;
}

/** For a photo that is cropped afterwards: at full quality and without a largest size, it stays as it is until then. */
const uncropped = { compressImageQuality: 1 };

/** Android hands over videos as they are. An iPhone exports them, and leaves the place out. */
const hasPlace = ({ mime }: PickerResult) => !isIOS && mime.startsWith('video/');

/**
 * Copies a video that Android has left in the gallery to a file with a unique name. In the gallery it is called by a
 * number that other phones use, too.
 */
async function withOwnName(picked: PickerResult): Promise<PickerResult> {
  // Of a file that an iPhone can't read, only the name comes.
  if (!picked.path) return { ...picked, leftOut: 'unreadable' };
  // Android encodes nothing: a "%" in the name of a file stands for itself.
  const path = isIOS ? picked.path : picked.path.replaceAll('%', '%25');
  if (!hasPlace(picked)) return { ...picked, path };
  const [extension] = /\w+$/.exec(picked.path) ?? ['mp4'];
  const name = `${Date.now()}-${Math.random().toString(36).slice(2)}.${extension}`;
  const copy = new File(Paths.cache, pickerFolder, name);
  await fileAt(path).copy(copy);
  await forgetPlace(copy);
  return { ...picked, path: copy.uri };
}

export const mediaPicker = {
  /** Takes a new photo or video. */
  async camera(options: PickerOptions): Promise<PickerResult> {
    if (!isIOS || !options.cropping) {
      const taken: PickerResult = await ImagePicker.openCamera(native(options));
      if (hasPlace(taken)) await forgetPlace(fileAt(taken.path));
      return taken;
    }
    // An iPhone never tells that a crop right behind the camera was given up. Of a file's crop it does.
    const { useFrontCamera = false } = options;
    const { path }: PickerResult = await ImagePicker.openCamera(native({ ...uncropped, useFrontCamera }));
    return mediaPicker
      .crop(path, options)
      .finally(() => ImagePicker.cleanSingle(path).catch(() => undefined));
  },

  /** Lets the user choose among the files of the device. */
  async gallery(options: PickerOptions): Promise<PickerResult[]> {
    // With cropping the picker hides videos: where both may be chosen, a photo is cropped afterwards.
    const cropsLater = options.cropping && options.mediaType === 'any';
    const picked: PickerResult | PickerResult[] = await ImagePicker.openPicker(
      native(cropsLater ? { ...uncropped, mediaType: 'any' } : options),
    );
    const files = await Promise.all([picked].flat().map(withOwnName));
    const [file] = files;
    if (files.every(({ leftOut }) => leftOut)) throw new Error('None of the files can be read');
    if (cropsLater && !file.mime.startsWith('video/')) {
      return [{ ...(await mediaPicker.crop(file.path, options)), filename: file.filename }];
    }
    // An older Android knows no maximum, and lets the user choose any number of files.
    const { maxFiles = Infinity } = options;
    return files.map((one, index) => (index < maxFiles ? one : { ...one, leftOut: 'surplus' }));
  },

  /** Opens the cropper over a photo of this device. */
  async crop(path: string, options: PickerOptions): Promise<PickerResult> {
    const cropped: PickerResult = await ImagePicker.openCropper({
      ...native({ ...options, mediaType: 'photo', cropping: true }),
      mediaType: 'photo',
      path: fileAddress(path),
    });
    // iOS gives the name of a photo that was cropped earlier.
    return { ...cropped, filename: undefined };
  },
};
