import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { withFinalizedMod, type ConfigPlugin } from 'expo/config-plugins';
import { dependencies } from '../package.json';
import { above, below, change } from './change';

/**
 * Mends installed packages whenever the phone projects are generated. It isn't done when they are installed, since that may
 * run no script. Each changed file has its row in the table of its phone.
 */
type Files = Record<string, (source: string) => string>;

/** Takes out the lines that hold nothing but this. No other line may name it, except in a comment. */
function dropLines(source: string, line: RegExp, name: string) {
  const changed = source.replace(new RegExp(`^[ \\t]*(${line.source})\\r?\\n`, 'gm'), '');
  if (new RegExp(`^[^/\\n]*\\b${name}\\b`, 'm').test(changed)) throw new Error(`"${name}" is still there`);
  return changed;
}

/**
 * Android 12 and newer say that there is no key, too, when they can't look for it yet. To read an entry, the package would
 * then make another one in its place, and nothing could open the entry any more. Now the reading fails, and can be repeated.
 */
const keepKey = change([
  /extractGeneratedKey\(safeAlias, level, retries\)(?=\s+val results)/,
  'extractKey(getKeyStoreAndLoad(), safeAlias, AtomicInteger(0))!!',
]);

const androidFiles: Files = {
  // Where the storage can't be opened, as on a full phone, the package would delete it: session, language, unsent texts.
  // Now such a phone reads it and stores nothing more. Android itself deletes a damaged one.
  '@react-native-async-storage/async-storage/android/src/main/java/com/reactnativecommunity/asyncstorage/ReactDatabaseSupplier.java':
    change([
      `        if (tries > 0) {
          deleteDatabase();
        }
        mDb = getWritableDatabase();
`,
      '        mDb = tries > 0 ? getReadableDatabase() : getWritableDatabase();\n',
    ]),

  // Android's picker refuses files that it could take.
  'react-native-image-crop-picker/android/src/main/java/com/reactnative/ivpusic/imagepicker/ImageCropPicker.java':
    change(
      // One unreadable file among several would refuse the others, too. It comes with its name alone.
      [
        'getAsyncSelection(activity, clipData.getItemAt(i).getUri(), false);',
        `Uri chosen = clipData.getItemAt(i).getUri();
                            try {
                                getAsyncSelection(activity, chosen, false);
                            } catch (Exception unreadable) {
                                WritableMap named = new WritableNativeMap();
                                named.putString("filename", chosen.getLastPathSegment());
                                resultCollector.notifySuccess(named);
                            }`,
      ],
      // The phone's own camera takes the photos, and needs no permission.
      [
        'Arrays.asList(Manifest.permission.CAMERA, Manifest.permission.WRITE_EXTERNAL_STORAGE)',
        'Arrays.asList(Manifest.permission.WRITE_EXTERNAL_STORAGE)',
      ],
      // Until Android 12, a video keeps its name. With a "#" or "%" in it, nothing would be found,
      ['validateVideo(Uri.parse(path))', 'validateVideo(Uri.fromFile(new File(path)))'],
      // and with an apostrophe, it would count as a photo.
      [
        /MimeTypeMap\.getFileExtensionFromUrl\(uri\s+\.toString\(\)\)/,
        "url.substring(url.lastIndexOf('.') + 1)",
      ],
    ),

  // A headset that is pulled out, or loses its connection, would let a video go on aloud. Gradle takes a compiled package of
  // Expo's, unless `package.json` names it under `buildFromSource`.
  'expo-video/android/src/main/java/expo/modules/video/player/VideoPlayer.kt': change(
    below('      setLoadControl(loadControl)\n', '      setHandleAudioBecomingNoisy(true)\n'),
  ),

  'react-native-keychain/android/src/main/java/com/oblador/keychain/cipherStorage/CipherStorageKeystoreAesGcm.kt':
    keepKey,
  'react-native-keychain/android/src/main/java/com/oblador/keychain/cipherStorage/CipherStorageKeystoreRsaEcb.kt':
    keepKey,

  // Android asks for no finger once the user has left the app, and doesn't say so. The package would wait for an answer for
  // good, and store nothing more until the app is ended. Now this counts as a question that the user declines.
  'react-native-keychain/android/src/main/java/com/oblador/keychain/resultHandler/ResultHandlerInteractiveBiometric.kt':
    change(
      [
        '    prompt.authenticate(this.promptInfo)\n',
        `    if (activity.supportFragmentManager.isStateSaved) {
      onAuthenticationError(BiometricPrompt.ERROR_CANCELED, "The user has left the app")
    } else {
      prompt.authenticate(this.promptInfo)
    }
`,
      ],
      // This answer can come before anybody waits for it.
      [
        '        condition.await() // Wait for signal\n',
        '        while (decryptionResult == null && encryptionResult == null && error == null) condition.await()\n',
      ],
    ),

  // React would take a quick swipe over a photo for a press, and open it. Version 8 of the pager told React of swipes.
  'react-native-pager-view/android/src/main/java/com/reactnativepagerview/ComposePagerView.kt': change(
    below(
      'import com.facebook.react.uimanager.UIManagerHelper\n',
      'import com.facebook.react.uimanager.events.NativeGestureUtil\n',
    ),
    above(
      '    val isPerpendicularGesture = ',
      '    NativeGestureUtil.notifyNativeGestureStarted(this, event)\n',
    ),
  ),

  // The package takes the newest SDK of its maker, and stays with Android 13. Once that SDK asks for a newer one, Android's
  // build tools would refuse the pair.
  'react-native-webengage/android/build.gradle': change([
    'compileSdkVersion 33',
    'compileSdkVersion rootProject.ext.compileSdkVersion',
  ]),

  // Once the app may use the microphone, the package gives it to every web page without a question.
  // Android itself refuses what no method of this name answers.
  'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java':
    change(['    @Override\n    public void onPermissionRequest(', '    void answerPermissionRequest(']),

  // The package empties caches, but leaves what web pages remember of a user: cookies and all else.
  'react-native-webview/android/src/newarch/com/reactnativecommunity/webview/RNCWebViewManager.java': change(
    below(
      '      view.getWebView().clearCache(includeDiskFiles);\n',
      `      android.webkit.CookieManager.getInstance().removeAllCookies(null);
      android.webkit.WebStorage.getInstance().deleteAllData();
`,
    ),
  ),
};

const iPhoneFiles: Files = {
  // An iPhone keeps in a video where it was filmed, mostly at home, and buyers can save it.
  'react-native-image-crop-picker/ios/src/Compression.m': change(
    below(
      '    exportSession.shouldOptimizeForNetworkUse = YES;\n',
      '    exportSession.metadataItemFilter = [AVMetadataItemFilter metadataItemFilterForSharing];\n',
    ),
  ),

  // One unreadable photo among several would freeze the app for good.
  'react-native-image-crop-picker/ios/src/ImageCropPicker.mm': (source) => {
    const changed = change(
      // A video in slow motion has no file, and one that is only in iCloud may not come. Asking it for its address ends the app.
      above(
        '    NSURL *sourceURL = [(AVURLAsset *)asset URL];\n',
        '    if (![asset respondsToSelector:@selector(URL)]) { completion(nil); return; }\n',
      ),
      // What can't be read of several files comes with its name alone. It would refuse the others, too.
      [
        /\[lock lock\];\s*if \(video == nil\) \{[^]*?withObject:video\];/,
        '[selections replaceObjectAtIndex:index withObject:video ?: @{@"filename": [phAsset valueForKey:@"filename"] ?: @""}];',
      ],
      [
        ' filePath = [self persistFile:imageResult.data];',
        ' filePath = [self persistFile:imageResult.data] ?: @"";',
      ],
    )(source);
    // All of it runs on the main thread, which would wait for itself wherever a photo has left the lock closed.
    return dropLines(changed, /NSLock \*lock = .*|\[lock (un)?lock\];/, 'lock');
  },

  // The package empties caches, but leaves all cookies.
  'react-native-webview/apple/RNCWebViewImpl.m': change(
    below(
      '  if (includeDiskFiles) {\n',
      '    [dataTypes unionSet:[WKWebsiteDataStore allWebsiteDataTypes]];\n',
    ),
  ),
};

/** Gradle 9 has no jcenter() any more, and a single call ends the Android build before it begins. WebEngage makes two. */
const withoutJcenter = (script: string) => dropLines(script, /jcenter\(\)/, 'jcenter');

const gradleScripts = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => /\w\.gradle(\.kts)?$/.test(name))
    .map((name) => join(folder, name));

const changePackages = (root: string, files: Files) =>
  Object.entries(files).forEach(([file, changed]) => changeFile(join(root, 'node_modules', file), changed));

function changeFile(file: string, changed: (source: string) => string) {
  const before = readFileSync(file, 'utf8');
  let after: string;
  try {
    after = changed(before);
  } catch (error) {
    throw new Error(`${file}: ${error}`);
  }
  if (after === before) return;
  // Several projects of a machine may share a package's file. Only this one gets another.
  rmSync(file);
  writeFileSync(file, after);
}

const withPackages: ConfigPlugin = (config) => {
  const onAndroid = withFinalizedMod(config, [
    'android',
    (android) => {
      const { projectRoot, platformProjectRoot } = android.modRequest;
      changePackages(projectRoot, androidFiles);
      const folders = Object.keys(dependencies).map((name) =>
        join(projectRoot, 'node_modules', name, 'android'),
      );
      for (const script of [platformProjectRoot, ...folders.filter(existsSync)].flatMap(gradleScripts)) {
        changeFile(script, withoutJcenter);
      }
      return android;
    },
  ]);
  return withFinalizedMod(onAndroid, [
    'ios',
    (ios) => {
      changePackages(ios.modRequest.projectRoot, iPhoneFiles);
      return ios;
    },
  ]);
};

export default withPackages;
