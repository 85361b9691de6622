import { beforeEach, expect, it, vi } from 'vitest';
import { settled } from '#/testing/server';
import { storageRead, storageWriteOwned } from './storage';

const disk = vi.hoisted(() => ({ getItem: vi.fn(), setItem: vi.fn(), removeItem: vi.fn() }));
const phone = vi.hoisted(() => ({ setGenericPassword: vi.fn() }));
vi.mock('@react-native-async-storage/async-storage', () => ({ default: disk }));
vi.mock('react-native-keychain', () => phone);
// Only the ending names the phone's modules here, where those of browsers come first.
// @ts-expect-error -- the same
vi.mock('#/platform/storage', () => import('../../platform/storage.ts'));
// @ts-expect-error -- the same
vi.mock('#/platform/keychain', () => import('../../platform/keychain.ts'));

beforeEach(() => {
  vi.clearAllMocks();
  disk.setItem.mockRejectedValue(new Error('database or disk is full'));
});

const logIn = async (token: string, userId: string) => {
  await storageWriteOwned('accessToken', token, 'userId', userId);
  await settled();
  // Whatever the phone stores, the app goes on with the new login.
  expect([await storageRead('accessToken'), await storageRead('userId')]).toEqual([token, userId]);
  return phone.setGenericPassword.mock.calls.length;
};

it('locks the new token of the same user away on a full phone, and no token beside the name of another', async () => {
  disk.getItem.mockResolvedValue('"u1"');
  expect(await logIn('renewed', 'u1')).toBe(1);
  expect(await logIn('other', 'u2')).toBe(1);
  // An iPhone now reads out what it has refused to store.
  disk.getItem.mockResolvedValue('"u2"');
  expect(await logIn('renewed', 'u2')).toBe(1);
});
