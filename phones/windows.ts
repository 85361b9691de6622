import type { Platform } from './packages';
import { isWindow, shown, within, type View } from './screen';

/**
 * The windows that stand above the app's pages, as the systems show them. An iPhone opens one only above the one in front,
 * and taking one away takes only what lies above it. Android takes a window away together with its page. Neither tries a
 * window again.
 */
export class Windows {
  /** From the bottom up: the tags of windows, and texts for what the app doesn't draw. */
  private readonly open: (number | string)[] = [];
  private readonly tried = new Set<number>();
  private readonly isIOS: boolean;

  constructor(platform: Platform) {
    this.isIOS = platform === 'ios';
  }

  private close(window: number | string) {
    const place = this.open.indexOf(window);
    const isCovered = this.isIOS && place < this.open.length - 1;
    if (isCovered) this.open.splice(place, Infinity, 'an emptied window');
    else this.open.splice(place, 1);
  }

  /** Follows what the app draws. */
  follow(views: View[]) {
    const windows = [...within(views)].filter(isWindow);
    const inFront = new Set([...shown(views)].filter(isWindow).map(({ tag }) => tag));
    const stay = this.isIOS ? new Set(windows.map(({ tag }) => tag)) : inFront;
    for (const one of [...this.open].reverse())
      if (typeof one === 'number' && !stay.has(one)) this.close(one);
    for (const { tag } of windows) {
      if (!inFront.has(tag) || this.tried.has(tag)) continue;
      this.tried.add(tag);
      const above = windows.find((one) => one.tag === this.open.at(-1));
      const isInside = above && [...within(above.children)].some((view) => view.tag === tag);
      if (!this.isIOS || this.open.length === 0 || isInside) this.open.push(tag);
    }
  }

  /** What the user can reach of these views: those of the window in front or, without one, those of the page. */
  front(views: View[]) {
    const front = this.open.at(-1);
    const window = [...within(views)].find(({ tag }) => tag === front);
    return [...shown(front === undefined ? views : (window?.children ?? []), false)];
  }

  /** Covers the app by a page of the system, and returns what takes it away. Android keeps such pages apart. */
  cover(name: string) {
    if (!this.isIOS) return () => undefined;
    this.open.push(name);
    return () => this.open.includes(name) && this.close(name);
  }
}
