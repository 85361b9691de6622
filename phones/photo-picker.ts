import { randomUUID } from 'node:crypto';
import { copyFile } from 'node:fs/promises';
import { extname, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { test } from '@playwright/test';
import type { Device } from './modules';

/** What the camera takes, and what else is in the gallery. */
export const photos = ['sell', 'truck'].map((name) => resolve(`app/assets/images/sell/${name}.png`));

interface Asked {
  multiple?: boolean;
  cropping?: boolean;
}

/** Its user takes photos, chooses all of the gallery or the last one, and keeps the whole photo at each crop. */
export const photoPicker = ({ platform, windows, soon, user }: Device) => {
  const isIOS = platform === 'ios';
  const picked = (file: string) => {
    // No phone knows the drives and backslashes of Windows.
    const path = file.replace(/^\w:/, '/$&').replaceAll('\\', '/');
    // An iPhone gives bare paths.
    return { path: isIOS ? path : `file://${path}`, mime: 'image/png' };
  };
  const files = photos.map(picked);
  const pick = async <Picked>(picked: Picked) => {
    const close = windows.cover('the photo picker');
    await user.picks();
    close();
    return picked;
  };

  /** Takes an address, and makes a new file. */
  async function openCropper({ path }: { path: string }) {
    const close = windows.cover('the cropper');
    await soon(300);
    close();
    if (user.givesUpCrops) throw new Error('User cancelled image selection');
    const cropped = test.info().outputPath(`${randomUUID()}${extname(path)}`);
    await copyFile(fileURLToPath(path), cropped);
    return picked(cropped);
  }
  return {
    openPicker({ multiple }: Asked) {
      if (!multiple) return pick(files[1]);
      // Among the photos of an iPhone is one that is in iCloud only. Without a connection, just its name comes.
      return pick(isIOS ? [{ filename: 'IMG_1.HEIC' }, ...files] : files);
    },
    async openCamera({ cropping }: Asked) {
      const photo = await pick(files[0]);
      if (!cropping) return photo;
      // An iPhone doesn't tell that the crop of a new photo was given up.
      return isIOS && user.givesUpCrops ? new Promise(() => undefined) : openCropper(photo);
    },
    openCropper,
  };
};
