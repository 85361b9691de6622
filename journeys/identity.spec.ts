/*
 * Sends identity documents through the app and checks what the user sees while they are uploaded,
 * judged, refused or left alone. sendDocument fills in both steps, and choosePhoto answers the
 * file dialogs they open. The later tests hold the upload back, leave the page and return through
 * a push message, which shows whether the app remembers an upload that is still running. Each test
 * opens its own account, since a verdict changes the account for good.
 */
import { expect, test, type Page } from '@playwright/test';
import type { Language } from '#/core/records';
import { openAccount } from './new-account';
import { catchNotifications } from './pushes';
import { button, heading, hold, swipe, type Texts } from './steps';
import { openAsUser } from './user';

/**
 * A relative path is resolved from the directory the tests are started in.
 */
const photo = 'app/assets/images/product/deliveryTruck.png';

/**
 * The wait for the file chooser starts before `open` runs, because the event could otherwise pass
 * before anyone listens.
 */
async function choosePhoto(page: Page, open: () => Promise<void>) {
  const chooser = page.waitForEvent('filechooser');
  await open();
  await (await chooser).setFiles(photo);
}

/** Goes through both steps with a document of this kind. */
async function sendDocument(page: Page, t: Texts, kind: string) {
  const wallet = { ns: 'wallet' };
  const next = button(page, t('next'));
  await page.getByText(t('select_id_type', wallet)).click();
  await page.getByRole('radio', { name: t(kind, wallet) }).click();
  for (const side of ['upload_front_image', 'upload_back_image']) {
    // Checked before each side, so the button must still be disabled when only the front has been
    // given.
    await expect(next).toBeDisabled();
    await button(page, t(side, wallet)).click();
    await choosePhoto(page, () => button(page, t('open_gallery')).click());
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  await next.click();
  const submit = button(page, t('submit'));
  await expect(submit).toBeDisabled();
  await choosePhoto(page, () => button(page, t('capture_selfie', wallet)).click());
  await button(page, t('save')).click();
  await submit.click();
}

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`a user proves who they are (${language})`, async ({ page, request }) => {
    const t = await openAsUser(page, 'wallet/kyc', await openAccount(request), language);
    // The verdict comes some time after the upload. Each round swipes and looks for one second,
    // and toPass repeats it until the text is there.
    const shows = (text: string) =>
      expect(async () => {
        await swipe(page, 200, 240, 320, 420);
        await expect(page.getByText(t(text, { ns: 'wallet' }))).toBeVisible({ timeout: 1000 });
      }).toPass();

    await sendDocument(page, t, 'driving_licence');
    await expect(page.getByText(t('kyc_pending', { ns: 'wallet' }))).toBeVisible();
    await shows('kyc_rejected');
    await button(page, t('resubmit', { ns: 'wallet' })).click();
    await sendDocument(page, t, 'passport');
    await expect(page.getByText(t('kyc_pending', { ns: 'wallet' }))).toBeVisible();
    await shows('verification_successful');
  });
}

test('whoever taps a push message while their documents are on their way finds them submitted', async ({
  page,
}) => {
  const pressPush = await catchNotifications(page);
  const t = await openAsUser(page, 'wallet/kyc', await openAccount(page.request));
  // From here on uploads wait until the returned function is called, so the next steps happen
  // while the documents are on their way.
  const letPhotosPass = await hold(page, /\/upload\?/);
  await sendDocument(page, t, 'passport');
  await pressPush('varko://wallet/history');
  await expect(heading(page, t('your_history'))).toBeVisible();
  letPhotosPass();
  await expect(page.getByText(t('kyc_sent'))).toBeVisible();
  await button(page, t('back')).click();
  // Back from the history leads home and not to the form that was just sent.
  await expect(page).toHaveURL(/home$/);

  await pressPush('varko://wallet/kyc');
  await expect(page.getByText(t('kyc_pending', { ns: 'wallet' }))).toBeVisible();
});

test('whoever looks in again while their documents are on their way can not send them twice', async ({
  page,
}) => {
  const pressPush = await catchNotifications(page);
  const t = await openAsUser(page, 'wallet/kyc', await openAccount(page.request));
  const leaveAndLookIn = async () => {
    // The form has two steps, so it takes two steps back to leave it: first from the selfie, then
    // from the document.
    for (const step of ['selfie', 'document']) {
      await test.step(`leaves the ${step}`, () => button(page, t('back')).click());
    }
    await expect(page).toHaveURL(/home$/);
    await pressPush('varko://wallet/kyc');
    await expect(page.getByText(t('sending', { ns: 'chats' }))).toBeVisible();
    await expect(button(page, t('next'))).toHaveCount(0);
  };

  // The promise's resolve function is kept outside it, so the test decides when the uploads are
  // refused. All that wait by then get the 422 answer together.
  let refuse = () => {};
  const refused = new Promise<void>((resolve) => (refuse = resolve));
  await page.route(/\/upload\?/, (route) =>
    refused.then(() => route.fulfill({ status: 422, json: { error: { message: 'Too dark' } } })),
  );
  await sendDocument(page, t, 'passport');
  await leaveAndLookIn();
  refuse();
  await expect(page.getByText('Too dark')).toBeVisible();
  // Neither the images nor the selfie are chosen again after the refusal: both steps can be passed
  // with what was given before.
  await button(page, t('next')).click();

  await page.unroute(/\/upload\?/);
  const letPhotosPass = await hold(page, /\/upload\?/);
  await button(page, t('submit')).click();
  await leaveAndLookIn();
  letPhotosPass();
  await expect(page.getByText(t('kyc_submited', { ns: 'wallet' }))).toBeVisible();
});
