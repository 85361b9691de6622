import { setTimeout } from 'node:timers/promises';
import { expect } from '@playwright/test';
import type { DeviceRegistrationRecord, ProductRecord } from '#/core/records';
import { openAccount, signIn } from '../journeys/new-account';
import { logIn, skipFirstRun, t, test } from './steps';

test('push messages reach whoever logs in, after a log-out too', async ({ phone, request }) => {
  const account = await openAccount(request);
  const { user } = await signIn(request, account);
  /** Whether the marketplace has answered that this user gets messages under the token that Firebase serves now. */
  const isReached = () => {
    const stored = phone.disk.storage.get('deviceInfo') ?? '{}';
    const { userId, deviceToken } = JSON.parse(stored) as DeviceRegistrationRecord;
    return userId === user.id && deviceToken === phone.disk.pushToken;
  };

  await skipFirstRun(phone);
  await logIn(phone, account);
  await expect.poll(isReached).toBe(true);
  const { pushToken } = phone.disk;
  await phone.press(t('logout', 'myaccount'));
  await phone.press(t('yes', 'sell'));
  await logIn(phone, account);
  await expect.poll(() => phone.disk.pushToken).not.toBe(pushToken);
  await expect.poll(isReached).toBe(true);
});

test('a push message that wakes the app without a screen asks for nothing', async ({ phone }) => {
  await skipFirstRun(phone);
  await expect.poll(() => phone.disk.storage.get('persist:root')).toContain('"onBoardingFinished":true');
  phone.switchOff();
  await setTimeout(500);

  const send = globalThis.fetch;
  let requests = 0;
  globalThis.fetch = (...request) => {
    requests += 1;
    return send(...request);
  };
  phone.load();
  await setTimeout(2000);
  expect(requests).toBe(0);
  phone.draw();
  await phone.see(t('featured_brands', 'product'));
  expect(requests).toBeGreaterThan(0);
  globalThis.fetch = send;
});

test('each push message opens its own page, also after the user has left the app by the back button', async ({
  phone,
  request,
}, { project }) => {
  const answer = await request.get('/api/Products/search?country=KW&inStock=true&limit=4');
  const [first, second, third, fourth] = (await answer.json()) as ProductRecord[];
  const about = ({ id }: ProductRecord) => ({ messageId: id, data: { link: `varko://product/${id}` } });
  await skipFirstRun(phone);
  phone.tap(about(first));
  await phone.see(first.title);
  phone.tap(about(second));
  await phone.see(second.title);
  await phone.useAnotherApp(60_000, { opener: about(third) });
  await phone.see(third.title);
  if (project.name === 'ios') return;
  phone.leave();
  phone.draw(about(fourth));
  await phone.see(fourth.title);
  phone.leave();
  phone.draw();
  await phone.see(t('featured_brands', 'product'));
});
