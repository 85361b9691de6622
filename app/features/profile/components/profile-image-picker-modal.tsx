import { ImagePickerModal } from '#/components/feature';
import { useImagePicker } from '#/device/hooks';

interface ProfileImagePickerProps {
  visible: boolean;
  visibleFun: () => void;
}

/**
 * Takes or selects a new profile picture, which is uploaded at once. The sheet makes way then: a message that the picture
 * could not be read or sent would show in its shade.
 */
export function ProfileImagePicker(sheet: ProfileImagePickerProps) {
  const { profileCamera, profileGalleryPicker } = useImagePicker();
  return (
    <ImagePickerModal
      {...sheet}
      intlType="profile"
      cameraTitle="take_picture"
      galleryTitle="open_gallery"
      openCamera={() => void profileCamera().then(sheet.visibleFun)}
      openGallery={() => void profileGalleryPicker().then(sheet.visibleFun)}
    />
  );
}
