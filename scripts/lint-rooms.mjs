import { dirname, join, relative } from 'node:path';
import babel from '@babel/core';
import { readIndex } from './direct-imports.js';

const app = join(import.meta.dirname, '../app');
/** A path below `app`, as the patterns expect it. */
const below = (path) => relative(app, path).replaceAll('\\', '/');

/**
 * Holds the order of the rooms: a file may import from its own room and from the rooms before it.
 * The first pattern that matches a path decides its room.
 */
const rooms = [
  ['platform', /^platform\//],
  ['theme', /^(theme|assets)\//],
  ['core base', /^core\/(base|records)[/.]/],
  ['i18n', /^i18n\//],
  ['rules', /^features\/[^/]+\/state\/[\w-]+-rules\.ts$/],
  ['slices', /\/(?!use-)[\w-]+-(slice|selectors)\.ts$/],
  ['core', /^core\//],
  ['kit', /^components\//],
  ['device', /^device\//],
  ['workflows', /^features\/[^/]+\/state\//],
  ['feature components', /^features\/[^/]+\/components\//],
  ['screens', /^features\/[^/]+\/screens\//],
  ['navigation', /^navigation\//],
];

/** The tables that list what lies above them. */
const tables = [
  /^core\/store\/(reducers|(first-|tap-)?watchers)\.ts$/,
  /^components\/(basic|composite|feature)\.ts$/,
  /^device\/hooks\.ts$/,
];

/** Only the platform room talks to the SDKs of the phone and of outside services. */
const sdks =
  /^(@react-native-firebase|@react-native-google-signin|@react-native-async-storage|@react-native-community|react-native-(adjust|fbsdk-next|ux-cam|webengage|keychain|permissions|image-crop-picker|blob-util|maps|webview|pager-view|zoom-toolkit|keyboard-controller)|react-image-crop|leaflet|expo-(?!linear-gradient|image$|font)[\w-]+)(\/|$)/;

const roomOf = (path) => rooms.findIndex(([, pattern]) => pattern.test(path));
const isTest = (path) => /\.test\.tsx?$/.test(path);

/** Where an import leads: a path below `app`, without a suffix. Nothing for a package. */
function resolve(target, file) {
  if (target.startsWith('#/')) return target.slice(2);
  return target.startsWith('.') ? below(join(app, dirname(file), target)) : undefined;
}

/** The indexes by which features take components, and what they list: "components/text T" stands for `T` of "basic". */
const indexes = ['basic', 'composite', 'feature'].map((name) => `components/${name}`);
const listed = new Map(
  indexes.flatMap((index) =>
    [...readIndex(join(app, `${index}.ts`), babel)].map(([exported, { target, isFile, name }]) => [
      `${isFile ? below(target) : resolve(target, '')} ${name}`,
      { index: `#/${index}`, exported },
    ]),
  ),
);
const importedName = ({ type, imported }) =>
  ({ ImportDefaultSpecifier: 'default', ImportNamespaceSpecifier: '*' })[type] ?? imported?.name;

const rule = {
  meta: { type: 'problem', schema: [] },
  create(context) {
    const file = below(context.filename);
    const own = roomOf(file);
    const check = (node) => {
      const target = node.source?.value;
      if (typeof target !== 'string' || isTest(file)) return;
      const report = (message) => context.report({ node, message });
      const isType = node.importKind === 'type';
      const isNeighbour = target.startsWith('./');
      if (sdks.test(target) && own !== 0) report(`Only app/platform imports '${target}'.`);
      const path = resolve(target, file);
      if (path === undefined || tables.some((table) => table.test(file))) return;

      // The room of a slice goes by its file name, so a module's name gets its suffix back.
      const other = roomOf(/\.\w+$/.test(path) ? path : `${path}.ts`);
      if (own >= 0 && other > own && !(isNeighbour && isType)) {
        report(`'${rooms[own][0]}' must not know '${rooms[other][0]}' (${target}).`);
      }
      const [, feature] = /^features\/([^/]+)\//.exec(file) ?? [];
      const [, screens] = /^features\/([^/]+)\/screens\//.exec(path) ?? [];
      if (feature && screens && feature !== screens) {
        report(`'${feature}' must not import a screen of '${screens}'.`);
      }

      // Files of one folder import each other directly, as the kit's do.
      if (isNeighbour || isType || !/^(features|navigation)\//.test(file)) return;
      for (const specifier of node.specifiers ?? []) {
        const found = specifier.importKind !== 'type' && listed.get(`${path} ${importedName(specifier)}`);
        if (found) report(`Take '${found.exported}' from '${found.index}'.`);
      }
    };
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
    };
  },
};

export default { rules: { rooms: rule } };
