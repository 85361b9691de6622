// @vitest-environment node
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { describe, expect, it } from 'vitest';
import type { ProductRecord, UserProfileRecord } from '#/core/records';
import { open } from './open-marketplace';
import { sampleAccounts } from './server';

/**
 * Country and language are fixed, so the results don't hang on the defaults for them.
 */
const products = (search: string) => `GET api/Products/search?country=KW&lang=en&${search}`;

describe('refusals', () => {
  const mine = 'api/Users/:me';
  // Each row gives the call, who makes it, the expected status and code, and a body if needed.
  // `:me` and `:other` stand for ids that are known only once the test has logged both users in.
  it.each<[string, 'guest' | 'stale token' | 'user', number, string, object?]>([
    ['GET api/Users/:me/profile', 'guest', 401, 'AUTHORIZATION_REQUIRED'],
    ['GET api/Users/:me/profile', 'stale token', 401, 'AUTHORIZATION_REQUIRED'],
    ['GET api/Users/:other/profile', 'user', 403, 'ACCESS_DENIED'],
    ['GET api/Users/:other/favourites', 'user', 403, 'ACCESS_DENIED'],
    ['GET api/Notifications/:other/notification', 'user', 403, 'ACCESS_DENIED'],
    ['POST api/Users/logout', 'guest', 401, 'AUTHORIZATION_REQUIRED'],
    [`POST ${mine}/product/nothing/add-favourite`, 'user', 404, 'NOT_FOUND'],
    ['GET api/Products/nothing', 'guest', 404, 'NOT_FOUND'],
    ['GET api/Settings/shipping-price?areaId=nowhere', 'guest', 404, 'NOT_FOUND'],
    ['GET api/Products/latest?filter=%7Bbroken', 'guest', 400, 'BAD_REQUEST'],
    ['GET api/Products/search?order=cancelled', 'guest', 400, 'BAD_REQUEST'],
    ['GET api/Products/search?minPrice=cheap', 'guest', 400, 'BAD_REQUEST'],
    ['POST api/Users/device', 'guest', 400, 'BAD_REQUEST', { deviceToken: 'push' }],
    ['POST api/Users/login', 'guest', 401, 'LOGIN_FAILED', { email: 'buyer@example.com', password: 'wrong' }],
    ['POST api/Users/oauth-login', 'guest', 401, 'INVALID_TOKEN', { provider: 'google', token: 'made up' }],
    [`PATCH ${mine}/`, 'user', 422, 'VALIDATION_FAILED', { displayName: 'Yousef_Resells' }],
    ['POST api/unheard-of', 'guest', 404, 'NOT_FOUND'],
  ])('%s by %s: %i', async (name, who, status, code, body) => {
    const { call, logIn } = open();
    const me = await logIn();
    // The second login is needed only for its id, which gives the paths that belong to somebody
    // else.
    const other = await logIn(sampleAccounts[1]);
    // A guest sends no token at all, while "gone" is sent as a token but belongs to no session.
    // Both must end in the same 401.
    const token = { guest: undefined, 'stale token': 'gone', user: me.token }[who];
    // `replace` with a string changes only the first match, so a row can hold each placeholder
    // once.
    const answer = await call(name.replace(':me', me.id).replace(':other', other.id), { token, body });
    expect(answer.status).toBe(status);
    // `toEqual` also fails on additional fields, so an error can't carry more than these three.
    // The message may be any text that isn't empty.
    expect(answer.data).toEqual({ error: { message: expect.stringMatching(/./), code, statusCode: status } });
  });

  it('speak the language of the call and end with the session', async () => {
    const { call, logIn } = open();
    const { token, id } = await logIn();
    expect((await call('POST api/Users/logout', { token })).status).toBe(204);
    // The token from before the logout is used again, so one call shows both that the session is
    // over and that `lang` reaches the refusals.
    const { data } = await call<{ error: { message: string } }>(`GET api/Users/${id}/profile?lang=ar`, {
      token,
    });
    expect(data.error.message).toBe('يرجى تسجيل الدخول للمتابعة.');
  });
});

describe('product lists', () => {
  it('hold to every parameter of the search', async () => {
    const { call } = open();
    const search = async (query: string) => (await call<ProductRecord[]>(products(query))).data;
    // A real product supplies the department, brand and condition for the queries below, so each
    // of these has at least one product to find.
    const [first] = await search('limit=1');
    const department = first.categoryTree?.[0].id;
    const condition = first.itemCondition?.id;
    // Each query comes with the test that every product found must pass. The second brand, "x", is
    // there to show that repeated parameters widen the choice: a product needs to match only one
    // of them.
    const cases: [string, (product: ProductRecord) => unknown][] = [
      [
        'keywords=camera',
        ({ title, description, categoryTree, category }) =>
          /camera/i.test(JSON.stringify([title, description, categoryTree, category])),
      ],
      ['featured=true', ({ featured }) => featured],
      ['discounted=true', ({ salePrice, discountedPrice }) => discountedPrice < salePrice],
      ['authenticProduct=true', ({ authenticProduct }) => authenticProduct],
      ['inStock=true', ({ sold }) => !sold],
      ['minPrice=20&maxPrice=40', ({ discountedPrice }) => discountedPrice >= 20 && discountedPrice <= 40],
      [`categories=${department}`, ({ categoryTree }) => categoryTree?.[0].id === department],
      [`brands=${first.brand?.id}&brands=x`, ({ brand }) => brand?.id === first.brand?.id],
      [`itemConditions=${condition}`, ({ itemCondition }) => itemCondition?.id === condition],
    ];
    for (const [query, fits] of cases) {
      const found = await search(`${query}&limit=100`);
      // Without a minimum, a filter that finds nothing would pass the next check, as an empty list
      // has no misfits.
      expect(found.length, query).toBeGreaterThan(7);
      // Comparing the misfits with an empty list makes a failure print the products that are
      // wrong.
      expect(
        found.filter((product) => !fits(product)),
        query,
      ).toEqual([]);
    }
    const prices = (await search('order=price_LH&limit=100')).map(({ discountedPrice }) => discountedPrice);
    // `sort` works in place, so without the copy the list would be compared with itself. The
    // comparator is needed because the default order is that of text, where 100 comes before 20.
    expect(prices).toEqual([...prices].sort((a, b) => a - b));
  });

  it('page without gaps or repeats, whichever way the page is asked for', async () => {
    const { call } = open({ size: 45 });
    const ids = async (name: string) => (await call<ProductRecord[]>(name)).data.map(({ id }) => id);
    // With 45 products the third page is cut short at 5, and an offset of 45 lies just past the
    // end, which must give an empty page and not an error.
    const pages = await Promise.all(
      [0, 20, 40, 45].map((offset) => ids(products(`limit=20&offset=${offset}`))),
    );
    expect(pages.map(({ length }) => length)).toEqual([20, 20, 5, 0]);
    // The lengths add up to 45, so 45 different ids mean that no product came twice and none was
    // left out.
    expect(new Set(pages.flat()).size).toBe(45);
    // The other way to ask for a page: order, limit and offset as JSON in one parameter. It must
    // give the same second page as the search, in the same order.
    const filter = encodeURIComponent(JSON.stringify({ order: 'modifiedOn DESC', limit: 20, offset: 20 }));
    expect(await ids(`GET api/Products/latest?country=KW&filter=${filter}`)).toEqual(pages[1]);
  });

  it('show the favourites of the caller', async () => {
    const { call, logIn } = open();
    const { token, id } = await logIn();
    const favourites = async () =>
      (await call<ProductRecord[]>(`GET api/Users/${id}/favourites`, { token })).data.map(
        (product) => product.id,
      );
    const before = await favourites();
    // Takes a product that isn't a favourite yet; otherwise adding and removing it wouldn't lead
    // back to the list from before.
    const fresh = (await call<ProductRecord[]>(products('limit=100'))).data.find(
      (one) => !before.includes(one.id),
    )!;
    const toggle = (way: string) =>
      call(`POST api/Users/${id}/product/${fresh.id}/${way}-favourite`, { token }).then(
        ({ status }) => status,
      );

    // Adding twice must succeed both times. The elements are awaited one after the other, so the
    // second call meets a product that is already a favourite.
    expect([await toggle('add'), await toggle('add')]).toEqual([204, 204]);
    // The new favourite comes first, and only once despite the two calls.
    expect(await favourites()).toEqual([fresh.id, ...before]);
    const { data } = await call<ProductRecord>(`GET api/Products/${fresh.id}`, { token });
    expect(data.wishlist).toHaveLength(1);
    // The same product without a token: the wishlist depends on who asks, so a guest must not see
    // the entry of the user.
    expect((await call<ProductRecord>(`GET api/Products/${fresh.id}`)).data.wishlist).toEqual([]);
    await toggle('remove');
    expect(await favourites()).toEqual(before);
  });

  it('take a report with an empty form', async () => {
    const { call, logIn } = open();
    const { token, id } = await logIn();
    const [product] = (await call<ProductRecord[]>(products('limit=1'))).data;
    // The payload is only the closing boundary, so the form is valid but has no parts. The reason
    // and the comment travel in the query instead.
    const form = { headers: { 'content-type': 'multipart/form-data; boundary=x' }, payload: '--x--\r\n' };
    const answer = await call(`POST api/Users/${id}/product/${product.id}/report?reason=Other&comment=`, {
      token,
      ...form,
    });
    expect(answer).toMatchObject({ status: 204 });
  });
});

describe('accounts', () => {
  it('open with a captcha and a code, which may come from a second message', async () => {
    const { call, captcha, lastCode } = open();
    const number = { countryCode: '965', mobileNumber: '55501234' };
    const reCaptchaToken = await captcha();
    const send = (token: string) =>
      call<{ data: { otpRequestId: string } }>('POST api/Users/send-otp', {
        body: { ...number, reCaptchaToken: token },
      });
    // The outer `data` is the body of the answer, the inner one a field of that body.
    const { otpRequestId } = (await send(reCaptchaToken)).data.data;
    // A captcha token counts once, so sending it again is refused, and the second message below
    // needs a new one.
    expect((await send(reCaptchaToken)).status).toBe(422);
    const register = () =>
      call<{ accessToken: string; user: UserProfileRecord }>('POST api/Users/register-via-otp-request', {
        body: { otpRequestId, password: 'Secret123' },
      });
    // The request exists, but its code hasn't been verified, so it can't open an account yet.
    expect((await register()).status).toBe(422);

    // The id that this answer brings is ignored on purpose. The code of the second message must
    // work with the first `otpRequestId`, which the app may still hold.
    await send(await captcha());
    const verify = (otp: string) => call('POST api/Users/verify-otp', { body: { otpRequestId, otp } });
    // One wrong try must not spoil the request: the right code is accepted right after it.
    expect((await verify('none')).status).toBe(422);
    expect((await verify(await lastCode())).status).toBe(200);
    const { accessToken: token, user } = (await register()).data;
    // The account exists but isn't onboarded until the names and the email are saved further down.
    expect(user).toMatchObject({ ...{ mobileNumber: '55501234', currency: 'KWD' }, onboarded: false });
    expect((await call('POST api/Users/check-mobile', { body: number })).data).toMatchObject({
      status: true,
    });

    const details = { firstName: 'Lina', lastName: 'Odeh', email: 'lina@example.com' };
    const saved = await call(`PATCH api/Users/${user.id}/onBoarding`, { token, body: details });
    expect(saved.data).toMatchObject({ user: { ...details, onboarded: true } });
  });

  it('void a code after five wrong tries', async () => {
    const { call, captcha, lastCode } = open();
    const identity = 'buyer@example.com';
    await call('POST api/Users/request-reset-password', {
      body: { identity, reCaptchaToken: await captcha() },
    });
    const reset = async (otp: string) =>
      (await call('POST api/Users/reset-password', { body: { identity, otp, password: 'Another123' } }))
        .status;
    for (let attempt = 0; attempt < 5; attempt++) expect(await reset('wrong')).toBe(422);
    // The code is the right one this time, and is refused only because the five tries are used up.
    expect(await reset(await lastCode())).toBe(422);
  });

  it('know a social identity, or send it on to sign up', async () => {
    const { call } = open();
    const logIn = async (person: string) => {
      // Both persons get a token here, so the difference must come from the login: 200 for a known
      // identity, 404 for an unknown one.
      const { token } = (await call<{ token: string }>('POST signin/google/token', { body: { person } }))
        .data;
      return (await call('POST api/Users/oauth-login', { body: { provider: 'google', token } })).status;
    };
    expect([await logIn('dana.reads'), await logIn('a stranger')]).toEqual([200, 404]);
  });

  it('keep a device to the user it was attached to', async () => {
    const { call, logIn } = open();
    const [me, other] = [await logIn(), await logIn(sampleAccounts[1])];
    const body = { deviceToken: 'push', deviceType: 'Test Phone', appVersion: '2.0.1', language: 'en' };
    // The device is registered without a token, so it belongs to nobody until the `PUT` below adds
    // a `userId`.
    const { data: device } = await call<{ id: string }>('POST api/Users/device', { body });
    const at = (id: string) => `api/Users/${id}/devices/${device.id}`;
    expect(device).toMatchObject(body);
    expect((await call(`PUT ${at(me.id)}`, { token: me.token, body })).data).toEqual({
      ...device,
      userId: me.id,
    });
    // The other user calls under their own id, so the path alone gives no reason to refuse. The
    // 403 must come from the owner of the device.
    expect((await call(`DELETE ${at(other.id)}`, { token: other.token })).status).toBe(403);
    expect((await call(`DELETE ${at(me.id)}`, { token: me.token })).status).toBe(204);
    // Unlike adding a favourite, deleting twice isn't accepted: the device is gone after the first
    // call.
    expect((await call(`DELETE ${at(me.id)}`, { token: me.token })).status).toBe(404);
  });
});

describe('pages and pictures', () => {
  it('opens the app at every address of its own, and nowhere else', async () => {
    const webRoot = mkdtempSync(join(tmpdir(), 'build-'));
    // The folder holds nothing but the index page, so any other file asked for is missing.
    writeFileSync(join(webRoot, 'index.html'), 'the app');
    const { call } = open({ webRoot });
    const headers = { accept: 'text/html' };
    // No such file exists, but a caller that accepts HTML gets the index page, and the app can
    // find its way from the address.
    expect((await call('GET app/varko/product/1', { headers })).data).toBe('the app');
    expect((await call('GET ', { headers })).data).toBe('the app');
    expect((await call('GET app/missing.js')).status).toBe(404);
    // Accepting HTML doesn't help under `api/`: an unknown route there must stay a 404 and not
    // turn into a page.
    expect((await call('GET api/Products/nothing/at/all', { headers })).status).toBe(404);
  });

  it('has every picture that its records name, with its variants', async () => {
    const { call } = open();
    const answers = await Promise.all([
      call(products('limit=100')),
      ...['KW', 'IN'].map((country) => call(`GET api/Settings/home?country=${country}&lang=ar`)),
      call('GET api/Products/brands'),
      call('GET api/Products/categories'),
      call('GET api/Settings/shipping-box-sizes'),
      call('GET api/Settings/payment-methods'),
      call('GET api/Users/search?limit=100'),
    ]);
    // Searches the answers as text, so it finds addresses at any depth without knowing the fields.
    // The set drops repeats, and if nothing matches, `match` gives null, which makes an empty set.
    const addresses = new Set(
      JSON.stringify(answers.map(({ data }) => data)).match(/http:[^"]*\/media\/[^"]+/g),
    );
    // With too few addresses the loop below would prove little, and with none it would pass
    // without a single request.
    expect(addresses.size).toBeGreaterThan(150);
    for (const address of addresses) {
      // Drops the leading slash and puts `_thumb` before the extension: `/media/a.jpg` becomes
      // `media/a_thumb.jpg`. The lookahead matches only the last dot, so other dots in a name stay
      // as they are.
      const variant = new URL(address).pathname.slice(1).replace(/\.(?=\w+$)/, '_thumb.');
      expect(await call(`GET ${variant}`), variant).toMatchObject({ status: 200 });
    }
  });
});
