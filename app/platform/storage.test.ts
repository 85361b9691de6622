import { expect, it, vi } from 'vitest';

const disk = vi.hoisted(() => ({ getItem: vi.fn(), setItem: vi.fn(), removeItem: vi.fn() }));
vi.mock('@react-native-async-storage/async-storage', () => ({ default: disk }));

it('goes by what a full phone has refused to store, until it stores something newer', async () => {
  // @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
  const { keyValueStorage } = (await import('./storage.ts')) as typeof import('./storage');
  const full = new Error('database or disk is full');
  disk.getItem.mockResolvedValue('stored');
  expect(await keyValueStorage.read('userId')).toBe('stored');

  disk.setItem.mockRejectedValueOnce(full);
  await expect(keyValueStorage.write('userId', 'new')).rejects.toBe(full);
  expect(await keyValueStorage.read('userId')).toBe('new');
  expect(await keyValueStorage.read('country')).toBe('stored');

  disk.removeItem.mockRejectedValueOnce(full);
  await expect(keyValueStorage.remove('userId')).rejects.toBe(full);
  expect(await keyValueStorage.read('userId')).toBeNull();

  await keyValueStorage.write('userId', 'stored');
  expect(await keyValueStorage.read('userId')).toBe('stored');
  expect(disk.getItem).toHaveBeenCalledTimes(3);
});
