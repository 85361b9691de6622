import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { AndroidConfig, withAndroidManifest, withDangerousMod, type ConfigPlugin } from 'expo/config-plugins';

const file = 'data_extraction_rules';
const places = ['root', 'file', 'database', 'sharedpref', 'external'];
const rules = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <device-transfer>
${places.map((place) => `    <exclude domain="${place}" path="."/>`).join('\n')}
  </device-transfer>
</data-extraction-rules>
`;

/**
 * Keeps what the app has stored on its phone. Since Android 12, `allowBackup` stops only the backups: a new phone that is set
 * up from the old one would get the session's id and this device's registration, but none of the keychain's keys.
 */
const withPrivateData: ConfigPlugin = (config) => {
  const declared = withAndroidManifest(config, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    Object.assign(application.$, {
      'android:dataExtractionRules': `@xml/${file}`,
      // An SDK may bring rules of its own, and Gradle refuses to choose.
      'tools:replace': 'android:dataExtractionRules',
    });
    return android;
  });
  return withDangerousMod(declared, [
    'android',
    (android) => {
      const folder = join(android.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, `${file}.xml`), rules);
      return android;
    },
  ]);
};

export default withPrivateData;
