/* global __dirname */
const { readFileSync } = require('node:fs');
const { dirname, join, relative } = require('node:path');

const app = join(__dirname, '../app');

/** The indexes that the build looks through: the app's own for components and hooks, and one of a package. */
const indexes = {
  '#/components/basic': join(app, 'components/basic.ts'),
  '#/components/composite': join(app, 'components/composite.ts'),
  '#/components/feature': join(app, 'components/feature.ts'),
  '#/device/hooks': join(app, 'device/hooks.ts'),
  '@react-navigation/elements': require.resolve('@react-navigation/elements'),
};

/** For each name of an index: the module that it comes from, and its name there. */
function readIndex(filename, { parseSync }) {
  const parserOpts = { plugins: ['typescript'] };
  const { program } = parseSync(readFileSync(filename, 'utf8'), {
    filename,
    babelrc: false,
    configFile: false,
    parserOpts,
  });
  const names = new Map();
  for (const { type, source, specifiers } of program.body) {
    if (type !== 'ExportNamedDeclaration' || !source) continue;
    const isFile = source.value.startsWith('.');
    const target = isFile ? join(dirname(filename), source.value) : source.value;
    for (const { exported, local } of specifiers)
      names.set(exported.name, { target, isFile, name: local?.name ?? '*' });
  }
  return names;
}

/**
 * Turns `import { T } from '#/components/basic'` into an import of the module that T stands in. Otherwise the
 * bundler would put everything that an index lists, with its libraries, into the script of whoever uses one name of it.
 */
function directImports(babel) {
  const { types: t } = babel;
  const tables = new Map();
  const direct = (local, { target, isFile, name }, importer) => {
    const specifier =
      name === '*'
        ? t.importNamespaceSpecifier(local)
        : name === 'default'
          ? t.importDefaultSpecifier(local)
          : t.importSpecifier(local, t.identifier(name));
    const path = isFile ? `./${relative(dirname(importer), target).replaceAll('\\', '/')}` : target;
    return t.importDeclaration([specifier], t.stringLiteral(path));
  };
  return {
    visitor: {
      Program(program, { filename }) {
        for (const path of program.get('body')) {
          const index = path.isImportDeclaration() && path.node.source.value;
          if (!Object.hasOwn(indexes, index) || path.node.importKind === 'type') continue;
          if (!tables.has(index)) tables.set(index, readIndex(indexes[index], babel));
          const names = tables.get(index);
          const isListed = ({ type, importKind, imported }) =>
            type === 'ImportSpecifier' && importKind !== 'type' && names.has(imported.name);
          const { specifiers, source } = path.node;
          const others = specifiers.filter((specifier) => !isListed(specifier));
          path.replaceWithMultiple([
            ...specifiers
              .filter(isListed)
              .map(({ local, imported }) => direct(local, names.get(imported.name), filename)),
            ...(others.length > 0 ? [t.importDeclaration(others, source)] : []),
          ]);
        }
      },
    },
  };
}

module.exports = directImports;
module.exports.indexFiles = Object.values(indexes);
module.exports.readIndex = readIndex;
