/// <reference types="vite/types/importMeta.d.ts" />
import { expect, it } from 'vitest';
import { Config } from '#/core/base/config';
import { accountMenu, lastSection, publicMenu, settingsMenu, userMenu } from '#/core/base/menus';
import { sliceOwners } from '#/core/base/slices';
import { firstWatchers } from '#/core/store/first-watchers';
import { tapWatchers } from '#/core/store/tap-watchers';
import { laterWatchers } from '#/core/store/watchers';
import { routeTable } from '#/navigation/route-table';
import firebase from '../firebase.json';

/** Slips that compile and run, and that nobody notices until a user does. */

type Modules = Record<string, Record<string, unknown>>;
const slices: Modules = import.meta.glob('/app/**/*-slice.ts', { eager: true });
const workflows: Modules = import.meta.glob('/app/**/*-workflows.ts', { eager: true });
const sources = import.meta.glob<string>(['/app/**/*-selectors.ts', '/app/**/*-screen.tsx'], {
  eager: true,
  query: '?raw',
  import: 'default',
});

/**
 * The action types that several slices declare because all of them are to react. A new slice that shares one on purpose
 * adds it here; any other type that this test finds twice needs another name.
 */
const sharedActionTypes = [
  'APPLY_FILTER',
  'CHANGE_PASSWORD_FAIL',
  'CHANGE_PASSWORD_SUCCESS',
  'CHANGE_VIEW_TYPE_TO_GRID',
  'CHANGE_VIEW_TYPE_TO_LIST',
  'CLEAR_ERROR_MESSAGE',
  'COUPON_REQUEST',
  'COUPON_REQUEST_SUCCESS',
  'GET_USER_WALLET_REQUEST',
  'GET_USER_WALLET_REQUEST_SUCCESS',
  'HIDE_SUCCESS_MODAL',
  'OTP_REQUEST_ID',
  'REQUEST_FAIL',
  'RESET_ALL',
  'RESET_MESSAGE',
  'SELECT_CATEGORY',
  'SET_ERROR_MESSAGE',
  'SET_MESSAGE',
];

/** The types of a table of action creators. What else a slice exports has none. */
const typesOf = (exported: unknown) =>
  Object.values(Object(exported) as Record<string, { type?: unknown } | null>)
    .filter((creator) => typeof creator === 'function')
    .flatMap(({ type }) => (typeof type === 'string' ? [type] : []));

it('has no action type that two slices declare by accident', () => {
  const owners: Record<string, string[]> = {};
  for (const [path, module] of Object.entries(slices)) {
    for (const type of new Set(Object.values(module).flatMap(typesOf))) (owners[type] ??= []).push(path);
  }
  const shared = Object.entries(owners).filter(([, paths]) => paths.length > 1);
  expect(shared.filter(([type]) => !sharedActionTypes.includes(type))).toEqual([]);
  expect(sharedActionTypes.filter((type) => !shared.some(([other]) => other === type))).toEqual([]);
});

it('starts every watcher', () => {
  const started: unknown[] = [...firstWatchers, ...tapWatchers, ...laterWatchers];
  // `watcher` and `ownWatcher` return a function of this name.
  const isWatcher = (value: unknown) => typeof value === 'function' && value.name === 'watch';
  const watchers = Object.values(workflows).flatMap((module) =>
    Object.entries(module).filter(([, value]) => isWatcher(value)),
  );
  expect(watchers).not.toHaveLength(0);
  expect(watchers.filter(([, value]) => !started.includes(value))).toEqual([]);
});

it('has a slice for every key', () => {
  const used = Object.values(sources).join('\n');
  const isUsed = (key: string) => new RegExp(`(sliceSelector|useSlice)\\(\\s*'${key}'`).test(used);
  expect(Object.keys(sliceOwners).filter((key) => !isUsed(key))).toEqual([]);
});

it('has a screen for every row of a menu', () => {
  const rows = [settingsMenu, publicMenu].flatMap((menu) => Object.values(menu).flat());
  const named = [...rows, ...accountMenu, ...userMenu, ...lastSection].flatMap((row) => [
    row.route ?? [],
    row.publicRoute ?? [],
  ]);
  expect(named.flat().filter((name) => !Object.hasOwn(routeTable, name))).toEqual([]);
});

it("names the app's channel to Firebase, whose push messages would not pop up otherwise", () => {
  const { messaging_android_notification_channel_id: channel } = firebase['react-native'];
  expect(channel).toBe(Config.VARKO_NOTIFICATION_CHANNEL);
});
