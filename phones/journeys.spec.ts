import { setTimeout } from 'node:timers/promises';
import { expect, type APIRequestContext } from '@playwright/test';
import { translate } from '#/i18n/translate';
import { addAddress, openAccount, signIn } from '../journeys/new-account';
import { openSellerAccount } from '../journeys/new-seller';
import type { Phone } from './phone';
import { findItems, logIn as logInAs, openChat, skipFirstRun, t, test, type Account } from './steps';

/** What users do where phones run other code than browsers. Each journey has a new phone. */

let phone: Phone;
test.beforeEach(({ phone: own }) => {
  phone = own;
});

async function logIn(account: Account) {
  await skipFirstRun(phone);
  await logInAs(phone, account);
}

/** Asks a seller without a line. The message waits for one on the disk. */
async function askWithoutLine(request: APIRequestContext) {
  const account = await openAccount(request);
  const [item] = await findItems(request);
  phone.user.hasLine = false;
  await logIn(account);
  await openChat(phone, item);
  await phone.type(t('type_your_message_here'), 'Is it still there?');
  await phone.press(t('send'));
  await expect.poll(() => phone.disk.storage.get('waitingMessages')).toContain('Is it still there?');
  return { account, item };
}

test('a newcomer chooses Arabic, for which the app starts anew, and another country', async () => {
  await phone.press('English');
  await phone.press('العربية');
  await phone.restarted();
  await phone.press('الكويت');
  await phone.press('المملكة العربية السعودية');
  await phone.press(translate('ar', 'continue'));
  await phone.press(translate('ar', 'skip'));
  await phone.press(translate('ar', 'my_account'));
});

test('clock, battery and signal are white above dark pages, and dark above all others', async () => {
  await phone.seeSigns('light');
  await phone.see(t('continue'));
  await phone.seeSigns('dark');
  await phone.press(t('continue'));
  // The tour of the tabs darkens home.
  await phone.seeSigns('light');
  await phone.press(t('skip'));
  await phone.seeSigns('dark');
});

test('the pages follow a window that changes its size, and keep what is typed', async ({ request }) => {
  const { email, password } = await openAccount(request);
  await skipFirstRun(phone);
  await phone.press(t('my_account'));
  await phone.press(t('login'));
  await phone.type(t('mobile_number_email'), email);
  await phone.resize(700, 840);
  await phone.resize(344, 882);
  await phone.type(t('password'), password);
  await phone.press(t('login'));
  await phone.see('Hessa Nasser');
});

test('a buyer writes to a seller without a line, opens the app again later and gets an answer', async ({
  request,
}) => {
  const { item } = await askWithoutLine(request);
  // The phone still locks the login away.
  await expect.poll(() => [...phone.disk.secrets.keys()]).toContain('accessToken');
  phone.user.hasLine = true;
  phone.start();
  await phone.press(t('my_account'));
  await phone.see('Hessa Nasser');
  await openChat(phone, item);
  await phone.see('Is it still there?');
  await phone.see('Hello! Yes, it is still available.');
  await phone.type(t('type_your_message_here'), 'Is it heavy?');
  await phone.press(t('send'));
  await phone.hear('second.bloom: It is just as on the photos. I can send you more of them tonight.');
});

test('an app that Android draws a second time opens pages, and sends once what has waited', async ({
  request,
}, { project }) => {
  test.skip(project.name === 'ios');
  const { account, item } = await askWithoutLine(request);
  await phone.drawAnew();
  phone.user.hasLine = true;
  await openChat(phone, item);
  await phone.see('Hello! Yes, it is still available.');
  const { user, headers } = await signIn(request, account);
  const read = async (path: string) =>
    (await (await request.get(`/app/v1/${path}`, { headers })).json()).data;
  const [{ reference_id: id }] = (await read(`buyers/${user.id}/conversations`)).conversations;
  const { messages } = await read(`conversations/${id}`);
  expect(messages.filter((one: { user_id: string }) => one.user_id === user.id)).toHaveLength(1);
});

test('who comes back to the app sees what others have done, and goes on where they were', async ({
  request,
}, { project }) => {
  const account = await openAccount(request);
  const { user, headers } = await signIn(request, account);
  // The two phones look at different items.
  const item = (await findItems(request))[project.name === 'ios' ? 3 : 4];
  const send = (path: string, data: object) =>
    request.post(`/app/v1/conversations${path}`, { headers, data });
  const parties = { app_product_id: item.id, seller_id: item.userId, buyer_id: user.id };
  const { data } = await (await send('', parties)).json();
  const writeElsewhere = (message: string) => {
    const messagePayload = { type: 'string', message, payload: {} };
    return send('/offers/entry', { conversationId: data.reference_id, messagePayload });
  };

  await logIn(account);
  phone.open('chat');
  await phone.see(t('no_conversation_found', 'chats'));
  await phone.useAnotherApp(60_000, { meanwhile: () => writeElsewhere('Is it still there?') });
  await phone.see('second.bloom');

  await openChat(phone, item);
  await phone.type(t('type_your_message_here'), 'I will take it.');
  await phone.useAnotherApp(36_000_000, { meanwhile: () => writeElsewhere('Is it heavy?') });
  await phone.see('Is it heavy?');
  await phone.press(t('send'));
  await phone.see('I will take it.');
});

test('what was bought elsewhere overnight stands among the purchases in the morning', async ({ request }) => {
  const account = await openAccount(request);
  const buyer = await signIn(request, account);
  const [item] = await findItems(request);
  const [city] = await (await request.get('/api/Settings/cities?country=KW')).json();
  await logIn(account);
  await phone.press(t('my_purchase'));
  await phone.see(t('empty_purchases', 'product'));
  const data = { productId: item.id, shippingAddress: { areaId: city.area[0].id } };
  await phone.useAnotherApp(36_000_000, {
    meanwhile: () => request.post('/api/Orders/new-order', { headers: buyer.headers, data }),
  });
  await phone.see(item.title);
});

test('a seller lists a vase with two photos, and looks at another app while they go out', async ({
  request,
}) => {
  const account = await openSellerAccount(request);
  await logIn(account);
  await phone.press(t('sell'));
  await phone.press(t('tap_to_upload', 'sell'));
  await phone.press(t('open_gallery', 'sell'));
  if (test.info().project.name === 'ios') {
    await phone.see(translate('en', 'files_not_added', { value: 'IMG_1.HEIC' }));
  }
  await phone.press(t('next'));
  for (const name of ['Home & kitchen', 'Decoration', 'Vases', 'Lumidor']) await phone.press(name);
  await phone.press(t('next'));
  await phone.press(/^Lightly used/);
  await phone.press(t('next'));
  await phone.type(t('enter_item_name', 'sell'), 'Green vase');
  await phone.type(t('write_description', 'sell'), 'It stood in our hall for years, and looks like new.');
  // The rest can wait until tomorrow.
  await phone.useAnotherApp(36_000_000);
  await phone.press(t('next'));
  await phone.press(t('select_box_size', 'sell'));
  await phone.press(/^Small/);
  await phone.type(t('price', 'sell'), '20');
  phone.user.looksAway = true;
  await phone.press(t('submit'));
  await phone.see(t('success_selling', 'sell'));
  const [{ images }] = await account.listings();
  expect(images).toHaveLength(2);
});

test('a start knows its user before the keychain opens, and a guest whose session has ended meanwhile', async ({
  request,
}) => {
  await logIn(await openSellerAccount(request));
  await expect.poll(() => phone.disk.storage.get('persist:root')).toContain('Hessa');
  await expect.poll(() => [...phone.disk.secrets.keys()]).toContain('accessToken');
  phone.disk.refusedReadings = 1;
  phone.start();
  await phone.press(t('my_account'));
  phone.open('selling/orders/o1');
  await phone.see(t('unknown_order', 'myitems'));

  const { password } = phone.disk.secrets.get('accessToken')!;
  await request.post('/api/Users/logout', { headers: { Authorization: JSON.parse(password) } });
  phone.start();
  await phone.press(t('my_account'));
  await phone.see(t('session_ended'));
  await setTimeout(1000);
  await phone.see(t('login'));
});

test('a buyer pays for an item', async ({ request }, { project }) => {
  const account = await openAccount(request);
  await addAddress(request, await signIn(request, account));
  await logIn(account);
  // The two phones buy different items, and leave the first to the chats.
  const item = (await findItems(request))[project.name === 'ios' ? 1 : 2];
  const beginPayment = async () => {
    phone.open(`product/${item.id}`);
    await phone.press(t('buy_now'));
    await phone.press(t('proceed_to_pay'));
  };
  await beginPayment();
  // The buyer looks at the bank's SMS, and the phone has little memory. Its keychain doesn't open at once.
  await phone.browse(async (address) => (await request.get(address)).url());
  phone.disk.refusedReadings = 1;
  await expect.poll(() => phone.disk.storage.get('openPayments')).toBeTruthy();
  phone.start();
  await phone.see(t('order_unconfirmed', 'product'));
  await beginPayment();
  await phone.browse(async (address) => {
    const [, form] = /action="(.*?)"/.exec(await (await request.get(address)).text())!;
    return (await request.post(form, { form: { answer: 'pay' } })).url();
  });
  await phone.see(t('order_placed_successfully', 'product'));
  await phone.press(t('dismiss'));
  await phone.see(item.title);
});
