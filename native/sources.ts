import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  withAppDelegate,
  withFinalizedMod,
  withGradleProperties,
  withMainActivity,
  withMainApplication,
  withPlugins,
  type ConfigPlugin,
} from 'expo/config-plugins';
import { dependencies } from '../package.json';

/**
 * Changes native sources whenever the phone projects are generated. Below the three functions that make the changes stand
 * those of the projects, then those of installed packages. Where a source is no longer as expected, no project is generated:
 * a new version may need another change, or none.
 *
 * All of it is one file, since Expo compiles no module that a plugin imports.
 */

/** Puts each text in the place of another piece of a source, once. */
const change = (source: string, ...changes: [piece: string | RegExp, by: string][]) =>
  changes.reduce((text, [piece, by]) => {
    if (text.includes(by)) return text;
    const changed = text.replace(piece, () => by);
    if (changed === text) throw new Error(`The native source has changed: ${piece}`);
    return changed;
  }, source);

/** Takes out the lines that hold nothing but this. No other line may name it, except in a comment. */
function dropLines(source: string, line: RegExp, name: string) {
  const changed = source.replace(new RegExp(`^[ \\t]*(${line.source})\\r?\\n`, 'gm'), '');
  if (new RegExp(`^[^/\\n]*\\b${name}\\b`, 'm').test(changed)) throw new Error(`"${name}" is still there`);
  return changed;
}

/** Changes a file of a package or a project. */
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

// The projects

/** `change` for a source of a project, which `withMainActivity` and its like hand over. */
const changing =
  (...changes: [piece: string, by: string][]) =>
  <Source extends { modResults: { contents: string } }>(source: Source) => {
    source.modResults.contents = change(source.modResults.contents, ...changes);
    return source;
  };

/** Makes both phones start the app by the name under which `index.ts` registers it. */
const withAppName: ConfigPlugin<string> = (config, name) => {
  const factory = '  var reactNativeFactory: RCTReactNativeFactory?\n';
  const named = `${factory}  let reactNativeFactoryModuleName = "${name}"\n`;
  const onIPhones = withAppDelegate(config, changing([factory, named]));
  return withMainActivity(onIPhones, changing(['String = "main"', `String = "${name}"`]));
};

/** Firebase's own plugin looks for the start of React Native here, which has moved to the scene. Only its import comes. */
const withFirebase: ConfigPlugin = (config) => {
  const made = '    reactNativeFactory = factory\n';
  return withAppDelegate(config, changing([made, `${made}    FirebaseApp.configure()\n`]));
};

/**
 * React Native asks Android's activity for the link that has opened the app, and Firebase for the push message. When the
 * system has ended the app and opens its task again, the activity gets those of the first start once more, and forgets
 * them here. What the user follows comes as a new intent then, often before JavaScript runs: the activity keeps it.
 */
const withFreshLinks: ConfigPlugin = (config) => {
  const intent = 'android.content.Intent';
  const restored = `savedInstanceState != null || (intent.flags and ${intent}.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0`;
  const created = '    super.onCreate(null)\n  }\n';
  const forgetful = `    if (${restored}) setIntent(${intent}())
${created}
  override fun onNewIntent(intent: ${intent}) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;
  return withMainActivity(config, changing([created, forgetful]));
};

/** Since version 9, Android's build tools stop where an SDK calls itself as another library does, unless told not to. */
const withSharedNames: ConfigPlugin = (config) =>
  withGradleProperties(config, (gradle) => {
    gradle.modResults.push({ type: 'property', key: 'android.uniquePackageNames', value: 'false' });
    return gradle;
  });

/** On a dark phone, the window would be black behind the app, and the strip with Android's three buttons grey. */
const withLightWindow: ConfigPlugin = (config) => {
  const created = '    super.onCreate()\n';
  const delegate = 'androidx.appcompat.app.AppCompatDelegate';
  const lit = `${created}    ${delegate}.setDefaultNightMode(${delegate}.MODE_NIGHT_NO)\n`;
  return withMainApplication(config, changing([created, lit]));
};

/** WebEngage has no plugin, and can only be started by native code. It must not ask for push messages by itself. */
const withMarketing: ConfigPlugin<string> = (config, licence) => {
  const sdk = 'com.webengage.sdk.android';
  const settings = `${sdk}.WebEngageConfig.Builder().setWebEngageKey(${JSON.stringify(licence)}).setAutoGCMRegistrationFlag(false).build()`;
  const created = '    super.onCreate()\n';
  const followed = `    registerActivityLifecycleCallbacks(${sdk}.WebEngageActivityLifeCycleCallbacks(this, ${settings}))\n`;
  const onAndroid = withMainApplication(config, changing([created, created + followed]));
  const launched = '(application, didFinishLaunchingWithOptions: launchOptions';
  const launch = `    return super.application${launched})\n`;
  const started = `    WebEngage.sharedInstance().application${launched}, autoRegister: false)\n`;
  return withAppDelegate(
    onAndroid,
    changing(['import React\n', 'import React\nimport WebEngage\n'], [launch, started + launch]),
  );
};

// Installed packages

const keychain =
  'react-native-keychain/android/src/main/java/com/oblador/keychain/resultHandler/ResultHandlerInteractiveBiometric.kt';

/**
 * Android asks for no finger once the user has left the app, and doesn't say so. The keychain's package would wait for an
 * answer for good, and store nothing more until the app is ended. Now this counts as a question that the user declines.
 */
const declineUnasked = (source: string) =>
  change(
    source,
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
  );

const ciphers =
  'react-native-keychain/android/src/main/java/com/oblador/keychain/cipherStorage/CipherStorageKeystore';

/**
 * Android 12 and newer say that there is no key, too, when they can't look for it yet. To read an entry, the package would
 * then make another one in its place, and nothing could open the entry any more. Now the reading fails, and can be repeated.
 */
const keepKey = (source: string) =>
  change(source, [
    /extractGeneratedKey\(safeAlias, level, retries\)(?=\s+val results)/,
    'extractKey(getKeyStoreAndLoad(), safeAlias, AtomicInteger(0))!!',
  ]);

const pager = 'react-native-pager-view/android/src/main/java/com/reactnativepagerview/ComposePagerView.kt';
const imported = 'import com.facebook.react.uimanager.UIManagerHelper\n';
const swiped = '    val isPerpendicularGesture = ';

/** React would take a quick swipe over a photo for a press, and open it. Version 8 of the pager told React of swipes. */
const swipeIsNoPress = (source: string) =>
  change(
    source,
    [imported, `${imported}import com.facebook.react.uimanager.events.NativeGestureUtil\n`],
    [swiped, `    NativeGestureUtil.notifyNativeGestureStarted(this, event)\n${swiped}`],
  );

const photoPicker = 'react-native-image-crop-picker/ios/src/ImageCropPicker.mm';
const address = '    NSURL *sourceURL = [(AVURLAsset *)asset URL];\n';

/** On an iPhone, one unreadable photo among several would freeze the app for good. */
function skipUnreadable(source: string) {
  const changed = change(
    source,
    // A video in slow motion has no file, and one that is only in iCloud may not come. Asking it for its address ends the app.
    [address, `    if (![asset respondsToSelector:@selector(URL)]) { completion(nil); return; }\n${address}`],
    // What can't be read of several files comes with its name alone. It would refuse the others, too.
    [
      /\[lock lock\];\s*if \(video == nil\) \{[^]*?withObject:video\];/,
      '[selections replaceObjectAtIndex:index withObject:video ?: @{@"filename": [phAsset valueForKey:@"filename"] ?: @""}];',
    ],
    [
      ' filePath = [self persistFile:imageResult.data];',
      ' filePath = [self persistFile:imageResult.data] ?: @"";',
    ],
  );
  // All of it runs on the main thread, which would wait for itself wherever a photo has left the lock closed.
  return dropLines(changed, /NSLock \*lock = .*|\[lock (un)?lock\];/, 'lock');
}

const webQuestions =
  'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java';

/**
 * Once the app may use the camera and the microphone, the package gives them to every web page without a question. Android
 * itself refuses what no method of this name answers.
 */
const refuseCamera = (source: string) =>
  change(source, [
    '    @Override\n    public void onPermissionRequest(',
    '    void answerPermissionRequest(',
  ]);

const webCommands =
  'react-native-webview/android/src/newarch/com/reactnativecommunity/webview/RNCWebViewManager.java';
const cleared = '      view.getWebView().clearCache(includeDiskFiles);\n';
const webViewOnIPhones = 'react-native-webview/apple/RNCWebViewImpl.m';
const alsoFromDisk = '  if (includeDiskFiles) {\n';

/** The package empties caches, but leaves what web pages remember of a user: all cookies, and on Android all else. */
const forgetOnAndroid = (source: string) =>
  change(source, [
    cleared,
    `${cleared}      android.webkit.CookieManager.getInstance().removeAllCookies(null);
      android.webkit.WebStorage.getInstance().deleteAllData();
`,
  ]);
const forgetOnIPhones = (source: string) =>
  change(source, [
    alsoFromDisk,
    `${alsoFromDisk}    [dataTypes unionSet:[WKWebsiteDataStore allWebsiteDataTypes]];\n`,
  ]);

const storage =
  '@react-native-async-storage/async-storage/android/src/main/java/com/reactnativecommunity/asyncstorage/ReactDatabaseSupplier.java';
const deleting = `        if (tries > 0) {
          deleteDatabase();
        }
        mDb = getWritableDatabase();
`;

/**
 * Where the storage can't be opened, as on a full phone, the package would delete it: session, language, unsent texts. Now
 * such a phone reads it and stores nothing more. Android itself deletes a damaged one.
 */
const keepStorage = (source: string) =>
  change(source, [deleting, '        mDb = tries > 0 ? getReadableDatabase() : getWritableDatabase();\n']);

const videoExport = 'react-native-image-crop-picker/ios/src/Compression.m';
const exported = '    exportSession.shouldOptimizeForNetworkUse = YES;\n';

/** An iPhone keeps in a video where it was filmed, mostly at home, and buyers can save it. */
const withoutPlace = (source: string) =>
  change(source, [
    exported,
    `${exported}    exportSession.metadataItemFilter = [AVMetadataItemFilter metadataItemFilterForSharing];\n`,
  ]);

const androidPicker =
  'react-native-image-crop-picker/android/src/main/java/com/reactnative/ivpusic/imagepicker/ImageCropPicker.java';

/** Android's picker refuses files that it could take. */
const takeEachFile = (source: string) =>
  change(
    source,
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
    // Until Android 12, a video keeps its name. With a "#" or "%" in it, nothing would be found,
    ['validateVideo(Uri.parse(path))', 'validateVideo(Uri.fromFile(new File(path)))'],
    // and with an apostrophe, it would count as a photo.
    [
      /MimeTypeMap\.getFileExtensionFromUrl\(uri\s+\.toString\(\)\)/,
      "url.substring(url.lastIndexOf('.') + 1)",
    ],
  );

/** Gradle 9 has no jcenter() any more, and a single call ends the Android build before it begins. WebEngage makes two. */
const withoutJcenter = (script: string) => dropLines(script, /jcenter\(\)/, 'jcenter');

const gradleScripts = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => /\w\.gradle(\.kts)?$/.test(name))
    .map((name) => join(folder, name));

/** Mends installed packages. It isn't done when they are installed, since that may run no script. */
const withPackageSources: ConfigPlugin = (config) => {
  const onAndroid = withFinalizedMod(config, [
    'android',
    (android) => {
      const { projectRoot, platformProjectRoot } = android.modRequest;
      const packages = join(projectRoot, 'node_modules');
      changeFile(join(packages, keychain), declineUnasked);
      for (const cipher of ['AesGcm', 'RsaEcb'])
        changeFile(join(packages, `${ciphers}${cipher}.kt`), keepKey);
      changeFile(join(packages, pager), swipeIsNoPress);
      changeFile(join(packages, webQuestions), refuseCamera);
      changeFile(join(packages, webCommands), forgetOnAndroid);
      changeFile(join(packages, storage), keepStorage);
      changeFile(join(packages, androidPicker), takeEachFile);
      const folders = Object.keys(dependencies).map((name) => join(packages, name, 'android'));
      for (const script of [platformProjectRoot, ...folders.filter(existsSync)].flatMap(gradleScripts)) {
        changeFile(script, withoutJcenter);
      }
      return android;
    },
  ]);
  return withFinalizedMod(onAndroid, [
    'ios',
    (ios) => {
      changeFile(join(ios.modRequest.projectRoot, 'node_modules', photoPicker), skipUnreadable);
      changeFile(join(ios.modRequest.projectRoot, 'node_modules', webViewOnIPhones), forgetOnIPhones);
      changeFile(join(ios.modRequest.projectRoot, 'node_modules', videoExport), withoutPlace);
      return ios;
    },
  ]);
};

const withNativeSources: ConfigPlugin<{ name: string; marketingLicence?: string }> = (
  config,
  { name, marketingLicence },
) => {
  const mended = withPlugins(config, [
    [withAppName, name],
    withFirebase,
    withFreshLinks,
    withSharedNames,
    withLightWindow,
    withPackageSources,
  ]);
  return marketingLicence ? withMarketing(mended, marketingLicence) : mended;
};

export default withNativeSources;
