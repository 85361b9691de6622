import type { NavigationState } from '@react-navigation/native';
import { Platform } from 'react-native';
import { afterEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import * as navigationService from '#/core/navigation/navigation-service';
import { openLink, ownPath, webPrefix } from '#/core/navigation/open-link';
import { addresses } from '#/platform/addresses';
import { notePicking, noteTouch } from '#/platform/picking';
import * as restart from '#/platform/restart';
import { later, settled } from '#/testing/server';
import { linking, openAddress } from './links';

const routesOf = (path: string) =>
  JSON.stringify(
    linking
      .getStateFromPath?.(path, undefined)
      ?.routes.map(({ name, params, state }) => [
        name,
        params ?? state?.routes.map((nested) => [nested.name, nested.params]),
      ]),
  );
const addressOf = (...routes: object[]) =>
  linking.getPathFromState?.({ index: routes.length - 1, routes } as NavigationState, undefined);
const tabs = { name: 'MainTab', state: { index: 0, routes: [{ name: 'HomeStack' }] } };

describe('a link', () => {
  it.each([
    ['/app/varko/product/p%2F1', '[["MainTab",null],["ProductDetail",{"productId":"p/1"}]]'],
    ['product/p1?selectedCategory=x#y', '[["MainTab",null],["ProductDetail",{"productId":"p1"}]]'],
    ['home/c1', '[["MainTab",[["HomeStack",{"category":"c1"}]]]]'],
    ['myaccount', '[["MainTab",[["MyAccount",null]]]]'],
    ['selling/sold', '[["MainTab",null],["MyItemsStack",[["MyItems",{"route":"sold"}]]]]'],
    [
      'selling/orders/returns/A17',
      '[["MainTab",null],["MyItemsStack",[["MyItems",null],["ReturnDetails",{"orderNumber":"A17"}]]]]',
    ],
    [
      'selling/orders/A17/acceptOrder',
      '[["MainTab",null],["MyItemsStack",[["MyItems",null],["ViewOrderDetails",{"orderNumber":"A17","orderAction":"acceptOrder"}]]]]',
    ],
    ['no/such/page', undefined],
  ])('to %s opens its route above the tabs', (path, routes) => expect(routesOf(path)).toBe(routes));

  it.each([
    [`${webPrefix}/product/p1`, 'product/p1'],
    ['varko://home', 'home'],
    [`${webPrefix}ish/product/p1`, undefined],
    ['https://elsewhere.example/app/varko/home', undefined],
  ])('%s is the app’s own or not', (link, path) => expect(ownPath(link)).toBe(path));

  it.each(['javascript:alert(1)', 'data:text/html,x', 'file:///etc/hosts', 'intent://x', '', null])(
    'to %s opens nothing',
    async (link) => expect(await openLink(link)).toBe(false),
  );
});

it.each([
  [false, 'varko://product/p1'],
  [true, 'varko://home'],
])('the link that the app was opened with counts once (restarted: %s)', async (isRestart, link) => {
  vi.spyOn(addresses, 'initial').mockResolvedValue('varko://product/p1');
  vi.spyOn(restart, 'takeRestart').mockResolvedValue(isRestart);
  expect(await linking.getInitialURL?.()).toBe(link);
  vi.restoreAllMocks();
});

describe('the address of a page', () => {
  it('names only what its path holds', () => {
    const detail = { name: 'ProductDetail', params: { productId: 'p1', token: 'secret' } };
    expect(addressOf(tabs, detail)).toBe('/app/varko/product/p1');
    expect(addressOf(tabs, detail, { name: 'OTP', params: { social: true, token: 'secret' } })).toBe(
      '/app/varko/product/p1',
    );
    expect(addressOf(tabs)).toBe('/app/varko/home');
  });

  it('is that of the screen below, where a link could not lead to this one', () => {
    const stack = (...routes: object[]) => ({
      name: 'MyItemsStack',
      state: { index: routes.length - 1, routes },
    });
    const items = { name: 'MyItems', params: { route: 'sold' } };
    const named = { name: 'ViewOrderDetails', params: { orderNumber: 'A17' } };
    expect(addressOf(tabs, stack(items, named))).toBe('/app/varko/selling/orders/A17');
    expect(addressOf(tabs, stack(items, { name: 'ViewOrderDetails' }))).toBe('/app/varko/selling/sold');
    expect(addressOf(tabs, stack({ name: 'MyItems' }))).toBe('/app/varko/home');
  });
});

it('that comes while an iPhone shows its picker waits until the user has picked', async () => {
  const navigate = vi.spyOn(navigationService, 'navigate').mockReturnValue();
  vi.spyOn(navigationService.navigationRef, 'isReady').mockReturnValue(true);
  const { OS } = Platform;
  Object.assign(Platform, { OS: 'ios' });
  onTestFinished(() => {
    Object.assign(Platform, { OS });
    vi.restoreAllMocks();
  });
  const pick = later<undefined>();
  notePicking(pick.wait());
  void openAddress('varko://product/p1');
  await settled();
  expect(navigate).not.toHaveBeenCalled();
  pick.answer(undefined);
  await settled();
  expect(navigate).toHaveBeenCalledWith('ProductDetail', { productId: 'p1' });

  // A picker that never tells of its end has gone when the user touches the app.
  notePicking(new Promise(() => {}));
  void openAddress('varko://product/p2');
  noteTouch();
  await settled();
  expect(navigate).toHaveBeenCalledOnce();
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 2000);
  noteTouch();
  await settled();
  expect(navigate).toHaveBeenLastCalledWith('ProductDetail', { productId: 'p2' });
});

describe('that comes while the app starts', () => {
  const { navigationRef } = navigationService;
  const navigate = () => vi.spyOn(navigationService, 'navigate').mockReturnValue();
  /** The navigator is there, and shows this screen. */
  function show(name: string) {
    vi.spyOn(navigationRef, 'isReady').mockReturnValue(true);
    vi.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ name, key: name } as never);
  }
  afterEach(() => {
    vi.restoreAllMocks();
    vi.useRealTimers();
  });

  it('opens as soon as there is a navigator', async () => {
    const opened = navigate();
    const ready = vi.spyOn(navigationRef, 'addListener').mockReturnValue(() => {});
    void openAddress('varko://product/p1');
    await settled();
    expect(opened).not.toHaveBeenCalled();
    (ready.mock.lastCall?.[1] as () => void)();
    await settled();
    expect(opened).toHaveBeenCalledWith('ProductDetail', { productId: 'p1' });
  });

  it.each([
    ['opens above home', 'HomeStack', 1],
    ['leaves a user alone who has gone elsewhere', 'Search', 0],
  ])('%s when it resolves late', async (_, screen, times) => {
    vi.useFakeTimers();
    const opened = navigate();
    const address = later<string>();
    vi.spyOn(addresses, 'initial').mockImplementation(address.wait);
    const first = linking.getInitialURL?.();
    await vi.advanceTimersByTimeAsync(1000);
    expect(await first).toBeNull();
    show(screen);
    address.answer('varko://product/p1');
    await vi.advanceTimersByTimeAsync(0);
    expect(opened).toHaveBeenCalledTimes(times);
  });
});
