import { Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';

const type = 'application/pdf';

/**
 * Keeps a PDF where the user finds it again, among the downloads of an Android phone or the app's documents on an
 * iPhone, and opens it. A phone without an app that shows such files still keeps it.
 */
export async function keepPdf(content: Uint8Array, name: string) {
  const isAndroid = Platform.OS === 'android';
  const { CacheDir, DocumentDir } = BlobUtil.fs.dirs;
  const path = `${isAndroid ? CacheDir : DocumentDir}/${name}`;
  await BlobUtil.fs.writeFile(path, Array.from(content), 'ascii');
  if (isAndroid) {
    const file = { name, parentFolder: '', mimeType: type };
    // Android 9 and older may refuse this. The document still opens.
    await BlobUtil.MediaCollection.copyToMediaStore(file, 'Download', path).catch(() => undefined);
  }
  const opened = isAndroid ? BlobUtil.android.actionViewIntent(path, type) : BlobUtil.ios.openDocument(path);
  Promise.resolve(opened).catch(() => undefined);
}
