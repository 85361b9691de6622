import { Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';

const type = 'application/pdf';

/**
 * Puts a document among the downloads of an Android phone. Until Android 9 these are a folder, which may be closed to the
 * app. The package would write the name there as in an address, with "%20" for a blank, and beside it an empty file.
 */
function keepAmongDownloads(content: number[], name: string, path: string): Promise<unknown> {
  const { fs, MediaCollection } = BlobUtil;
  if (Number(Platform.Version) >= 29) {
    return MediaCollection.copyToMediaStore({ name, parentFolder: '', mimeType: type }, 'Download', path);
  }
  const kept = `${fs.dirs.LegacyDownloadDir}/${name}`;
  // On a full phone, a part of it would stay.
  return fs.writeFile(kept, content, 'ascii').catch(() => fs.unlink(kept));
}

/**
 * Keeps a PDF where the user finds it again, among the downloads of an Android phone or the app's documents on an
 * iPhone, and opens it. A phone without an app that shows such files still keeps it.
 */
export async function keepPdf(content: Uint8Array, name: string) {
  const isAndroid = Platform.OS === 'android';
  const { CacheDir, DocumentDir } = BlobUtil.fs.dirs;
  const path = `${isAndroid ? CacheDir : DocumentDir}/${name}`;
  const bytes = Array.from(content);
  await BlobUtil.fs.writeFile(path, bytes, 'ascii');
  const steps = isAndroid
    ? [keepAmongDownloads(bytes, name, path), BlobUtil.android.actionViewIntent(path, type)]
    : [BlobUtil.ios.openDocument(path)];
  // The document has come. Nobody waits for these, as some phones never answer.
  for (const step of steps) Promise.resolve(step).catch(() => undefined);
}
