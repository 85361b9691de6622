import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { later, settled } from '#/testing/server';

type Entry = { password: string } | false;
const phone = vi.hoisted(() => ({
  getGenericPassword: vi.fn(),
  setGenericPassword: vi.fn(),
  resetGenericPassword: vi.fn(),
}));
vi.mock('react-native-keychain', () => phone);

type Phone = typeof import('./keychain');
let keychain: Phone['keychain'];
let allStored: Phone['allStored'];
const token = 'accessToken';

beforeEach(async () => {
  vi.resetModules();
  vi.resetAllMocks();
  // @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
  ({ keychain, allStored } = (await import('./keychain.ts')) as Phone);
});

afterEach(() => void vi.useRealTimers());

it('reads a secret once for all requests', async () => {
  phone.getGenericPassword.mockResolvedValue({ password: 'old' });
  expect(await Promise.all([keychain.read(token), keychain.read(token)])).toEqual(['old', 'old']);
  expect(await keychain.read(token)).toBe('old');
  expect(phone.getGenericPassword).toHaveBeenCalledOnce();
});

it('waits for a phone that refuses to open an entry at first', async () => {
  vi.useFakeTimers();
  const refusal = new Error('The phone has just been switched on');
  phone.getGenericPassword
    .mockRejectedValueOnce(refusal)
    .mockRejectedValueOnce(refusal)
    .mockResolvedValue({ password: 'old' });
  const readings = Promise.all([keychain.read(token), keychain.read(token)]);
  await vi.runAllTimersAsync();
  expect(await readings).toEqual(['old', 'old']);
  expect(phone.getGenericPassword).toHaveBeenCalledTimes(3);
});

it.each([
  ['refuses', () => Promise.reject(new Error('locked'))],
  ['never answers', () => new Promise(() => undefined)],
])('lets the app go on without an entry when the phone %s to the end', async (_, answer) => {
  vi.useFakeTimers();
  phone.getGenericPassword.mockImplementation(answer);
  const reading = expect(keychain.read(token)).rejects.toThrow();
  await vi.advanceTimersByTimeAsync(60_000);
  await reading;
  phone.getGenericPassword.mockResolvedValue({ password: 'old' });
  expect(await keychain.read(token)).toBeNull();
});

it.each([
  ['a sign-out', () => keychain.remove(token), null],
  ['a login', () => keychain.write(token, 'new'), 'new'],
])('forgets what it was reading during %s', async (_, change, secret) => {
  const reading = later<Entry>();
  phone.getGenericPassword.mockImplementation(reading.wait);
  const asked = keychain.read(token);
  void change();
  reading.answer({ password: 'old' });
  expect(await asked).toBe(secret);
  expect(await keychain.read(token)).toBe(secret);
});

it('goes on while the phone doesn’t store anything, and removes nothing before it is written', async () => {
  const writing = later<undefined>();
  phone.setGenericPassword.mockImplementation(writing.wait);
  void keychain.write(token, 'new');
  void keychain.remove(token);
  expect(await keychain.read(token)).toBeNull();
  const restart = vi.fn();
  void allStored().then(restart);
  await settled();
  expect(phone.resetGenericPassword).not.toHaveBeenCalled();
  expect(restart).not.toHaveBeenCalled();
  writing.answer(undefined);
  await settled();
  expect(phone.resetGenericPassword).toHaveBeenCalledOnce();
  expect(restart).toHaveBeenCalled();
});

it('stores no secret whose owner a full phone has refused', async () => {
  const owner = Promise.reject(new Error('database or disk is full'));
  await expect(keychain.write(token, 'new', owner)).rejects.toThrow('full');
  expect(phone.setGenericPassword).not.toHaveBeenCalled();
  expect(await keychain.read(token)).toBe('new');
});

it('stores the next change although the phone never finishes one', async () => {
  vi.useFakeTimers();
  phone.setGenericPassword.mockReturnValueOnce(new Promise(() => undefined));
  void keychain.write(token, 'first');
  void keychain.write(token, 'second');
  await vi.advanceTimersByTimeAsync(60_000);
  expect(phone.setGenericPassword).toHaveBeenCalledTimes(2);
});
