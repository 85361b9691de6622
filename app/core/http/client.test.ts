import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { API_URL, SOCKET_URL } from '#/core/base/settings';
import { storageWrite } from '#/core/base/storage';
import { comeBack, look } from '#/testing/look';
import { createClient, encodeQuery, path } from './client';
import { api, chatApi, onRefusedToken, paciApi } from './clients';

const fetchStub = vi.fn<typeof fetch>();
const pending = () => new Promise<never>(() => undefined);
const sentHeaders = () => fetchStub.mock.lastCall?.[1]?.headers;
const client = createClient('https://market.example/base/');

beforeEach(() => {
  localStorage.clear();
  fetchStub.mockReset().mockImplementation(async () => Response.json({}));
  vi.stubGlobal('fetch', fetchStub);
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

describe('an answer', () => {
  const refusal = { error: { message: 'Sold out', code: 'GONE', statusCode: 410 } };

  it.each([
    ['a record', 200, '{"id":"a"}', { ok: true, status: 200, data: { id: 'a' } }],
    ['a bare number', 201, '0', { ok: true, status: 201, data: 0 }],
    ['nothing', 204, null, { ok: true, status: 204, data: undefined }],
    ['a plain text', 200, 'Done', { ok: true, status: 200, data: undefined }],
    ['a web page from somewhere on the way', 200, '<html>', { ok: false, status: 200 }],
    ['a refusal', 410, JSON.stringify(refusal), { ok: false, status: 410, data: refusal }],
    ['a refusal without JSON', 502, 'Bad gateway', { ok: false, status: 502, data: undefined }],
  ])('with %s', async (_, status, body, expected) => {
    fetchStub.mockResolvedValue(new Response(body, { status }));
    expect(await client.get('api/x')).toEqual(expected);
  });

  it('comes as bytes where asked for, except a refusal', async () => {
    fetchStub.mockResolvedValueOnce(new Response('%PDF'));
    const file = await client.get<ArrayBuffer>('api/x', undefined, { raw: true });
    expect(file.ok && new TextDecoder().decode(file.data)).toBe('%PDF');
    fetchStub.mockResolvedValueOnce(Response.json(refusal, { status: 410 }));
    expect(await client.get('api/x', undefined, { raw: true })).toEqual({
      ok: false,
      status: 410,
      data: refusal,
    });
  });

  it('never comes without a connection', async () => {
    fetchStub.mockRejectedValue(new TypeError('Failed to fetch'));
    expect(await client.post('api/x', {})).toEqual({ ok: false });
  });

  const half = { ok: true, status: 200, text: pending, arrayBuffer: pending } as unknown as Response;
  it.each([
    ['a record', 30, pending, () => client.get('api/x')],
    ['a record that stops half way', 30, async () => half, () => client.get('api/x')],
    ['a download', 300, async () => half, () => client.get('api/x', undefined, { raw: true })],
    ['an upload', 300, pending, () => client.post('api/x', new FormData())],
    ['a photo within JSON', 300, pending, () => client.post('api/x', { data: 'A'.repeat(200_000) })],
  ])('is waited for no longer than it may take: %s', async (_, seconds, answer, call) => {
    vi.useFakeTimers();
    fetchStub.mockImplementation(answer);
    const done = vi.fn();
    void call().then(done);
    await vi.advanceTimersByTimeAsync(seconds * 1000 - 1);
    expect(done).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1);
    expect(done).toHaveBeenCalledWith({ ok: false });
    expect(fetchStub.mock.lastCall?.[1]?.signal?.aborted).toBe(true);
  });
});

describe('a request', () => {
  it('joins base and path, and merges its own headers over the others', async () => {
    await client.put('api/x', { a: null }, { query: { lang: 'ar' }, headers: { Accept: 'text/plain' } });
    expect(fetchStub).toHaveBeenCalledWith('https://market.example/base/api/x?lang=ar', expect.anything());
    expect(fetchStub.mock.lastCall?.[1]).toMatchObject({
      method: 'PUT',
      credentials: 'omit',
      body: '{"a":null}',
      headers: { Accept: 'text/plain', 'Content-Type': 'application/json' },
    });
  });

  it.each(['https://market.example', 'https://market.example/'])('takes the base %s', async (base) => {
    const { get, getBaseURL } = createClient(base);
    await get('api/x');
    expect(fetchStub.mock.lastCall?.[0]).toBe(`${getBaseURL()}api/x`);
    expect(getBaseURL()).toBe('https://market.example/');
  });

  it('leaves the content type of a form to the platform, which knows its boundary', async () => {
    const form = new FormData();
    await client.post('api/x', Promise.resolve(form), { headers: { 'Content-Type': 'multipart/form-data' } });
    expect(fetchStub.mock.lastCall?.[1]?.body).toBe(form);
    expect(sentHeaders()).not.toHaveProperty('Content-Type');
  });

  it('fails without being sent when a file cannot be read', async () => {
    expect(await client.post('api/x', Promise.reject(new Error('gone')))).toEqual({ ok: false });
    expect(fetchStub).not.toHaveBeenCalled();
  });

  it.each([
    [{ comment: 'a&b=c #1 شكرا', empty: '' }, '?comment=a%26b%3Dc%20%231%20%D8%B4%D9%83%D8%B1%D8%A7&empty='],
    [
      { order: undefined, brands: ['a', 'b'], categories: [], inStock: true },
      '?brands=a&brands=b&inStock=true',
    ],
    [{ keywords: 'cut \ud83d' }, '?keywords=cut%20%EF%BF%BD'],
    [{}, ''],
  ])('encodes the query %j', (query, text) => expect(encodeQuery(query)).toBe(text));

  it.each(['../../admin', '..', '.', '', 'a/b?c#d', '%2e%2e', '\ud83d'])(
    'keeps the id %j in its place',
    (id) => {
      const { pathname, search, hash } = new URL(path`api/Users/${id}/wallet`, 'https://market.example/');
      expect(pathname).toMatch(/^\/api\/Users\/[^/]+\/wallet$/);
      expect(search + hash).toBe('');
    },
  );
});

describe('the own services', () => {
  const signIn = async (token: string | null, userId: string | null = 'u1') => {
    await storageWrite('accessToken', token);
    await storageWrite('userId', userId);
  };

  it('get the stored token as it is, and the chat service who asks in which language', async () => {
    await signIn('token==');
    await storageWrite('appLang', 'ar');
    await api.get('api/x');
    expect(fetchStub.mock.lastCall?.[0]).toBe(`${API_URL}api/x`);
    expect(sentHeaders()).toEqual({ Accept: 'application/json', Authorization: 'token==' });
    await chatApi.get('app/x');
    expect(fetchStub.mock.lastCall?.[0]).toBe(`${SOCKET_URL}app/x`);
    expect(sentHeaders()).toMatchObject({ Authorization: 'token==', language: 'ar', userid: 'u1' });
  });

  it('get none of these headers from a guest', async () => {
    await storageWrite('appLang', 'ar');
    for (const service of [api, chatApi]) {
      await service.get('x');
      expect(sentHeaders()).toEqual({ Accept: 'application/json' });
    }
  });

  it.each([
    ['the current token', 401, api, 'new', 'new', true],
    ['the current token, by the chat service', 401, chatApi, 'new', 'new', true],
    ['a request without a token, while none is stored', 401, api, null, null, true],
    ['a token that another has replaced', 401, api, 'old', 'new', false],
    ['a request without a token, while one is stored', 401, api, null, 'new', false],
    ['a token that is gone', 401, api, 'old', null, false],
    ['a right only', 403, api, 'new', 'new', false],
    ['an outside service', 401, paciApi, 'new', 'new', false],
  ])('end the session on a refusal of %s', async (_, status, service, sent, stored, ends) => {
    const signOut = vi.fn();
    onRefusedToken(signOut);
    await signIn(sent);
    fetchStub.mockImplementation(async () => {
      await signIn(stored);
      return Response.json({}, { status });
    });
    expect(await service.get('x')).toEqual({ ok: false, status, data: {} });
    expect(signOut).toHaveBeenCalledTimes(ends ? 1 : 0);
  });

  it('leave a guest alone whose password was refused', async () => {
    const signOut = vi.fn();
    onRefusedToken(signOut);
    fetchStub.mockResolvedValue(Response.json({}, { status: 401 }));
    await api.post('api/Users/login', {});
    expect(signOut).not.toHaveBeenCalled();
  });

  it('ask again for what broke off in the name of the user who has asked, and leave the next one signed in', async () => {
    vi.useFakeTimers();
    const signOut = vi.fn();
    onRefusedToken(signOut);
    await signIn('old');
    fetchStub.mockImplementation(async () => Response.json({}, { status: 401 }));
    fetchStub.mockImplementationOnce(async () => {
      look('hidden');
      look('visible');
      await signIn('new', 'u2');
      throw new TypeError('The network connection was lost.');
    });
    const answer = api.get('api/Users/u1/orders');
    await vi.advanceTimersByTimeAsync(1000);
    expect((await answer).status).toBe(401);
    expect(sentHeaders()).toMatchObject({ Authorization: 'old' });
    expect(signOut).not.toHaveBeenCalled();
  });
});

it.each([
  ['get', 2],
  ['post', 1],
] as const)(
  'makes a call again that broke off while its user was away, if it only reads: %s',
  async (method, times) => {
    vi.useFakeTimers();
    fetchStub.mockRejectedValueOnce(new TypeError('The network connection was lost.'));
    look('hidden');
    const answer = client[method]('api/x');
    await vi.waitFor(() => expect(fetchStub).toHaveBeenCalled());
    await comeBack();
    expect((await answer).ok).toBe(times === 2);
    expect(fetchStub).toHaveBeenCalledTimes(times);
  },
);
