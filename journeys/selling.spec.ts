import { expect, test, type Page } from '@playwright/test';
import type { Language, ProductRecord } from '#/core/records';
import { openAsGuest } from './guest';
import { openAccount } from './new-account';
import { openSellerAccount } from './new-seller';
import { catchNotifications } from './pushes';
import {
  addPhotos,
  choice,
  chooseBox,
  describe,
  photograph,
  photos,
  price,
  sell,
  setPrice,
  tellWhatItIs,
} from './selling-steps';
import { button, field, heading, hold, logIn, read, shown, type Texts } from './steps';
import { openAsUser } from './user';

// A listing takes eight screens, pauses while the seller types, and a review.
test.describe.configure({ timeout: 120_000 });

/** The map knows the address at the phone's place but for the building. */
async function addPickupAddress(page: Page, t: Texts) {
  await button(page, t('select_add_pickup_address')).click();
  await button(page, t('add_address')).click();
  await button(page, t('continue')).click();
  await field(page, t('building', { ns: 'address' })).fill('12');
  await button(page, t('save')).click();
}

/** Answers every step of the flow. What is left is to submit the item. */
async function tellUpToPrice(page: Page, t: Texts, title: string, amount: string) {
  await photograph(page, t);
  await tellWhatItIs(page, t, 'en');
  await choice(page, /./).nth(1).click();
  await button(page, t('next')).click();
  await describe(page, t, title);
  await chooseBox(page, t);
  await setPrice(page, t, amount);
}

test.describe('in Salmiya', () => {
  test.use({ permissions: ['geolocation'], geolocation: { latitude: 29.3375, longitude: 48.0758 } });

  for (const language of ['en', 'ar'] satisfies Language[]) {
    test(`a newcomer lists a first item and finds it in the shop (${language})`, async ({ page }) => {
      const account = await openAccount(page.request);
      const t = await openAsGuest(page, 'sell', language);
      await logIn(page, t, account.email, account.password);
      await button(page, t('listing_first_item', sell)).click();

      await button(page, t('tap_to_upload', sell)).click();
      await addPhotos(page, t, ['package.json', photos[0]]);
      await expect(page.getByText(t('files_not_added', { value: 'package.json' }))).toBeVisible();
      await expect(button(page, '1 / 2')).toBeDisabled();
      await button(page, t('tap_to_upload', sell)).click();
      await addPhotos(page, t, photos.slice(1));
      await button(page, t('delete')).last().click();
      await button(page, t('next')).click();

      await tellWhatItIs(page, t, language);
      await choice(page, /./).nth(1).click();
      await button(page, t('next')).click();

      const title = `${language === 'ar' ? 'كرسي' : 'Armchair'} ${account.mobileNumber}`;
      await field(page, t('write_description', sell)).fill('Too short');
      await field(page, t('enter_item_name', sell)).fill(title);
      await expect(
        page.getByText(t('description_min_chars_required', { ns: 'validation', value: 20 })),
      ).toBeVisible();
      await expect(button(page, t('next'))).toBeDisabled();
      await describe(page, t, title);

      await addPickupAddress(page, t);
      await chooseBox(page, t);
      await price(page, t).fill('0.1');
      await expect(page.getByRole('alert')).toContainText('5500');
      await expect(button(page, t('submit'))).toBeDisabled();
      await price(page, t).fill('٢٠,٥');
      const written = page.getByText(t('money_dynamic', { value: '20.500', value2: 'KD' }));
      await expect(written.filter(shown)).toBeVisible();
      await expect(page.getByText(t('your_earning', sell))).toBeVisible();
      await button(page, t('submit')).click();
      await expect(page.getByText(t('success_selling', sell))).toBeVisible();
      await expect(page).toHaveURL(/home$/);

      const found = () => read<ProductRecord[]>(page, `Products/search?keywords=${account.mobileNumber}`);
      await expect.poll(async () => (await found()).length, { timeout: 30_000 }).toBe(1);
      await button(page, t('search')).click();
      await page.getByRole('searchbox').filter(shown).fill(account.mobileNumber);
      await button(page, new RegExp(`^${account.mobileNumber} in `)).click();
      await expect(button(page, title)).toBeVisible();
    });
  }
});

test('a draft keeps what was answered so far, once the marketplace takes it', async ({ page }) => {
  const account = await openSellerAccount(page.request);
  const t = await openAsUser(page, 'sell', account);
  await photograph(page, t);
  await tellWhatItIs(page, t, 'en');
  await choice(page, /./).nth(1).click();

  const leave = async (answer: 'yes' | 'no') => {
    await button(page, t('close')).click();
    await page
      .getByRole('dialog')
      .getByRole('button', { name: t(answer, sell), exact: true })
      .click();
  };
  const refusal = { error: { statusCode: 422, message: 'You have too many drafts.' } };
  await page.route('**/draft', (route) => route.fulfill({ status: 422, json: refusal }), { times: 1 });
  await leave('yes');
  await expect(page.getByRole('alert').filter({ hasText: refusal.error.message })).toBeVisible();
  await expect(choice(page, /./).nth(1)).toBeChecked();
  expect(await account.drafts()).toEqual([]);

  await leave('yes');
  await expect(page).toHaveURL(/home$/);
  const [draft] = await account.drafts();
  expect(draft).toMatchObject({
    images: [expect.any(String), expect.any(String)],
    category: { name: expect.any(String) },
    brand: { name: expect.any(String) },
    itemCondition: { name: expect.any(String) },
  });

  await page
    .getByRole('navigation')
    .getByRole('button', { name: t('sell') })
    .click();
  await photograph(page, t);
  await tellWhatItIs(page, t, 'en');
  await leave('no');
  await expect(page).toHaveURL(/home$/);
  expect(await account.drafts()).toHaveLength(1);
});

test('an item that is on its way stays apart from the next one', async ({ page }) => {
  const account = await openSellerAccount(page.request);
  const t = await openAsUser(page, 'home', account);
  const openSelling = () =>
    page
      .getByRole('navigation')
      .getByRole('button', { name: t('sell') })
      .click();
  const letPhotosPass = await hold(page, '**/storage/**');
  await openSelling();
  await tellUpToPrice(page, t, 'Armchair', '20');
  await button(page, t('submit')).click();
  const sheet = page.getByRole('dialog', { name: t('loading_sell', sell) });
  await expect(sheet).toBeVisible();

  // An earlier step knows as little of a success as the last one, and nothing can be changed there.
  await page.goBack();
  await expect(heading(page, t('item_name'))).toBeVisible();
  await expect(sheet).toBeVisible();
  await page.evaluate(() => history.go(-5));
  await expect(page).toHaveURL(/home$/);

  await openSelling();
  await tellUpToPrice(page, t, 'Vase', '30');
  letPhotosPass();
  await expect(page.getByText(t('item_sent', { ...sell, value: 'Armchair' }))).toBeVisible();
  await expect(price(page, t)).toHaveValue('30');
  await button(page, t('submit')).click();
  await expect(page).toHaveURL(/home$/);
  const listed = (await account.listings()).map(({ title, salePrice }) => [title, salePrice]);
  // A review moves a listing to the top, whenever it comes.
  expect(Object.fromEntries(listed)).toEqual({ Vase: 30, Armchair: 20 });
  expect(await account.drafts()).toEqual([]);
});

test('a push leads away from a new item, which stays as it is', async ({ page }) => {
  const account = await openSellerAccount(page.request);
  const draft = await account.beginDraft();
  const pressPush = await catchNotifications(page);
  const t = await openAsUser(page, 'sell', account);
  await tellUpToPrice(page, t, 'Vase', '30');

  // Stored items are edited by the same steps.
  await pressPush(`varko://editItem/draft/${draft.id}`);
  await button(page, new RegExp(t('itemname_description', { ns: 'myitems' }))).click();
  await describe(page, t, 'Lamp', t('submit'));
  await expect(page).toHaveURL(/editItem/);
  await page.goBack();
  await page.goBack();
  await expect(price(page, t)).toHaveValue('30');

  const letPhotosPass = await hold(page, '**/storage/**');
  await button(page, t('submit')).click();
  await expect(page.getByRole('dialog', { name: t('loading_sell', sell) })).toBeVisible();
  await pressPush('varko://selling/listed');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  letPhotosPass();
  await expect(page.getByText(t('item_sent', { ...sell, value: 'Vase' }))).toBeVisible();
  expect((await account.listings()).map(({ title }) => title)).toEqual(['Vase']);
  await page.goBack();
  await expect(page).toHaveURL(/home$/);
});

test('a tall photo from the camera stays whole, unless its seller crops it', async ({ page }) => {
  const t = await openAsUser(page, 'sell', await openSellerAccount(page.request));
  await button(page, t('tap_to_upload', sell)).click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, t('take_a_picture', sell)).click();
  const drawing = '<svg xmlns="http://www.w3.org/2000/svg" width="300" height="900"/>';
  await (
    await chooser
  ).setFiles({
    name: 'tall.svg',
    mimeType: 'image/svg+xml',
    buffer: Buffer.from(drawing),
  });
  await page
    .getByRole('dialog', { name: t('crop_photo') })
    .getByRole('button', { name: t('save') })
    .click();
  const photo = page.locator('img[src^="blob:"]').filter(shown);
  await expect(photo).toHaveCount(1);
  const shape = await photo.evaluate((image: HTMLImageElement) => image.naturalWidth / image.naturalHeight);
  expect(shape).toBeCloseTo(1 / 3, 1);
});

test('who has been signed out before the first listing logs in, and goes on', async ({ page }) => {
  const account = await openAccount(page.request);
  const t = await openAsUser(page, 'sell', account);
  await page.route('**/activate-seller-account', (route) => route.fulfill({ status: 401, json: {} }), {
    times: 1,
  });
  await button(page, t('listing_first_item', sell)).click();
  await logIn(page, t, account.email, account.password);
  await button(page, t('listing_first_item', sell)).click();
  await expect(button(page, t('tap_to_upload', sell))).toBeVisible();
});

test('a connection that breaks while an item is submitted loses nothing', async ({ page }) => {
  const account = await openSellerAccount(page.request);
  const t = await openAsUser(page, 'sell', account);
  await tellUpToPrice(page, t, 'Armchair', '20');

  await page.route('**/submit', (route) => route.abort(), { times: 1 });
  await button(page, t('submit')).click();
  await expect(page.getByText(t('submission_unanswered', sell))).toBeVisible();
  await button(page, t('dismiss')).click();
  expect(await account.drafts()).toHaveLength(1);

  // The box has to be chosen anew, the price is still there.
  await chooseBox(page, t);
  await expect(price(page, t)).toHaveValue('20');
  await button(page, t('submit')).click();
  await expect(page.getByText(t('success_selling', sell))).toBeVisible();

  // From an earlier step, the same item could be submitted again.
  await page.goBack();
  await expect(page).toHaveURL(/home$/);
});
