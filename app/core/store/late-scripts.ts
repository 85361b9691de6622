import { fetchScript } from '#/core/fetch-script';
import { reportError } from '#/platform/crash-reports';
import type { Watcher } from './run-watchers';

/** Watchers in a script of their own, which is fetched when somebody calls `start`, and once. */
function lateScript(load: () => Promise<Watcher[]>) {
  let isAsked = false;
  let resolve: (watchers: Watcher[]) => void;
  return {
    watchers: new Promise<Watcher[]>((done) => (resolve = done)),
    start() {
      if (isAsked) return;
      isAsked = true;
      fetchScript(load).then(resolve, (error) => {
        isAsked = false;
        reportError(error, 'Fetching workflows');
      });
    },
  };
}

export const tapScript = lateScript(async () => (await import('./tap-watchers')).tapWatchers);
export const laterScript = lateScript(async () => (await import('./watchers')).laterWatchers);
