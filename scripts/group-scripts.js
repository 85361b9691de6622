const { createHash } = require('node:crypto');
const { basename } = require('node:path');

/**
 * Arranges the scripts of the browser build:
 *
 *   start        what the first screen needs, in parts that compile side by side
 *   first-taps   what a tap on the first screen opens; it is fetched right behind that screen
 *   shared       what several of the following need
 *   <feature>    all screens of one feature
 *   <file>       whatever else is imported late, such as a heavy library that a single screen needs
 *
 * The bundler alone would move everything that two `import()`s share into the start.
 */
const firstTaps = ['browse', 'product', 'category-stack', 'tap-watchers'];
/** What a phone's browser compiles at the same time; with more parts nothing gets faster. */
const startParts = 4;

/** The group of a module that is imported late. */
function groupOf(path) {
  const feature = /\/app\/features\/([^/]+)\/screens\//.exec(path.replaceAll('\\', '/'))?.[1];
  const name = feature ?? basename(path).replace(/\..*/, '');
  return firstTaps.includes(name) ? 'first-taps' : name;
}

/** The modules that a module imports, either those with `import()` or the others. */
const importsOf = (graph, path, isLate) =>
  [...graph.dependencies.get(path).dependencies.values()].flatMap(({ absolutePath, data }) =>
    absolutePath && Boolean(data.data.asyncType) === isLate ? [absolutePath] : [],
  );

/** These modules and everything that must be there before they can run. */
function reach(graph, entries) {
  const found = new Set(entries);
  // A set also goes through what is added on the way.
  for (const path of found) for (const other of importsOf(graph, path, false)) found.add(other);
  return found;
}

/** Gives each module its group, and says for each group which others must be there before it. */
function sortModules(graph, startEntries) {
  const entries = new Map([
    ['start', startEntries],
    ['first-taps', []],
  ]);
  for (const target of [...graph.dependencies.keys()].flatMap((path) => importsOf(graph, path, true))) {
    entries.set(groupOf(target), [...(entries.get(groupOf(target)) ?? []), target]);
  }
  const reached = new Map([...entries].map(([group, paths]) => [group, [...reach(graph, paths)]]));

  const groups = new Map();
  for (const [group, paths] of reached) {
    for (const path of paths) {
      const known = groups.get(path);
      if (!known) groups.set(path, group);
      else if (known !== 'start' && known !== 'first-taps') groups.set(path, 'shared');
    }
  }
  const needs = [...reached].map(([group, paths]) => {
    const needed = new Set(paths.map((path) => groups.get(path)));
    return [group, [...new Set(['first-taps', 'shared', group])].filter((one) => needed.has(one))];
  });
  return { groups, needs: new Map(needs) };
}

const definitionEnd = /,(\d+),(\[[^\]]*\]|\{[^{}]*(?:"paths":\{[^{}]*\})?\})\);?\s*$/;

/** Parts a module's definition into its code, its number and the numbers of its imports. */
function readDefinition(definition) {
  const end = definitionEnd.exec(definition);
  if (!end) throw new Error(`The bundler has changed its output: ${definition.slice(-200)}`);
  return { code: definition.slice(0, end.index), id: Number(end[1]), imports: JSON.parse(end[2]) };
}

/** Reads the bundler's scripts: what they define, what they run at last, and what stands before both. */
function readScripts(artifacts) {
  const pieces = artifacts
    .filter(({ type }) => type === 'js')
    .flatMap(({ source }) => source.split(/^(?=__[dr]\()/m))
    .map((piece) => `${piece.trimEnd()}\n`);
  const startingWith = (start) => pieces.filter((piece) => piece.startsWith(start));
  const definitions = startingWith('__d(').map(readDefinition);
  const runs = startingWith('__r(');
  const prelude = pieces.filter((piece) => !/^__[dr]\(/.test(piece));
  return { prelude, definitions, runs };
}

/** Runs in the browser: where the bundler's loader is asked for a script, it gets the group's and those before it. */
function loadGroups(scriptsOf) {
  const load = globalThis.__loadBundleAsync;
  const loaded = new Set();
  globalThis.__loadBundleAsync = async (group) => {
    const missing = scriptsOf[group].filter((script) => !loaded.has(script));
    // They run one after the other, but come together.
    for (const href of missing.slice(1)) {
      const link = document.createElement('link');
      document.head.append(Object.assign(link, { rel: 'preload', as: 'script', href }));
    }
    for (const script of missing) {
      await load(script);
      loaded.add(script);
    }
  };
}

function script(name, code, metadata) {
  // The browser compiles it whole, on a thread of its own, and not bit by bit while a screen waits.
  const source = /^(start|first-taps)/.test(name) ? `//# allFunctionsCalledOnLoad\n${code}` : code;
  const hash = createHash('md5').update(source).digest('hex');
  const filename = `_expo/static/js/web/${name}-${hash}.js`;
  return { type: 'js', filename, originFilename: name, source, metadata: { requires: [], ...metadata } };
}

/** The parts of the start, about equally long. The page runs them in their order. */
function startScripts(pieces) {
  const length = pieces.join('').length / startParts;
  const parts = [''];
  for (const piece of pieces) {
    if (parts.at(-1).length > length) parts.push('');
    parts[parts.length - 1] += piece;
  }
  const scripts = [];
  for (const [index, code] of parts.entries()) {
    const requires = scripts.slice(-1).map(({ filename }) => filename);
    scripts.push(script(`start-${index + 1}`, code, { isAsync: false, requires }));
  }
  return scripts;
}

function arrange(artifacts, graph, createModuleId) {
  const { prelude, definitions, runs } = readScripts(artifacts);
  const pathOf = new Map([...graph.dependencies.keys()].map((path) => [createModuleId(path), path]));
  const { groups, needs } = sortModules(
    graph,
    runs.map((run) => pathOf.get(Number(/\d+/.exec(run)[0]))),
  );

  const codes = new Map();
  for (const { code, id, imports } of definitions) {
    const path = pathOf.get(id);
    const late = importsOf(graph, path, true).filter((target) => groups.get(target) !== 'start');
    const paths = Object.fromEntries(late.map((target) => [createModuleId(target), groupOf(target)]));
    const named = late.length > 0 ? { ...imports, paths } : imports;
    const group = groups.get(path);
    codes.set(group, [...(codes.get(group) ?? []), `${code},${id},${JSON.stringify(named)});\n`]);
  }

  const { start, ...others } = Object.fromEntries(codes);
  const late = new Map(
    Object.entries(others).map(([group, code]) => [group, script(group, code.join(''), { isAsync: true })]),
  );
  const addresses = [...needs].map(([group, needed]) => [
    group,
    needed.flatMap((one) => (late.has(one) ? [`/${late.get(one).filename}`] : [])),
  ]);
  const loader = `(${loadGroups})(${JSON.stringify(Object.fromEntries(addresses))});\n`;
  return [...startScripts([...prelude, ...start, ...runs, loader]), ...late.values()];
}

/** Wraps the bundler's last step. Phones keep their one script, and so does a build that asks for source maps. */
exports.groupScripts = (serialize) => async (entry, preModules, graph, options) => {
  const output = await serialize(entry, preModules, graph, options);
  const isBuild = Boolean(output.artifacts) && graph.transformOptions.platform === 'web';
  if (!isBuild || options.serializerOptions.includeSourceMaps) return output;
  const others = output.artifacts.filter(({ type }) => type !== 'js');
  const scripts = arrange(output.artifacts, graph, options.createModuleId);
  return { ...output, artifacts: [...scripts, ...others] };
};
