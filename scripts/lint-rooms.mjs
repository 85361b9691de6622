/**
 * Holds the order of the rooms: a file may import from its own room and from the rooms before it.
 * The first pattern that matches a path decides its room.
 */
const rooms = [
  ['platform', /^platform\//],
  ['theme', /^(theme|assets)\//],
  ['core base', /^core\/(base|records)[/.]/],
  ['i18n', /^i18n\//],
  ['slices', /-(slice|selectors)\.tsx?$/],
  ['core', /^core\//],
  ['kit', /^components\//],
  ['device', /^device\//],
  ['workflows', /^features\/[^/]+\/state\//],
  ['feature components', /^features\/[^/]+\/components\//],
  ['screens', /^features\/[^/]+\/screens\//],
  ['navigation', /^navigation\//],
];

/** Tables whose job it is to list what lies above them. */
const tables = [
  /^core\/store\/(reducers|watchers)\.ts$/,
  /^components\/(basic|composite|feature)\.ts$/,
  /^device\/hooks\.ts$/,
];

/** Only the platform room talks to the SDKs of the phone and of outside services. */
const sdks =
  /^(@react-native-firebase|@react-native-google-signin|@react-native-async-storage|@react-native-community|react-native-(adjust|fbsdk-next|ux-cam|webengage|keychain|permissions|image-crop-picker|blob-util|maps|google-places-textinput|webview|pager-view|zoom-toolkit|keyboard-controller)|react-image-crop|leaflet|expo-(?!linear-gradient|image$|font)[\w-]+)(\/|$)/;

const roomOf = (path) => rooms.findIndex(([, pattern]) => pattern.test(path));
const isTest = (path) => /\.test\.tsx?$/.test(path);

const rule = {
  meta: { type: 'problem', schema: [] },
  create(context) {
    const file = context.filename.replaceAll('\\', '/').split('/app/').slice(1).join('/app/');
    const own = roomOf(file);
    const check = (node) => {
      const target = node.source?.value;
      if (typeof target !== 'string' || isTest(file)) return;
      if (sdks.test(target) && own !== 0) {
        context.report({ node, message: `Only app/platform imports '${target}'.` });
      }
      if (!target.startsWith('#/') || tables.some((table) => table.test(file))) return;
      const path = target.slice(2);
      // The suffix decides for slices, so give the bare module name one.
      const other = roomOf(/\.\w+$/.test(path) ? path : `${path}.ts`);
      if (own >= 0 && other > own) {
        context.report({
          node,
          message: `'${rooms[own][0]}' must not know '${rooms[other][0]}' (${target}).`,
        });
      }
      const [, feature] = /^features\/([^/]+)\//.exec(file) ?? [];
      const [, screens] = /^features\/([^/]+)\/screens\//.exec(path) ?? [];
      if (feature && screens && feature !== screens) {
        context.report({ node, message: `'${feature}' must not import a screen of '${screens}'.` });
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
