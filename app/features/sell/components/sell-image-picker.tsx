import { ImagePickerModal } from '#/components/feature';
import type { ImagePickerModalProps } from '#/components/image-picker-modal';

/** Asks where a photo or a video comes from. It stays open until the caller hides it. */
export const SellImagePicker = (props: Omit<ImagePickerModalProps, 'intlType'>) => (
  <ImagePickerModal {...props} intlType="sell" />
);
