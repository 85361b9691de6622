import { blobAddress } from './blob-address.web';
import { drawPhoto, type Area, type Size } from './draw-photo.web';
import type { PickerOptions, PickerResult } from './picker-options';

const accepted = { photo: 'image/*', video: 'video/mp4,video/*', any: 'image/*,video/mp4' };

/** Opens the browser's file window, or on phones the camera for `capture`. */
function chooseFiles(options: PickerOptions, capture?: 'user' | 'environment') {
  const input = document.createElement('input');
  input.type = 'file';
  input.hidden = true;
  input.accept = accepted[options.mediaType ?? (capture || options.cropping ? 'photo' : 'any')];
  input.multiple = Boolean(options.multiple) && options.maxFiles !== 1;
  if (capture) input.capture = capture;
  return new Promise<File[]>((resolve, reject) => {
    const cancelled = () => reject(new Error('User cancelled image selection'));
    input.onchange = () => (input.files?.length ? resolve([...input.files]) : cancelled());
    input.oncancel = cancelled;
    // Safari forgets an input that is not part of the page.
    document.body.append(input);
    input.click();
  }).finally(() => input.remove());
}

/** The largest size of the same shape that fits into another. */
function fit({ width, height }: Size, most: Size): Size {
  const scale = Math.min(most.width / width, most.height / height);
  return { width: Math.round(width * scale), height: Math.round(height * scale) };
}

/** The size in which an area of a photo is kept. */
function sizeOf(area: Size, options: PickerOptions): Size {
  const { cropping, width, height, compressImageMaxWidth, compressImageMaxHeight } = options;
  if (cropping && width && height) {
    return options.freeStyleCropEnabled ? fit(area, { width, height }) : { width, height };
  }
  const most = {
    width: Math.min(area.width, compressImageMaxWidth ?? Infinity),
    height: Math.min(area.height, compressImageMaxHeight ?? Infinity),
  };
  return fit(area, most);
}

function base64(blob: Blob) {
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).replace(/^.*,/, ''));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });
}

/** Crops, scales and compresses a photo as the options say. What comes out is always a JPEG file. */
async function preparePhoto(file: Blob, options: PickerOptions): Promise<PickerResult> {
  const photo = new Image();
  photo.src = URL.createObjectURL(file);
  try {
    // Throws for a file that is no picture, or of a kind that this browser can't read.
    await photo.decode();
    let area: Area = { x: 0, y: 0, width: photo.naturalWidth, height: photo.naturalHeight };
    if (options.cropping) {
      const { cropPhoto } = await import('./photo-cropper.web');
      area = await cropPhoto(photo, options);
    }
    const jpeg = await drawPhoto(photo, area, sizeOf(area, options), options.compressImageQuality);
    return {
      path: blobAddress(jpeg, 'jpg'),
      mime: jpeg.type,
      ...(options.includeBase64 && { data: await base64(jpeg) }),
    };
  } finally {
    URL.revokeObjectURL(photo.src);
  }
}

async function prepare(file: File, options: PickerOptions): Promise<PickerResult> {
  const [, stem, extension = 'mp4'] = /^(.*?)(?:\.(\w+))?$/.exec(file.name) ?? [];
  if (!file.type.startsWith('video/') || options.mediaType === 'photo') {
    return { ...(await preparePhoto(file, options)), filename: `${stem}.jpg` };
  }
  return { path: blobAddress(file, extension), mime: file.type, filename: file.name };
}

export const mediaPicker = {
  async camera(options: PickerOptions): Promise<PickerResult> {
    const [file] = await chooseFiles(options, options.useFrontCamera ? 'user' : 'environment');
    const picked = await prepare(file, options);
    // Safari records into QuickTime files, which hold the same as MP4 files.
    return picked.mime === 'video/quicktime' ? { ...picked, mime: 'video/mp4' } : picked;
  },
  async gallery(options: PickerOptions): Promise<PickerResult[]> {
    const { maxFiles = Infinity } = options;
    const picked: PickerResult[] = [];
    const leftOut: PickerResult[] = [];
    let failure: unknown;
    // One after the other: photos are large once they are unpacked.
    for (const file of await chooseFiles(options)) {
      const missing = { path: '', mime: file.type, filename: file.name };
      if (picked.length >= maxFiles) leftOut.push({ ...missing, leftOut: 'surplus' });
      else {
        try {
          picked.push(await prepare(file, options));
        } catch (error) {
          failure = error;
          leftOut.push({ ...missing, leftOut: 'unreadable' });
        }
      }
    }
    if (picked.length === 0) throw failure;
    return [...picked, ...leftOut];
  },
  crop: async (path: string, options: PickerOptions): Promise<PickerResult> =>
    preparePhoto(await (await fetch(path)).blob(), { ...options, cropping: true }),
};
