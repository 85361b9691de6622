import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  makeCachedDependenciesLinker,
  scanDependencyResolutionsForPlatform,
} from 'expo-modules-autolinking/exports';
import type { Device } from './modules';

export type Platform = 'android' | 'ios';

const sourceFiles = { android: /\.(java|kt|cpp)$/, ios: /\.(mm?|swift|cpp)$/ };

/** The native source of every package that a build for this platform contains, one text for each. */
export async function readPackages(platform: Platform) {
  const linker = makeCachedDependenciesLinker({ projectRoot: process.cwd() });
  const linked = await scanDependencyResolutionsForPlatform(linker, platform);
  return ['node_modules/react-native', ...Object.values(linked).map((one) => one!.path)].map((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((file) => sourceFiles[platform].test(file))
      .map((file) => readFileSync(join(folder, file), 'utf8'))
      .join('\n'),
  );
}

/** Ends the journey if there is no such view. */
export function checkView(packages: string[], kind: string, fail: (message: string) => void) {
  // Expo's views are called by their modules.
  const name = kind.replace('ViewManagerAdapter_', '');
  // React Native's core knows its own views without the prefix.
  const inCore = `"${name.replace(/^RCT/, '')}"`;
  const isProvided = packages.some((source) => source.includes(name) || source.includes(inCore));
  if (!isProvided) fail(`No installed package provides the view ${name}.`);
}

/** Libraries ask for these with care, as real phones don't have them either. */
const optional =
  /^(Native(Unimodule|Modules)Proxy|Expo(Go|Observe|Updates)|EXDevLauncher|PlatformLocalStorage|RNC_AsyncSQLiteDBStorage|RNEdgeToEdge|RNVectorIcons(Manager|Module)|FBAuthenticationToken|forceTouchAvailable)$/;
/** Modules have these without saying so. */
const inherited = /^getConstants$|Listener/;

type Members = Record<string, unknown>;
/** An object that makes each member when it is first asked for, and keeps what a package puts in its place. */
const lazily = (make: (name: string) => unknown, more?: ProxyHandler<Members>) =>
  new Proxy({} as Members, {
    get: (made, name: string) => (name in made ? made[name] : (made[name] = make(name))),
    set: (made, name, value) => Reflect.set(made, name, value),
    ...more,
  });

/**
 * The native modules, by their names. They and their members must stand in the source of a package. What `answersOf`
 * doesn't know of a module does nothing. Whoever waits for an answer gets it as late as on a slow phone.
 */
export function findModules(
  packages: string[],
  answersOf: (module: string) => object,
  { fail, soon }: Device,
) {
  const slowly = (answer: unknown) =>
    typeof answer !== 'function'
      ? answer
      : new Proxy(answer, {
          apply(own, module, values) {
            const given: unknown = Reflect.apply(own, module, values);
            return given instanceof Promise ? given.finally(() => soon()) : given;
          },
        });
  const makeModule = (module: string) => {
    if (optional.test(module)) return null;
    const source = packages.filter((text) => text.includes(module)).join();
    if (!source) return fail(`No installed package provides the module ${module}.`);
    const answers = answersOf(module) as Members;
    const has = (pattern: string) => new RegExp(pattern).test(source);
    const isExpo = has(`(Name|@ExpoModule)\\("${module}"\\)`);

    const makeMember = (name: string) => {
      if (optional.test(name)) return undefined;
      if (!inherited.test(name) && !has(`\\b${name}\\b`)) {
        // Expo's modules have constants too, and some of them on one platform only.
        if (!isExpo || name.endsWith('Async')) fail(`No installed package provides ${module}.${name}.`);
        return undefined;
      }
      if (name in answers) return slowly(answers[name]);
      // Expo's newer modules mark their functions with @JS. What is no function is a constant.
      if (isExpo && !has(`(Function[^"\\n]*"|@JS[^{]* func? )${name}["(]`)) return undefined;
      const isAsync =
        (isExpo && name.endsWith('Async')) ||
        has(`AsyncFunction[^"\\n]*"${name}"|\\b${name}\\s*[(:,][^{;]*Promise`);
      return slowly(() => (isAsync ? Promise.resolve(null) : undefined));
    };
    return lazily(makeMember, {
      // Firebase looks through its modules for their methods.
      ownKeys: () => [...new Set(source.match(/\w+/g))],
      getOwnPropertyDescriptor: () => ({ configurable: true, enumerable: true }),
    });
  };
  return lazily(makeModule);
}
