import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { withFinalizedMod, type ConfigPlugin } from 'expo/config-plugins';
import { dependencies } from '../package.json';

const scriptsIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => /\w\.gradle(\.kts)?$/.test(name))
    .map((name) => join(folder, name));

function dropJcenter(script: string) {
  const before = readFileSync(script, 'utf8');
  const after = before.replace(/^[ \t]*jcenter\(\)\r?\n/gm, '');
  if (/^[^/\n]*\bjcenter\b/m.test(after)) throw new Error(`Gradle 9 has no jcenter(): ${script}`);
  if (after === before) return;
  // Several projects of a machine may share a package's file. Only this one gets another.
  rmSync(script);
  writeFileSync(script, after);
}

/**
 * Gradle 9 has no jcenter() any more, and a single call ends the Android build before it begins. WebEngage's package still
 * makes two. Such lines go whenever the Android project is generated, since packages can be installed without running any
 * script. Where a call stands in another form, the project isn't generated.
 */
const withoutJcenter: ConfigPlugin = (config) =>
  withFinalizedMod(config, [
    'android',
    (android) => {
      const { projectRoot, platformProjectRoot } = android.modRequest;
      const packages = Object.keys(dependencies).map((name) =>
        join(projectRoot, 'node_modules', name, 'android'),
      );
      [platformProjectRoot, ...packages.filter(existsSync)].flatMap(scriptsIn).forEach(dropJcenter);
      return android;
    },
  ]);

export default withoutJcenter;
