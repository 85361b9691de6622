import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { look } from '#/testing/look';

const hour = 3_600_000;
const photo = 'blob:photo';
/** The time on the storage's clock is always right. */
let rightTime: number;
const requests: string[] = [];

beforeEach(() => {
  vi.resetModules();
  rightTime = Date.now();
  requests.length = 0;
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** The identity service and the storage. As the real one, it refuses what was signed a quarter of an hour ago or earlier. */
const serve = (isDated: boolean) =>
  vi.stubGlobal('fetch', async (address: string, { method, headers }: RequestInit = {}) => {
    if (address === photo) return new Response('a photo');
    const date = new Date(rightTime).toUTCString();
    if (method === 'POST') {
      const Credentials = {
        AccessKeyId: 'A',
        SecretKey: 'S',
        SessionToken: 'T',
        Expiration: (rightTime + hour) / 1000,
      };
      return Response.json({ IdentityId: 'i', Credentials }, { headers: isDated ? { date } : {} });
    }
    const signed = (headers as Record<string, string>)['x-amz-date'];
    const [, year, month, day, hours, minutes, seconds] = /(....)(..)(..)T(..)(..)(..)/
      .exec(signed)!
      .map(Number);
    const isOff = Math.abs(Date.UTC(year, month - 1, day, hours, minutes, seconds) - rightTime) > hour / 4;
    requests.push(isOff ? 'refused' : 'stored');
    return new Response('', { status: isOff ? 403 : 200, headers: { date } });
  });

it.each([
  ['the identity service tells the time', true, ['stored', 'stored']],
  ['only the refusal tells the time', false, ['refused', 'stored', 'stored']],
])('stores photos from a phone whose clock is wrong: %s', async (_, isDated, expected) => {
  serve(isDated);
  vi.useFakeTimers({ now: rightTime - 2 * hour, toFake: ['Date'] });
  const { newLine, storeFile } = await import('./media-storage');
  const line = newLine();
  expect(await storeFile(line, photo, 'temp/a_1.jpg', {})).toMatch(/temp\/a_1.jpg$/);
  expect(await storeFile(line, photo, 'temp/b_2.jpg', {})).toMatch(/temp\/b_2.jpg$/);
  expect(requests).toEqual(expected);
});

it('stores photos though the clock of the phone is set while the app runs', async () => {
  serve(true);
  const { newLine, storeFile } = await import('./media-storage');
  const line = newLine();
  await storeFile(line, photo, 'temp/a_1.jpg', {});
  vi.useFakeTimers({ now: rightTime + hour / 2, toFake: ['Date'] });
  expect(await storeFile(line, photo, 'temp/b_2.jpg', {})).toMatch(/temp\/b_2.jpg$/);
  expect(requests).toEqual(['stored', 'refused', 'stored']);
});

/** Sends photos one after the other, as an item does, and tells which arrived and how many seconds that took. */
async function sendPhotos(count: number) {
  const { newLine, storeFile } = await import('./media-storage');
  const line = newLine();
  const begun = Date.now();
  const arrived: boolean[] = [];
  const sending = (async () => {
    for (let number = 1; number <= count; number += 1) {
      arrived.push(Boolean(await storeFile(line, photo, `temp/a_${number}.jpg`, {})));
    }
    return { arrived, seconds: Math.round((Date.now() - begun) / 1000) };
  })();
  await vi.runAllTimersAsync();
  return sending;
}

it.each([
  ['breaks off once', 1, [true, true, true], 2],
  ['is gone for a while', 2, [true, true, true], 22],
  ['is gone for good', Infinity, [false, false, false], 22],
])('stores photos over a connection that %s', async (_, breaks, arrived, seconds) => {
  serve(true);
  vi.useFakeTimers();
  const server = fetch;
  let left = breaks;
  vi.stubGlobal('fetch', (address: string, request?: RequestInit) => {
    if (request?.method === 'PUT' && left-- > 0) throw new TypeError('Failed to fetch');
    return server(address, request);
  });
  expect(await sendPhotos(3)).toEqual({ arrived, seconds });
});

it('waits once for a connection, and not for each photo', async () => {
  vi.useFakeTimers();
  const silent = vi.fn(() => new Promise<never>(() => undefined));
  vi.stubGlobal('fetch', silent);
  expect(await sendPhotos(3)).toEqual({ arrived: [false, false, false], seconds: 30 });
  expect(silent).toHaveBeenCalledOnce();
});

/** A storage that fails to take some photos, after as many seconds. */
function fail(names: RegExp, seconds: number) {
  serve(true);
  vi.useFakeTimers();
  const server = fetch;
  vi.stubGlobal('fetch', async (address: string, request?: RequestInit) => {
    if (request?.method !== 'PUT' || !names.test(address)) return server(address, request);
    await new Promise((resolve) => setTimeout(resolve, seconds * 1000));
    return new Response('', { status: 503 });
  });
}

it.each([
  ['one photo that is lost', /_1/, 0, [false, true, true, true], 22],
  ['one that is lost after long waits', /_1/, 60, [false, true, true, true], 202],
  ['two, of which the second has one try', /_[12]/, 0, [false, false, true, true], 22],
  ['two with an arrival between them', /_[13]/, 0, [false, true, false, true], 44],
  ['a storage that lets each photo wait long', /_/, 60, [false, false, false, false], 262],
])('goes on after %s, as long as something gets through', async (_, names, wait, arrived, seconds) => {
  fail(names, wait);
  expect(await sendPhotos(4)).toEqual({ arrived, seconds });
});

it('tries the photos of the next item as often as ever', async () => {
  fail(/_1/, 0);
  expect((await sendPhotos(1)).arrived).toEqual([false]);
  expect(await sendPhotos(2)).toEqual({ arrived: [false, true], seconds: 22 });
});

it('does not count a look at another app as waiting for the connection', async () => {
  serve(true);
  vi.useFakeTimers();
  const server = fetch;
  let left = 2;
  vi.stubGlobal('fetch', (address: string, request?: RequestInit) => {
    if (request?.method !== 'POST' || left-- <= 0) return server(address, request);
    if (left === 1) {
      look('hidden');
      setTimeout(look, 60_000, 'visible');
    }
    throw new TypeError('Failed to fetch');
  });
  expect((await sendPhotos(2)).arrived).toEqual([true, true]);
});
