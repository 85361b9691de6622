import vm from 'node:vm';
import { Emitter, makeModules, type Callback, type Device } from './modules';
import { checkView, findModules } from './packages';
import { Screen } from './screen';

interface Work {
  (): Work | void;
}

/** React's tasks wait for the touches and timers that came before them. What a task returns is the rest of it. */
const makeScheduler = ({ whileOn }: Device) => ({
  unstable_scheduleCallback(priority: number, work: Work) {
    const task: { work: Work | void } = { work };
    const run = whileOn(() => {
      task.work = task.work?.();
      if (task.work) setTimeout(run);
    });
    setTimeout(run);
    return task;
  },
  unstable_cancelCallback(task: { work: Work | void }) {
    task.work = undefined;
  },
  unstable_now: () => performance.now(),
  unstable_requestPaint: () => undefined,
  unstable_shouldYield: () => false,
});

/** Phones run Reanimated's worklets in an engine of their own. Here none runs, and what they move stands still. */
const worklets = new Proxy(
  {},
  {
    get: (_, name: string) => (value: unknown) =>
      name.startsWith('create') ? {} : value === 'USE_SYNCHRONIZABLE_FOR_MUTABLES',
  },
);

/**
 * Runs the bundle in an engine of its own, which has nothing but JavaScript and what React Native adds on phones. `call`
 * finds those modules of the app that the native side calls, and `endRoot` ends a drawing.
 */
export function runBundle(code: string, device: Device, packages: string[]) {
  const { platform, windows, whileOn, fail, restart } = device;
  const callable = new Map<string, () => object>();
  const screen = new Screen(windows, (kind) => checkView(packages, kind, fail), fail);
  const modules = findModules(packages, makeModules(device, screen), device);
  const later = (run: Callback, time?: number, ...values: unknown[]) =>
    setTimeout(whileOn(run), time, ...values);
  const context = vm.createContext({
    // Without this, React Native would bring a Promise of its own.
    HermesInternal: { hasPromise: () => true },
    TextEncoder,
    atob,
    setTimeout: later,
    clearTimeout,
    setInterval: (run: Callback, time: number) => setInterval(whileOn(run), time),
    clearInterval,
    requestAnimationFrame: (run: Callback) => later(() => run(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,

    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, make: () => object) => callable.set(name, make),
    __nativeComponentRegistry__hasComponent: () => true,
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
    nativeModuleProxy: modules,
    nativeFabricUIManager: screen.renderer,
    nativeRuntimeScheduler: makeScheduler(device),
    __workletsModuleProxy: worklets,
    __reanimatedModuleProxy: worklets,
    expo: {
      EventEmitter: Emitter,
      NativeModule: Emitter,
      SharedObject: Emitter,
      SharedRef: Emitter,
      modules,
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
      reloadAppAsync: async () => restart(),
    },
  });
  const clock = vm.runInContext('Date', context) as DateConstructor;
  clock.now = () => Date.now() + device.user.timeAway;
  vm.runInContext(code, context, { filename: `${platform}.js` });
  return {
    screen,
    call: (module: string) => callable.get(module)!() as Record<string, Callback>,
    endRoot: (root: number) => (context as { RN$stopSurface?: Callback }).RN$stopSurface!(root),
  };
}
