import { readdirSync, readFileSync } from 'node:fs';
import type { PushMessage } from '#/platform/types';
import { runBundle } from './engine';
import type { Callback, Device } from './modules';
import type { Platform } from './packages';
import { isText, textOf, type Screen, type View } from './screen';
import { Windows } from './windows';

/** The file that `npm run build:phones` has made for a platform. */
export function bundleOf(platform: string) {
  const folder = `dist/phones/_expo/static/js/${platform}`;
  return `${folder}/${readdirSync(folder)[0]}`;
}

/**
 * A phone made of paper, in the hands of its user. It runs the bundle that real phones get; what is native there is
 * imitated here, each part in a file of its own. Native answers take as long as on a slow phone: much that goes wrong there
 * never shows where they come at once.
 *
 *   engine.ts     what the bundle finds beside JavaScript itself
 *   screen.ts     the tree of views, without layout or drawing
 *   windows.ts    which of the app's windows are really open
 *   modules.ts    network, storage and keychain, and what else has to answer. What follows rules of its own has a file:
 *                 files.ts, photo-picker.ts, position.ts (with all permissions), push-messages.ts
 *   packages.ts   all other modules do nothing. What no installed package provides ends the journey
 *
 * After an upgrade of React Native or Expo, a journey that fails names what these files lack.
 */
export class Phone {
  readonly disk: Device['disk'] = {
    storage: new Map(),
    secrets: new Map(),
    isRightToLeft: false,
    allowed: new Set(),
    refused: new Set(),
    refusedReadings: 0,
  };
  private readonly code: string;
  private screen!: Screen;
  private emit!: Device['emit'];
  private registry!: Record<string, Callback>;
  private endRoot!: (root: number) => void;
  /** The latest drawing's. React tells roots from views by their last digit. */
  private root = 1;
  private taps!: Device['taps'];
  /** The run of the app that counts. */
  private run?: object;
  readonly user: Device['user'] = {
    picks: async () => undefined,
    looksAway: false,
    hasLine: true,
    heard: [],
    timeAway: 0,
    backAt: -Infinity,
  };

  constructor(
    private readonly platform: Platform,
    private readonly packages: string[],
    marketplace: string,
  ) {
    this.code = readFileSync(bundleOf(platform), 'utf8')
      // Where phones look for a local marketplace.
      .replace(/http:\/\/(10\.0\.2\.2|localhost):4000/, marketplace);
    this.start();
  }

  /** Opens the app. If it runs, the system has ended it before. */
  start() {
    this.load();
    this.draw();
  }

  /** Runs the bundle, as Android also does when a push message comes while the app isn't running. */
  load() {
    const run = (this.run = {});
    const whileOn = (work: Callback): Callback => {
      return (...values) => run === this.run && work(...values);
    };
    const { platform, disk, user } = this;
    const soon = (time = 50) => new Promise<void>((wake) => setTimeout(whileOn(wake as Callback), time));
    const emit = whileOn((event, data) => call('RCTDeviceEventEmitter').emit(event, data));
    // Nothing catches this, so it ends the journey.
    const fail = (message: string) => void Promise.reject(new Error(message));
    const windows = new Windows(platform);
    const taps = (this.taps = {});
    const restart = () => this.start();
    const device = { platform, disk, windows, taps, user, emit, whileOn, soon, fail, restart };
    const { screen, call, endRoot } = runBundle(this.code, device, this.packages);
    this.screen = screen;
    this.endRoot = endRoot;
    this.emit = emit;
    this.registry = call('AppRegistry');
  }

  /** The user opens the app, perhaps by a push message. Until it is in front, Android doesn't know what has opened it. */
  draw(opener?: PushMessage) {
    this.root += 10;
    this.registry.runApplication('Varko_App', { rootTag: this.root, initialProps: {}, fabric: true });
    setTimeout(() => {
      this.taps.opener = opener;
      this.emit('appStateDidChange', { app_state: 'active' });
    }, 50);
  }

  /**
   * The user goes to another app, and comes back after so many milliseconds by the phone's clock, perhaps by a push message.
   * It takes them a second to leave, and another one to see where they were.
   */
  async useAnotherApp(
    time: number,
    { meanwhile, opener }: { meanwhile?: () => Promise<unknown>; opener?: PushMessage } = {},
  ) {
    const aSecond = () => new Promise((wake) => setTimeout(wake, 1000));
    await aSecond();
    this.emit('appStateDidChange', { app_state: 'background' });
    await meanwhile?.();
    this.user.timeAway += time;
    this.user.backAt = performance.now();
    this.emit('appStateDidChange', { app_state: 'active' });
    if (opener) this.tap(opener);
    await aSecond();
  }

  /** The user leaves the app by Android's back button. It ends what is drawn, and the app runs on. */
  leave() {
    this.emit('appStateDidChange', { app_state: 'background' });
    this.endRoot(this.root);
  }

  /**
   * Android draws the running app a second time, as after another size of letters. The first drawing only ends a while
   * later.
   */
  async drawAnew() {
    const { root } = this;
    this.emit('appStateDidChange', { app_state: 'background' });
    this.draw();
    await new Promise((wake) => setTimeout(wake, 500));
    this.endRoot(root);
  }

  /** The user taps a push message while the app is open. Android then names this one as what has opened the app. */
  tap(message: PushMessage) {
    this.taps.opener = message;
    this.taps.whileOpen = message;
    this.emit('rnfb_messaging_notification_opened', message);
  }

  switchOff() {
    this.run = undefined;
  }

  /** Waits until the app has started itself anew. */
  async restarted() {
    const { run } = this;
    while (run === this.run) await shortly();
  }

  private async find(what: string | RegExp, fits: (view: View) => boolean) {
    for (const end = Date.now() + patience; Date.now() < end; await shortly()) {
      const found = this.screen.front().findLast(fits);
      if (found) return found;
    }
    const texts = this.screen.front().filter(isText).map(textOf);
    throw new Error(`There is no ${what} on the screen, but: ${texts.join(' | ')}`);
  }

  see = (text: string) => this.find(text, (view) => isText(view) && isSame(textOf(view), text));

  /** Waits until the screen reader says this. What was heard once must be said again to be heard twice. */
  async hear(text: string) {
    const { heard } = this.user;
    for (const end = Date.now() + patience; Date.now() < end; await shortly()) {
      const place = heard.findIndex((said) => said.split('\n').includes(text));
      if (place >= 0) return heard.splice(0, place + 1);
    }
    throw new Error(`Nobody said "${text}", but: ${heard.join(' | ')}`);
  }

  /** Waits until clock, battery and signal have this colour. */
  seeSigns = (colour: 'light' | 'dark') =>
    this.find(`${colour} status bar`, ({ props }) => props.statusBarStyle === colour);

  /** The user closes a foldable, or shares the screen with another app. Returns once the pages fill the new window. */
  async resize(width: number, height: number) {
    const window = { width, height, scale: 1, fontScale: 1 };
    if (this.platform === 'android') this.emit('didUpdateDimensions', { window, screen: window });
    else {
      // React Native misses it on iPhones. Only the views get another size.
      const root = await this.find('root', ({ kind }) => kind === 'RNCSafeAreaProvider');
      this.screen.emit(root, 'topLayout', { layout: { x: 0, y: 0, width, height } });
    }
    await this.find(`page that is ${width} wide`, ({ props }) => props.maxWidth === width);
  }

  /** Presses a button, or whatever else can be pressed, by its label or text. */
  async press(name: string | RegExp) {
    this.touch(await this.find(name, (view) => isButton(view) && isCalled(view, name)));
  }

  /** Closes the sheet in front by a touch beside it. */
  async closeSheet() {
    // Right after it has opened, that would be the second half of a double tap.
    await new Promise((wake) => setTimeout(wake, 500));
    this.touch(await this.find('sheet', ({ props }) => props.accessible === false));
  }

  private touch(view: View) {
    const touch = { identifier: 0, target: view.tag, pageX: 0, pageY: 0, timestamp: performance.now() };
    this.screen.emit(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
    this.screen.emit(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
  }

  /** Writes into a field, which is found by its label or by the text that it shows while it is empty. */
  async type(name: string, text: string) {
    const field = await this.find(name, (view) => view.kind.includes('TextInput') && isCalled(view, name));
    this.screen.emit(field, 'topChange', { text });
  }

  /** Presses what opens the camera or the gallery, and takes or chooses photos there after `meanwhile`. */
  async pick(name: string, meanwhile?: () => Promise<void>) {
    const isPicked = new Promise<void>((resolve) => {
      this.user.picks = async () => {
        await meanwhile?.();
        resolve();
      };
    });
    await this.press(name);
    await isPicked;
  }

  /** Opens a link, as from another app. */
  open(path: string) {
    this.emit('url', { url: `varko://${path}` });
  }

  /** Lets `visit` act as the user of the web page on the screen, and tells the app where that has led. */
  async browse(visit: (address: string) => Promise<string>) {
    const view = await this.find('web page', ({ kind }) => kind === 'RNCWebView');
    // No web page is there at once.
    await new Promise((wake) => setTimeout(wake, 1000));
    const url = await visit((view.props.newSource as { uri: string }).uri);
    this.screen.emit(view, 'topLoadingFinish', { url, title: '', loading: false });
  }
}

const patience = 30_000;
const shortly = () => new Promise((wake) => setTimeout(wake, 50));

const isButton = ({ props }: View) =>
  /^(button|checkbox|combobox|link|radio|switch|tab)$/.test(String(props.accessibilityRole ?? props.role)) &&
  !(props.accessibilityState as { disabled?: boolean } | undefined)?.disabled;

/** On iPhones the app itself makes the first letters of some texts large. */
const isSame = (own: string, text: string) => own.toLowerCase() === text.toLowerCase();

const isCalled = (view: View, name: string | RegExp) =>
  [view.props.accessibilityLabel, view.props.placeholder, textOf(view)].some(
    (own) => typeof own === 'string' && (typeof name === 'string' ? isSame(own, name) : name.test(own)),
  );
