import { ImagePickerModal } from '#/components/feature';

interface ReturnRequestImagePickerModalProps {
  visible: boolean;
  visibleFun: () => void;
  openCamera: () => void;
  openGallery: () => void;
}

/** Asks where a photo of the item comes from. It stays open, so that several can follow each other. */
export const ReturnRequestImagePickerModal = (sheet: ReturnRequestImagePickerModalProps) => (
  <ImagePickerModal
    {...sheet}
    intlType="product"
    cameraTitle="take_from_camera"
    galleryTitle="select_from_gallery"
  />
);
