import { readFile } from 'node:fs/promises';
import { expect, test } from '@playwright/test';
import type { AuthResponse, Language, OrderRecord } from '#/core/records';
import { openAsGuest } from './guest';
import { openAccount } from './new-account';
import { catchNotifications } from './pushes';
import { button, field, heading, hold, shown, tapTwice } from './steps';
import { openAsUser } from './user';

const buyer = { email: 'buyer@example.com', password: 'Buyer2026' };
const languages: Language[] = ['en', 'ar'];

for (const language of languages) {
  test.describe(`a buyer (${language})`, () => {
    let orders: OrderRecord[];
    /** An order that only this language changes: it takes the even numbers, and Arabic the odd ones. */
    const own = (fits: (order: OrderRecord) => boolean) => {
      const order = orders.find(
        (one) => Number(one.orderNumber) % 2 === languages.indexOf(language) && fits(one),
      );
      expect(order, 'A marketplace that has just been started has such an order').toBeDefined();
      return order!;
    };
    test.beforeEach(async ({ request }) => {
      const login = await request.post(`/api/Users/login?lang=${language}`, { data: buyer });
      const { accessToken, user } = (await login.json()) as AuthResponse;
      const answer = await request.get(`/api/Users/${user.id}/orders?lang=${language}`, {
        headers: { Authorization: accessToken },
      });
      orders = await answer.json();
    });

    test('finds a purchase, follows it and downloads the invoice', async ({ page }) => {
      const t = await openAsUser(page, 'myaccount', buyer, language);
      await button(page, t('purchases', { ns: 'myaccount' })).click();
      // The oldest purchase isn't on the first page.
      const sought = orders.at(-1)!;
      const title = sought.productDetails!.title;
      await field(page, t('search_purchases')).fill(title.toUpperCase());
      await page.getByText(title).filter(shown).last().click();

      await expect(heading(page, t('tracking', { ns: 'product' }))).toBeVisible();
      await expect(page.getByText(t('indicator10', { ns: 'statuses' }), { exact: true })).toBeVisible();
      const download = page.waitForEvent('download');
      await button(page, t('download_invoice')).click();
      const file = await download;
      expect(file.suggestedFilename()).toMatch(/^invoice_\d+\.pdf$/);
      expect((await readFile(await file.path())).subarray(0, 5).toString()).toBe('%PDF-');

      await button(page, t('back')).click();
      await field(page, t('search_purchases')).fill('nothing is called so');
      await expect(page.getByText(t('no_items'))).toBeVisible();
    });

    test('asks for a return', async ({ page }) => {
      const order = own(
        ({ status, feedbacks, returns }) => status === 'delivered' && !!feedbacks?.length && !returns?.length,
      );
      const t = await openAsUser(page, `order/${order.id}`, buyer, language);
      await button(page, t('more_options')).click();
      await button(page, t('return_item')).click();
      const submit = button(page, t('submit'));
      const reason = page.getByRole('radio', { name: t('this_item_is_defective', { ns: 'product' }) });
      await reason.click();
      await field(page, t('add_more_details_about_your_issue', { ns: 'product' })).fill('Torn & dirty');

      await button(page, t('attachments', { ns: 'product' })).click();
      const photos = page.getByRole('button', { name: t('delete'), exact: true });
      for (let count = 1; count <= 5; count++) {
        const chooser = page.waitForEvent('filechooser');
        await button(page, t('select_from_gallery', { ns: 'product' })).click();
        await (await chooser).setFiles('app/assets/images/product/deliveryTruck.png');
        await expect(photos).toHaveCount(count);
      }
      // Five are all there can be. Whoever takes one out isn't asked for another.
      await photos.first().click();
      await expect(photos).toHaveCount(4);
      await expect(page.getByRole('dialog')).toHaveCount(0);
      await expect(submit).toBeDisabled();

      await page.getByRole('checkbox').filter(shown).click();
      const agree = button(page, t('i_agree'));
      await agree.click({ trial: true });
      const { x, y, height } = (await agree.boundingBox())!;
      // The second half of a double tap comes when the form is back, where another reason lies under the finger.
      await tapTwice(page, [x + 20, y + height - 4], 120);
      await expect(reason).toBeChecked();
      await submit.click();

      await expect(page.getByText(t('request_created_successfully', { ns: 'product' }))).toBeVisible();
      await button(page, t('dismiss')).click();
      // The order is in front again, and knows of its return.
      await page.getByText(t('view'), { exact: true }).filter(shown).click();
      await expect(page.getByText('Torn & dirty').filter(shown)).toBeVisible();
      await button(page, t('back')).click();
      await expect(button(page, t('more_options'))).toHaveCount(0);
    });

    test('rates a seller, though push messages lead to the same rating meanwhile', async ({ page }) => {
      const pressPush = await catchNotifications(page);
      const order = own(({ status, feedbacks }) => status === 'delivered' && !feedbacks?.length);
      const t = await openAsUser(page, `order/${order.id}`, buyer, language);
      const letRatingPass = await hold(page, /\/feedback/);
      const askAgain = () => pressPush(`varko://order/${order.id}/sellerFeedback`);
      const review = field(page, t('please_write_a_review_for_the_seller', { ns: 'product' }));
      const submit = button(page, t('submit_rating'));
      await button(page, t('rate_seller')).click();
      await page.getByRole('radio', { name: '4 / 5' }).click();
      await review.fill('Quick');
      let refuse = () => {};
      const refused = new Promise<void>((done) => (refuse = done));
      const refusal = { status: 422, json: { error: { message: 'Too early' } } };
      await page.route(/\/feedback/, (route) => refused.then(() => route.fulfill(refusal)), { times: 1 });
      await submit.click();
      await askAgain();
      refuse();
      await expect(page.getByText('Too early')).toBeVisible();
      await button(page, t('dismiss')).click();
      await expect(page.getByRole('radio', { name: '4 / 5' })).toBeChecked();
      await expect(review).toHaveValue('Quick');
      await submit.click();
      await askAgain();
      letRatingPass();
      await button(page, t('dismiss')).click();
      await expect(submit).toHaveCount(0);
      await expect(heading(page, t('tracking', { ns: 'product' }))).toBeVisible();
      await expect(button(page, t('rate_seller'))).toHaveCount(0);
    });
  });

  test(`a link to somebody else's order says why it opens none (${language})`, async ({ page, request }) => {
    const account = await openAccount(request);
    // The message is there for a moment only. It must not come before the page is open.
    let isOpen = () => {};
    const opened = new Promise<void>((resolve) => (isOpen = resolve));
    await page.route(/orders\/unknown/, (route) => opened.then(() => route.continue()));
    const t = await openAsUser(page, 'order/unknown', account, language);
    isOpen();
    await expect(page.getByRole('alert').filter({ hasText: /\S/ }).first()).toBeVisible();
    await expect(heading(page, t('tracking', { ns: 'product' }))).toHaveCount(0);
    await expect(page.getByText(t('order_not_found', { ns: 'product' }))).toBeVisible();
    await button(page, t('my_purchase')).click();
    await expect(field(page, t('search_purchases'))).toBeVisible();
  });

  test(`a link to an order leads a guest to the login (${language})`, async ({ page }) => {
    const t = await openAsGuest(page, 'order/unknown/sellerFeedback', language);
    await expect(button(page, t('login'))).toBeVisible();
  });
}
