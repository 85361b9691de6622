import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { withFinalizedMod, type ConfigPlugin } from 'expo/config-plugins';

const source = 'node_modules/react-native-image-crop-picker/ios/src/ImageCropPicker.mm';

/** What stands in the package, and what takes its place. The second change needs the first lock, which the last one drops. */
const changes: [old: RegExp, better: string][] = [
  // A video in slow motion has no file, and one that is only in iCloud may not come. Asking it for its address ends the app.
  [
    /(?<=\{\n)(?= {4}NSURL \*sourceURL = \[\(AVURLAsset \*\)asset URL\];)/,
    '    if (![asset respondsToSelector:@selector(URL)]) { completion(nil); return; }\n',
  ],
  // What can't be read of several files comes with its name alone. It would refuse the others, too.
  [
    /\[lock lock\];\s*if \(video == nil\) \{[^]*?withObject:video\];/,
    '[selections replaceObjectAtIndex:index withObject:video ?: @{@"filename": [phAsset valueForKey:@"filename"] ?: @""}];',
  ],
  [
    /(?<!\*)filePath = \[self persistFile:imageResult\.data\];/,
    'filePath = [self persistFile:imageResult.data] ?: @"";',
  ],
  // All of it runs on the main thread, which would wait for itself wherever a photo has left the lock closed.
  [/^[ \t]*(NSLock \*lock\b|\[lock (un)?lock\]).*\n/gm, ''],
];

function mend(before: string) {
  const after = changes.reduce((text, [old, better]) => text.replace(old, better), before);
  if (/\bNSLock\b|\[lock\b/.test(after) || !changes.every(([, better]) => after.includes(better))) {
    throw new Error(`The photo picker has changed, and native/photo-picker.ts must follow it: ${source}`);
  }
  return after;
}

/**
 * On an iPhone, one unreadable photo among several would freeze the app for good. The package's source is mended whenever
 * the iOS project is generated.
 */
const withPhotoPicker: ConfigPlugin = (config) =>
  withFinalizedMod(config, [
    'ios',
    (ios) => {
      const file = join(ios.modRequest.projectRoot, source);
      const mended = mend(readFileSync(file, 'utf8'));
      // Several projects of a machine may share the package's file. Only this one gets another.
      rmSync(file);
      writeFileSync(file, mended);
      return ios;
    },
  ]);

export default withPhotoPicker;
