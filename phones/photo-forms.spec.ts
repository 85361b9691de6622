import { readFile } from 'node:fs/promises';
import { expect, type APIRequestContext } from '@playwright/test';
import type { OrderRecord, SupportTicket } from '#/core/records';
import { addAddress, openAccount, signIn } from '../journeys/new-account';
import { photos } from './photo-picker';
import { findItems, logIn, skipFirstRun, t, test } from './steps';

/** Forms with photos, which phones read and send by code of their own. */

const [taken, inGallery] = photos;

/** Signs a new user in, and reads what the marketplace holds of them. */
async function openUser(request: APIRequestContext) {
  const account = await openAccount(request);
  const session = await signIn(request, account);
  const { user, headers } = session;
  const read = async (path: string) =>
    (await request.get(`/api/Users/${user.id}/${path}`, { headers })).json();
  return { ...session, account, read };
}

/** A form can arrive without the content of its photos, and is a success all the same. */
async function expectPhotos(request: APIRequestContext, addresses: string[], sent: string[]) {
  const read = async (address: string) => (await request.get(address)).body();
  const held = await Promise.all(addresses.map(read));
  const own = await Promise.all(sent.map((photo) => readFile(photo)));
  expect(held.map((photo, index) => photo.equals(own[index]))).toEqual(own.map(() => true));
}

/** Buys something without the app. Another journey may have been faster, and has it then. */
async function buy(request: APIRequestContext, { headers, read }: Awaited<ReturnType<typeof openUser>>) {
  const [shippingAddress] = await read('address');
  const [method] = await (await request.get('/api/Settings/payment-methods')).json();
  // The other journeys begin with the first.
  for (const { id } of (await findItems(request)).reverse()) {
    const order = await request.post('/api/Orders/new-order', {
      headers,
      data: { productId: id, shippingAddress },
    });
    if (!order.ok()) continue;
    const { id: orderId } = (await order.json()) as OrderRecord;
    const page = await request.get(`/api/Orders/${orderId}/payment-method/${method.id}/checkout`, {
      params: { access_token: headers.Authorization },
    });
    const [, form] = /action="(.*?)"/.exec(await page.text())!;
    const paid = await request.post(form, { form: { answer: 'pay' } });
    if (paid.url().endsWith('success')) return orderId;
  }
  throw new Error('Everything is sold');
}

test('a user proves who they are', async ({ phone, request }) => {
  const { account, read } = await openUser(request);
  await skipFirstRun(phone);
  await logIn(phone, account);
  phone.open('wallet/kyc');
  await phone.press(t('select_id_type', 'wallet'));
  await phone.press(t('passport', 'wallet'));
  await phone.press(t('upload_front_image', 'wallet'));
  await phone.press(t('open_gallery'));
  await phone.press(t('upload_back_image', 'wallet'));
  await phone.press(t('take_a_picture'));
  await phone.press(t('next'));
  await phone.press(t('capture_selfie', 'wallet'));
  await phone.press(t('submit'));
  await phone.see(t('kyc_pending', 'wallet'));
  const { front, back, selfie } = (await read('kyc')).data.photos;
  await expectPhotos(request, [front, back, selfie], [inGallery, taken, taken]);
});

test('a buyer asks about an order, and returns it once it is there', async ({ phone, request }) => {
  const user = await openUser(request);
  await addAddress(request, user);
  const orderId = await buy(request, user);
  await skipFirstRun(phone);
  await logIn(phone, user.account);
  await phone.press(t('contact_us', 'myaccount'));
  await phone.press(t('new_request'));
  await phone.press(t('select_topic'));
  await phone.press('Orders and delivery');
  await phone.type(t('subject'), 'Is this mine?');
  await phone.type(t('description'), 'A parcel stands at my door.');
  await phone.press(t('add_file_here', 'settings'));
  await phone.press(t('open_gallery'));
  await phone.closeSheet();
  await phone.press(t('delete'));
  await phone.press(t('submit'));
  await phone.see('Is this mine?');
  const [ticket] = (await user.read('tickets')) as SupportTicket[];
  await expectPhotos(request, ticket.attachments!, [taken]);

  const order = async () => (await user.read(`orders/${orderId}`)) as OrderRecord;
  await expect.poll(async () => (await order()).status, { timeout: 60_000 }).toBe('delivered');
  phone.open(`order/${orderId}`);
  await phone.press(t('more_options'));
  await phone.press(t('return_item'));
  await phone.press(t('this_item_is_defective', 'product'));
  await phone.type(t('add_more_details_about_your_issue', 'product'), 'It is torn.');
  await phone.press(t('attachments', 'product'));
  await phone.press(t('select_from_gallery', 'product'));
  await phone.closeSheet();
  await phone.press(t('terms_and_conditions'));
  await phone.press(t('i_agree'));
  await phone.press(t('submit'));
  await phone.see(t('request_created_successfully', 'product'));
  await expectPhotos(request, (await order()).returns![0].attachments!, photos);
});
