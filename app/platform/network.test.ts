import { beforeEach, expect, it, vi } from 'vitest';

/** What the phone's side of the package says. */
type State = { type: string; isConnected: boolean; isInternetReachable?: boolean };
const phone = vi.hoisted(() => ({ now: {} as State, tell: (_state: State) => {} }));
vi.mock('@react-native-community/netinfo/lib/module/internal/nativeModule.web.js', () => ({
  default: {
    addListener: (_event: string, listener: typeof phone.tell) => void (phone.tell = listener),
    getCurrentState: async () => phone.now,
  },
}));

beforeEach(() => {
  vi.resetModules();
  vi.stubGlobal('fetch', vi.fn());
  return () => vi.unstubAllGlobals();
});

async function watch(now: State) {
  phone.now = now;
  type Phone = typeof import('./network');
  // @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
  const { onConnection }: Phone = await import('./network.ts');
  const told: boolean[] = [];
  onConnection((isConnected) => told.push(isConnected));
  // The package asks the phone for its first state.
  await new Promise((resolve) => setTimeout(resolve));
  return told;
}

it('says nothing before the phone has looked for a connection', async () => {
  const told = await watch({ type: 'unknown', isConnected: false });
  phone.tell({ type: 'wifi', isConnected: true });
  phone.tell({ type: 'none', isConnected: false });
  expect(told).toEqual([true, false]);
});

it.each([
  ['an iPhone', {}, {}],
  ['Android', { isInternetReachable: false }, { isInternetReachable: true }],
])('does not call %s offline at the moment when the connection is back', async (_, gone, back) => {
  const told = await watch({ type: 'none', isConnected: false, ...gone });
  told.length = 0;
  phone.tell({ type: 'cellular', isConnected: true, ...back });
  expect(told).toEqual([true]);
  // Nor does the package look by itself, at another company's server.
  expect(fetch).not.toHaveBeenCalled();
});
