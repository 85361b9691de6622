import { expect, test, type Locator, type Page } from '@playwright/test';
import type { Language } from '#/core/records';
import { openAsGuest } from './guest';
import { openAccount } from './new-account';
import { button, buttonWith, field, link, scrollTo, shown, type Texts } from './steps';
import { openAsUser } from './user';

const failOnce = (page: Page, call: string | RegExp) =>
  page.route(call, (route) => route.fulfill({ status: 500, json: {} }), { times: 1 });

const keyword = (page: Page) => page.getByRole('searchbox').filter(shown);

const pages: {
  name: string;
  language: Language;
  /** Where the app opens. */
  from: string;
  /** Fails the first time. */
  call: RegExp;
  open: (page: Page, t: Texts) => Promise<void>;
  /** Shows once the call is answered. */
  content: (page: Page) => Locator;
}[] = [
  {
    name: 'the terms',
    language: 'en',
    from: 'register',
    call: /pages\/slug/,
    open: (page, t) => link(page, t('terms_of_use')).click(),
    content: (page) => page.getByText('be kind to each other'),
  },
  {
    name: 'the help centre',
    language: 'ar',
    from: 'myaccount',
    call: /Settings\/pages/,
    open: (page, t) => button(page, t('help_center', { ns: 'settings' })).click(),
    content: (page) => button(page, 'تقديم عرض'),
  },
  {
    name: 'what a second word finds',
    language: 'en',
    from: 'home',
    call: /Products\/search.*keywords=watch/,
    open: async (page, t) => {
      await button(page, t('search')).click();
      await keyword(page).fill('bag');
      await expect(button(page, /^bag in /).first()).toBeVisible();
      await keyword(page).fill('watch');
    },
    content: (page) => button(page, /^watch in /).first(),
  },
  {
    name: 'the brands of the filter',
    language: 'ar',
    from: 'home',
    call: /Products\/brands\?/,
    open: async (page, t) => {
      await button(page, t('search')).click();
      await keyword(page).fill('watch');
      await link(page, t('view_all')).click();
      await button(page, t('filter')).click();
      await button(page, t('brands', { ns: 'filter' })).click();
    },
    content: (page) => page.getByRole('dialog').getByRole('checkbox').first(),
  },
];

for (const { name, language, from, call, open, content } of pages) {
  test(`${name} can be asked for again after a failure (${language})`, async ({ page }) => {
    const t = await openAsGuest(page, from, language);
    await failOnce(page, call);
    await open(page, t);
    const again = button(page, t('try_again'));
    await expect(again).toBeVisible();
    // Nothing of the word before.
    await expect(button(page, / in /)).toHaveCount(0);
    await again.click();
    await expect(content(page)).toBeVisible();
    await expect(again).toHaveCount(0);
  });
}

test('a list asks once for a page that does not come, and again when its user does', async ({ page }) => {
  const buyer = { email: 'buyer@example.com', password: 'Buyer2026' };
  const t = await openAsUser(page, 'myaccount', buyer);
  let asked = 0;
  let isBroken = true;
  await page.route(/orders\?.*skip%22%3A20/, async (route) => {
    asked += 1;
    if (isBroken) await route.fulfill({ status: 500, json: {} });
    else await route.continue();
  });
  await button(page, t('purchases', { ns: 'myaccount' })).click();
  const again = button(page, t('try_again'));
  await scrollTo(page, again);
  // A list that asks by itself would have done so some fifteen times.
  await page.waitForTimeout(500);
  expect(asked).toBe(1);

  // What is looked for may be on that page.
  await field(page, t('search_purchases')).fill('nothing is called so');
  await expect(again).toBeVisible();
  isBroken = false;
  await again.click();
  await expect(page.getByText(t('no_items'))).toBeVisible();
});

test('notifications that were never shown stay unread', async ({ page, request }) => {
  const t = await openAsUser(page, 'home', await openAccount(request));
  const bell = buttonWith(page, t('notification'));
  const count = bell.getByText('1', { exact: true });
  await expect(count).toBeVisible();
  await failOnce(page, /notification$/);
  await bell.click();
  await expect(button(page, t('try_again'))).toBeVisible();
  await button(page, t('back')).click();
  await expect(count).toBeVisible();

  await bell.click();
  await expect(page.getByTestId('unread-mark')).toBeVisible();
  await button(page, t('back')).click();
  await expect(count).toHaveCount(0);
});
