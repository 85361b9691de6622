import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** What a phone's browser compiles at the same time; with more parts nothing gets faster. */
const parts = 4;
const moduleStart = '__d(';

/**
 * Cuts the script that every start runs into several. Browsers compile each on a thread of its own, and whole, as the
 * first line asks. Else half of it would be compiled bit by bit while the first screen waits.
 */
export function splitFirstScript(build) {
  const folder = join(build, '_expo/static/js/web');
  const name = readdirSync(folder).find((file) => /^index-\w+\.js$/.test(file));
  const page = join(build, 'index.html');
  const html = readFileSync(page, 'utf8');
  const tag = html.match(new RegExp(`<script [^>]*${name}[^>]*></script>`))?.[0];
  if (!tag) throw new Error('The page names no first script; has the bundler changed its output?');

  const code = readFileSync(join(folder, name), 'utf8');
  const scripts = [''];
  for (const line of code.split(/^/m)) {
    if (scripts.at(-1).length > code.length / parts && line.startsWith(moduleStart)) scripts.push('');
    scripts[scripts.length - 1] += line;
  }
  const names = scripts.map((_, index) => name.replace('.js', `-${index + 1}.js`));
  scripts.forEach((script, index) =>
    writeFileSync(join(folder, names[index]), `//# allFunctionsCalledOnLoad\n${script}`),
  );
  rmSync(join(folder, name));
  // Deferred scripts run in their order, so the last part, which starts the app, finds all modules.
  writeFileSync(page, html.replace(tag, names.map((part) => tag.replace(name, part)).join('')));
}
