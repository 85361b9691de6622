import { expect, test, type Page } from '@playwright/test';
import type { Language } from '#/core/records';
import { openAsGuest } from './guest';
import { openAccount, signIn } from './new-account';
import { openSellerAccount } from './new-seller';
import { button, field, hold, shown, type Texts } from './steps';
import { openAsUser } from './user';

/** The links to what only a signed-in user has. A guest needn't have the right ids to be led to the login. */
const toMembers = [
  'wallet/balance',
  'wallet/history',
  'wallet/withdrawal',
  'wallet/payment-accounts',
  'wallet/kyc',
  'chatDetail/c1',
  'checkout/p1',
  'order/o1',
  'order/o1/sellerFeedback',
  'profile',
  'follower/MyFollowers',
];
/** The links to pages that show the login in their own place. */
const toLogin = [
  'sell',
  'chat',
  'selling/sold',
  'drafts',
  'editItem/listed/i1',
  'selling/orders/A1',
  'selling/orders/returns/A1',
];

const expired = { status: 401, json: { error: { statusCode: 401, message: 'Expired' } } };

/** The user is in My Account as a guest, and has been told once why. */
async function expectLogin(page: Page, t: Texts) {
  await expect(page).toHaveURL(/myaccount$/);
  await expect(button(page, t('login'))).toBeVisible();
  await expect(page.getByRole('alert')).toContainText([t('session_ended')]);
}

test('every link to a page for members leads a guest to the login', async ({ page }) => {
  test.slow();
  const t = await openAsGuest(page, 'home');
  for (const link of toMembers) {
    await page.goto(`/app/varko/${link}`);
    await expect(page, link).toHaveURL(/myaccount$/);
    await expect(button(page, t('login'))).toBeVisible();
  }
  for (const link of toLogin) {
    await page.goto(`/app/varko/${link}`);
    await expect(field(page, t('password')), link).toBeVisible();
  }
});

test('members keep their page while the app starts, and log in again when their session ends', async ({
  page,
}) => {
  const account = await openAccount(page.request);
  const seller = (await signIn(page.request, await openSellerAccount(page.request))).user;
  await (await signIn(page.request, account)).post(`seller/${seller.seller!.id}/follow`);
  let answer = () => {};
  const held = new Promise<void>((resolve) => (answer = resolve));
  await page.route(/Users\/\w+\/profile$/, (route) => held.then(() => route.continue()));

  const t = await openAsUser(page, 'follower/FollowedSellers', account);
  await page.getByRole('tablist').waitFor();
  // Whoever were taken for a guest would be gone by now.
  await page.waitForTimeout(500);
  answer();
  const unfollow = button(page, t('unfollow', { ns: 'follow' }));
  await expect(unfollow).toBeVisible();
  await page.route(/un-follow$/, (route) => route.fulfill(expired));
  await unfollow.click();
  await expectLogin(page, t);
});

test('a sign-in that has expired since the last visit leads to the login', async ({ page }) => {
  await page.route(/\/api\/Users\/\w+\/(?!login)/, (route) => route.fulfill(expired));
  const account = await openAccount(page.request);
  await expectLogin(page, await openAsUser(page, 'order/o1', account));
});

test('nobody who is signed in is asked to sign up', async ({ page }) => {
  await openAsUser(page, 'register', await openAccount(page.request));
  await expect(page).toHaveURL(/home$/);
});

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`a user whose profile does not come is no guest, and can ask again or log out (${language})`, async ({
    page,
  }) => {
    const isProfile = /Users\/\w+\/profile$/;
    await page.route(isProfile, (route) => route.fulfill({ status: 500, json: {} }));
    const account = await openAccount(page.request);
    const t = await openAsUser(page, 'myaccount', account, language);
    const missing = page.getByText(t('profile_not_loaded', { ns: 'validation' })).filter(shown);
    await expect(missing).toBeVisible();
    await expect(button(page, t('login'))).toHaveCount(0);
    await expect(button(page, t('logout', { ns: 'myaccount' }))).toBeVisible();

    // Neither are they asked to log in where they chat, sell, or see what is theirs.
    await button(page, t('chats')).click();
    await expect(page.getByRole('tab', { name: t('buying', { ns: 'chats' }) })).toBeVisible();
    await button(page, t('sell')).click();
    await expect(missing).toBeVisible();
    await expect(field(page, t('password'))).toHaveCount(0);
    await button(page, t('back')).click();
    await button(page, t('my_account')).click();

    // The page also asks by itself, again and again. No answer comes before the user has asked, too.
    const answer = await hold(page, isProfile);
    await button(page, t('try_again')).click();
    await expect(page.getByRole('progressbar').filter(shown)).toBeVisible();
    answer();
    await expect(button(page, t('my_items', { ns: 'myaccount' }))).toBeVisible();
  });
}

test('whoever does not sell yet can begin at the link to the drafts', async ({ page }) => {
  const t = await openAsUser(page, 'drafts', await openAccount(page.request));
  await expect(button(page, t('listing_first_item', { ns: 'sell' }))).toBeVisible();
});
