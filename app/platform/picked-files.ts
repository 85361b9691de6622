import { Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import ImagePicker from 'react-native-image-crop-picker';
import { pickerFolder } from './picker-options';

async function empty(folder: string) {
  const { ls, unlink } = BlobUtil.fs;
  const names = await ls(folder);
  await Promise.allSettled(names.map((name) => unlink(`${folder}/${name}`)));
}

/**
 * Deletes all photos and videos that were taken or picked so far, those of identity documents too. Android's picker
 * leaves its files in three folders, which nothing else uses. One of them is no cache, and the system never empties it.
 */
export async function forgetPickedFiles() {
  const { CacheDir, PictureDir } = BlobUtil.fs.dirs;
  const folders = [PictureDir, `${PictureDir}/../../cache/temp`, `${CacheDir}/${pickerFolder}`];
  // A folder is missing until something was picked.
  await Promise.allSettled(Platform.OS === 'ios' ? [ImagePicker.clean()] : folders.map(empty));
}
