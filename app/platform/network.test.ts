import type { NetInfoState } from '@react-native-community/netinfo';
import { expect, it, vi } from 'vitest';

const watch = vi.hoisted(() => vi.fn<(listener: (state: Partial<NetInfoState>) => void) => void>());
vi.mock('@react-native-community/netinfo', () => ({
  default: { addEventListener: watch },
  NetInfoStateType: { unknown: 'unknown' },
}));

type Phone = typeof import('./network');
// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
const { onConnection }: Phone = await import('./network.ts');

it('says nothing before the phone has looked for a connection', () => {
  const listener = vi.fn();
  onConnection(listener);
  const states = [{ type: 'unknown' }, { type: 'wifi', isConnected: true }, { type: 'none' }];
  for (const state of states) watch.mock.lastCall?.[0]({ isConnected: false, ...state } as NetInfoState);
  expect(listener.mock.calls).toEqual([[true], [false]]);
});
