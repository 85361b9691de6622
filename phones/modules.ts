import WebSocket from 'ws';
import type { PushMessage } from '#/platform/types';
import { fileSystem } from './files';
import type { Platform } from './packages';
import { location, permissions } from './position';
import { pushMessaging } from './push-messages';
import { photoPicker } from './photo-picker';
import type { Screen, View } from './screen';
import type { Windows } from './windows';

export type Callback = (...values: unknown[]) => void;

/** What the native side knows of its phone, and can do with it. */
export interface Device {
  platform: Platform;
  /** What is still there when the app starts anew. */
  disk: {
    storage: Map<string, string>;
    secrets: Map<string, { username: string; password: string }>;
    isRightToLeft: boolean;
    pushToken?: string;
    /** How many readings the keychain still refuses, as when the phone has just been switched on. */
    refusedReadings: number;
    /** The names of permissions. */
    allowed: Set<string>;
    refused: Set<string>;
  };
  /** Tells the app of an event. */
  emit: (event: string, data: object) => void;
  /** Wraps what is to run later: once the app has ended, it does nothing. */
  whileOn: (run: Callback) => Callback;
  /** Completes when a slow phone has an answer, if the app still runs by then. */
  soon: (time?: number) => Promise<void>;
  restart: () => void;
  /** Ends the journey. */
  fail: (message: string) => void;
  windows: Windows;
  /** The push message that has opened what is drawn, and the last one that was tapped while the app was open. */
  taps: { opener?: PushMessage; whileOpen?: PushMessage };
  /** `picks` ends when the user has taken or chosen photos. */
  user: {
    picks: () => Promise<void>;
    /** No crop is finished. Otherwise the user keeps the whole photo. */
    givesUpCrops?: boolean;
    /** The next file that is sent meets a user who opens another app for a moment. */
    looksAway: boolean;
    /** Without a line, no connection to the chat service opens. */
    hasLine: boolean;
    /** What the app has let the screen reader say. */
    heard: string[];
    /** For how long other apps were in front. The phone's clock is ahead by as much. */
    timeAway: number;
    /** When the last of these absences ended. */
    backAt: number;
  };
}

/** Modules and Expo's objects take listeners. None of their events counts here. */
export class Emitter {
  addListener() {
    return { remove: () => undefined };
  }
  removeListener() {}
  removeListeners() {}
  removeAllListeners() {}
}

/** Expo replaces `fetch` on phones. These are the native halves of its requests and responses. */
class NativeResponse extends Emitter {
  answer!: Response;
  get status() {
    return this.answer.status;
  }
  get url() {
    return this.answer.url;
  }
  get _rawHeaders() {
    return [...this.answer.headers];
  }
  text() {
    return this.answer.text();
  }
  arrayBuffer() {
    return this.answer.arrayBuffer();
  }
}
function requests({ platform, soon, user }: Device) {
  class NativeRequest extends Emitter {
    private readonly controller = new AbortController();
    constructor(private readonly response: NativeResponse) {
      super();
    }
    async start(url: string, init: RequestInit, body: BodyInit | null) {
      // An iPhone first tries the connections that have ended in the meantime.
      if (platform === 'ios' && performance.now() - user.backAt < 900) {
        await soon();
        throw new Error('The network connection was lost.');
      }
      const answer = fetch(url, { ...init, body, signal: this.controller.signal });
      // An app that has ended meanwhile would otherwise go on with it, and ask for more.
      this.response.answer = await answer.finally(() => soon());
    }
    cancel() {
      this.controller.abort();
    }
  }
  return { NativeRequest, NativeResponse };
}

function webSockets({ emit, soon, user }: Device) {
  const sockets = new Map<number, WebSocket>();
  return {
    connect(url: string, protocols: string[] | null, options: object, id: number) {
      if (!user.hasLine) {
        void soon().then(() => emit('websocketFailed', { id, message: 'The phone is offline' }));
        return;
      }
      const socket = new WebSocket(url, protocols ?? []);
      sockets.set(id, socket);
      socket.on('open', () => emit('websocketOpen', { id }));
      socket.on('message', (data) => emit('websocketMessage', { id, type: 'text', data: String(data) }));
      socket.on('close', (code) => emit('websocketClosed', { id, code }));
      socket.on('error', ({ message }) => emit('websocketFailed', { id, message }));
    },
    send: (text: string, id: number) => sockets.get(id)!.send(text),
    close: (code: number, reason: string, id: number) => sockets.get(id)?.close(),
  };
}

const storage = ({ disk: { storage }, soon }: Device) => ({
  multiGet(keys: string[], done: Callback) {
    const entries = keys.map((key) => [key, storage.get(key) ?? null]);
    void soon().then(() => done(null, entries));
  },
  multiSet(entries: [string, string][], done: Callback) {
    for (const [key, text] of entries) storage.set(key, text);
    void soon().then(() => done(null));
  },
  multiRemove(keys: string[], done: Callback) {
    for (const key of keys) storage.delete(key);
    void soon().then(() => done(null));
  },
});

interface Entry {
  service: string;
}

/** Slow phones take their time to open the keychain, for one use after another. */
function keychain({ disk, soon }: Device) {
  const { secrets } = disk;
  let opened = Promise.resolve();
  const inTurn =
    <Values extends unknown[]>(use: (...values: Values) => unknown) =>
    async (...values: Values) => {
      await (opened = opened.then(() => soon(600)));
      return use(...values);
    };
  return {
    setGenericPasswordForOptions: inTurn(({ service }: Entry, username: string, password: string) =>
      secrets.set(service, { username, password }),
    ),
    getGenericPasswordForOptions: inTurn(({ service }: Entry) => {
      if (disk.refusedReadings-- > 0) throw new Error('Could not access Keystore');
      return secrets.get(service) ?? false;
    }),
    resetGenericPasswordForOptions: inTurn(({ service }: Entry) => secrets.delete(service)),
  };
}

/** Nothing moves, but whoever waits for the end of an animation learns of it in time. */
const animations = ({ whileOn }: Device) => ({
  startAnimatingNode: (id: number, node: number, { frames = [] }: { frames?: number[] }, done: Callback) =>
    setTimeout(whileOn(done), (frames.length * 1000) / 60, { finished: true }),
});

interface ErrorReport {
  message: string;
  stack: { methodName: string; lineNumber: number }[];
}
/** React Native brings uncaught errors here, and whatever goes to `console.error`. */
const errorReports = ({ fail }: Device) => ({
  reportException: ({ message, stack }: ErrorReport) =>
    fail([message, ...stack.map(({ methodName, lineNumber }) => `  ${methodName}:${lineNumber}`)].join('\n')),
});

/** Both platforms have a module for screen readers, each under a name of its own. */
const screenReader = ({ user: { heard } }: Device) => ({
  announceForAccessibility: (text: string) => heard.push(text),
  announceForAccessibilityWithOptions: (text: string) => heard.push(text),
});

const constants = (values: object) => ({ getConstants: () => values });
const window = { width: 390, height: 844, scale: 1, fontScale: 1 };
const firebase = { appConfig: { name: '[DEFAULT]' }, options: {} };
const allowed = async () => ({ status: 'granted', granted: true });

/** The modules on whose answers the app builds, by their native names. All others do nothing. */
export function makeModules(device: Device, screen: Screen) {
  const { disk, fail } = device;
  const modules: Record<string, object> = {
    AccessibilityInfo: screenReader(device),
    AccessibilityManager: screenReader(device),
    AppState: constants({ initialAppState: 'active' }),
    DeviceInfo: constants({ Dimensions: { window, screen: window } }),
    ExceptionsManager: errorReports(device),
    ExpoApplication: { nativeApplicationVersion: '2.0.1', nativeBuildVersion: '1' },
    ExpoDevice: { brand: 'Paper', modelName: 'One' },
    ExpoFetchModule: requests(device),
    ExpoFontLoader: { getLoadedFonts: () => [] },
    ExpoLocation: location(device),
    FBAppEventsLogger: constants({ AppEvents: {}, AppEventParams: {} }),
    FileSystem: fileSystem(device),
    I18nManager: {
      ...constants({ isRTL: disk.isRightToLeft }),
      forceRTL: (isRightToLeft: boolean) => Object.assign(disk, { isRightToLeft }),
    },
    NativeAnimatedModule: animations(device),
    NativeAnimatedTurboModule: animations(device),
    NativeDOMCxx: {
      getParentNode: (view: View) => screen.parentOf(view)?.owner,
      // There is no layout: everything is as large as a row.
      measureLayout: (...[, , , done]: Callback[]) => done(0, 0, window.width, 60),
    },
    // Phones pass over the time after which an idle callback should come at the latest.
    NativeIdleCallbacksCxx: { requestIdleCallback: (run: Callback) => setTimeout(device.whileOn(run), 50) },
    NativeMicrotasksCxx: { queueMicrotask },
    NativePerformanceCxx: { now: () => performance.now() },
    NativeRNFBTurboApp: constants({ FIREBASE_RAW_JSON: '{}', NATIVE_FIREBASE_APPS: [firebase] }),
    NativeRNFBTurboCrashlytics: {
      recordErrorPromise: async ({ message }: Error) =>
        message.includes('User cancelled') || fail(`Told to the crash reporter: ${message}`),
    },
    NativeRNFBTurboMessaging: pushMessaging(device),
    PlatformConstants: constants({ Version: 35, osVersion: '18.5' }),
    RNCAsyncStorage: storage(device),
    RNCImageCropPicker: photoPicker(device),
    RNCNetInfo: { getCurrentState: async () => ({ isConnected: true, isInternetReachable: true }) },
    RNKeychainManager: keychain(device),
    RNPermissions: permissions(device),
    WebSocketModule: webSockets(device),
  };
  const common = { ...constants({}), getPermissionsAsync: allowed, requestPermissionsAsync: allowed };
  return (name: string) => Object.assign(new Emitter(), common, modules[name]);
}
