/** The folder of Android's picker among the caches. */
export const pickerFolder = 'react-native-image-crop-picker';

/** How a picker of photos and videos works. Each platform ignores the options that it doesn't have. */
export interface PickerOptions {
  /** What may be chosen. Unset, it is what the device offers: photos alone where they are cropped. */
  mediaType?: 'photo' | 'video' | 'any';
  /** Several files, at most `maxFiles` where that is set. */
  multiple?: boolean;
  maxFiles?: number;
  cropping?: boolean;
  /** The size of a cropped photo. With a free frame the photo keeps its shape and fits into this size. */
  width?: number;
  height?: number;
  /** Whether the user can change the shape of the crop frame. */
  freeStyleCropEnabled?: boolean;
  forceJpg?: boolean;
  compressImageMaxWidth?: number;
  compressImageMaxHeight?: number;
  /** From 0 to 1. */
  compressImageQuality?: number;
  /** Adds a photo's content to the result as base64 text. */
  includeBase64?: boolean;
  useFrontCamera?: boolean;
  /** False leaves room around the photo in the crop frame, where the cropper can. */
  avoidEmptySpaceAroundImage?: boolean;
  cropper?: CropperLook;
}

/** The colour and the texts of the cropper. */
export interface CropperLook {
  colour: string;
  title: string;
  save: string;
  cancel: string;
  /** What screen readers call the frame and its handles. */
  frame: string;
  handle: string;
}

export interface PickerResult {
  /** Ends in "/", a name that no other pick has, a dot and the extension. */
  path: string;
  mime: string;
  filename?: string | null;
  name?: string;
  data?: string | null;
  /** Set for a file that was chosen and could not be taken. Nothing but its name counts. */
  leftOut?: 'unreadable' | 'surplus';
}
