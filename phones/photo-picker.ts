import { resolve } from 'node:path';
import type { Device } from './modules';

const photos = ['sell', 'truck'].map((name) => resolve(`app/assets/images/sell/${name}.png`));

/** Its user takes photos, chooses all of the gallery, and gives up every crop. */
export const photoPicker = ({ platform, windows, user }: Device) => {
  const isIOS = platform === 'ios';
  // An iPhone gives bare paths.
  const files = photos.map((path) => ({ path: isIOS ? path : `file://${path}`, mime: 'image/png' }));
  const pick = async <Picked>(picked: Picked) => {
    const close = windows.cover('the photo picker');
    await user.picks();
    close();
    return picked;
  };
  const openCropper = () => Promise.reject(new Error('User cancelled image selection'));
  return {
    // Among the photos of an iPhone is one that is in iCloud only. Without a connection, just its name comes.
    openPicker: () => pick(isIOS ? [{ filename: 'IMG_1.HEIC' }, ...files] : files),
    async openCamera({ cropping }: { cropping?: boolean }) {
      const photo = await pick(files[0]);
      if (!cropping) return photo;
      // An iPhone doesn't tell that the crop of a new photo was given up.
      return isIOS ? new Promise(() => undefined) : openCropper();
    },
    openCropper,
  };
};
