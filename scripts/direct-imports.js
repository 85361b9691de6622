/* global __dirname */
const { readFileSync } = require('node:fs');
const { dirname, join, relative } = require('node:path');

const app = join(__dirname, '../app');

/** The indexes through which screens take components and hooks by name. */
const indexes = ['components/basic', 'components/composite', 'components/feature', 'device/hooks'];
const fileOf = (index) => join(app, `${index}.ts`);

/** Where each name of an index comes from, and what it is called there. */
function readIndex(index, { parseSync }) {
  const filename = fileOf(index);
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
    const target = source.value.startsWith('.')
      ? `#/${relative(app, join(dirname(filename), source.value)).replaceAll('\\', '/')}`
      : source.value;
    for (const { exported, local } of specifiers) names.set(exported.name, [target, local?.name ?? '*']);
  }
  return names;
}

/**
 * Turns `import { T } from '#/components/basic'` into an import of the module that T stands in. The bundler would
 * else put everything that an index lists, with its libraries, into the script of whoever uses one name of it.
 */
function directImports(babel) {
  const { types: t } = babel;
  const tables = new Map();
  const direct = (local, [target, name]) => {
    const specifier =
      name === '*'
        ? t.importNamespaceSpecifier(local)
        : name === 'default'
          ? t.importDefaultSpecifier(local)
          : t.importSpecifier(local, t.identifier(name));
    return t.importDeclaration([specifier], t.stringLiteral(target));
  };
  return {
    visitor: {
      Program(program) {
        for (const path of program.get('body')) {
          const index = path.isImportDeclaration() && path.node.source.value.replace(/^#\//, '');
          if (!indexes.includes(index) || path.node.importKind === 'type') continue;
          if (!tables.has(index)) tables.set(index, readIndex(index, babel));
          const names = tables.get(index);
          const isListed = ({ type, importKind, imported }) =>
            type === 'ImportSpecifier' && importKind !== 'type' && names.has(imported.name);
          const { specifiers, source } = path.node;
          const others = specifiers.filter((specifier) => !isListed(specifier));
          path.replaceWithMultiple([
            ...specifiers
              .filter(isListed)
              .map(({ local, imported }) => direct(local, names.get(imported.name))),
            ...(others.length > 0 ? [t.importDeclaration(others, source)] : []),
          ]);
        }
      },
    },
  };
}

module.exports = directImports;
module.exports.indexFiles = indexes.map(fileOf);
