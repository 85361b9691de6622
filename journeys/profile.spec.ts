import { expect, test, type Page } from '@playwright/test';
import type {
  Language,
  ProductRecord,
  SellerProfileRecord,
  SellerReview,
  UserSearchEntry,
} from '#/core/records';
import { openAsGuest } from './guest';
import { openAccount, signIn } from './new-account';
import { openSellerAccount } from './new-seller';
import { catchNotifications } from './pushes';
import {
  button,
  buttonWith,
  field,
  heading,
  middleOf,
  openSimilarItem,
  read,
  scrollTo,
  shown,
  tapTwice,
} from './steps';
import { openAsUser } from './user';

const languages: Language[] = ['en', 'ar'];

/** What the marketplace says of a report without a reason. */
const refusals = { en: 'Please tell us what has happened.', ar: 'يرجى إخبارنا بما حدث.' };

// The first thing on a page is waited for with `waitFor` or an action: a busy machine takes its time to open the app.

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).filter(shown);
const text = (page: Page, words: string) => page.getByText(words, { exact: true }).filter(shown);
/** One of the three figures under a user's name. */
const figure = (page: Page, name: string) => text(page, name).locator('..');

/** A seller whom no other journey follows, reports or blocks. */
async function openSeller(page: Page) {
  const account = await openSellerAccount(page.request);
  const { user } = await signIn(page.request, account);
  const sellerId = user.seller!.id;
  const path = `profile/${user.id}/${sellerId}`;
  return { account, id: user.id, sellerId, name: user.displayName!, path };
}

for (const language of languages) {
  test(`a user follows a seller, and no longer does (${language})`, async ({ page }) => {
    test.slow();
    const seller = await openSeller(page);
    const account = await openAccount(page.request);
    const { displayName } = (await signIn(page.request, account)).user;
    const t = await openAsUser(page, seller.path, account, language);
    // The marketplace answers before the second half of a double tap.
    await tapTwice(page, await middleOf(button(page, t('follow'))), 100);
    await expect(button(page, t('unfollow'))).toBeVisible();
    await expect(figure(page, t('followers'))).toHaveText(/^1/);
    await expect(text(page, t('empty_items_listed', { ns: 'profile' }))).toBeVisible();

    await button(page, t('back')).click();
    await page
      .getByRole('navigation')
      .getByRole('button', { name: t('my_account') })
      .click();
    await button(page, t('view_profile', { ns: 'myaccount' })).click();
    await expect(figure(page, t('following'))).toHaveText(/^1/);
    await figure(page, t('following')).click();
    await button(page, seller.name).click();
    await expect(heading(page, seller.name)).toBeVisible();
    await button(page, t('back')).click();
    await button(page, t('unfollow', { ns: 'follow' })).click();
    await expect(text(page, t('you_havent_followed_any_sellers_yet', { ns: 'follow' }))).toBeVisible();
    await button(page, t('back')).click();
    // The user's own page, which lay below that of the seller.
    await expect(heading(page, displayName!)).toBeVisible();
    await expect(figure(page, t('following'))).toHaveText(/^0/);
  });

  test(`a user reports a seller, and blocks them for a while (${language})`, async ({ page }) => {
    const seller = await openSeller(page);
    const t = await openAsUser(page, seller.path, await openAccount(page.request), language);
    const choose = async (row: string) => {
      await button(page, t('more_options')).click();
      await button(page, row).click();
    };
    await choose(t('report_user'));
    await button(page, 'Report').click();
    await expect(text(page, refusals[language])).toBeVisible();
    await page.getByLabel('Reason').filter(shown).fill('Sells what others have made.');
    await button(page, 'Report').click();
    await expect(page.getByText('report success')).toBeVisible();
    // The page of the report closes by itself.
    await expect(heading(page, seller.name)).toBeVisible();

    await choose(t('block', { ns: 'chats' }));
    await expect(page.getByRole('alert').filter({ hasText: seller.name })).toBeVisible();
    await choose(t('unblock', { ns: 'chats' }));
    await button(page, t('more_options')).click();
    await expect(button(page, t('block', { ns: 'chats' }))).toBeVisible();
  });
}

test('what a user does about a seller never meets another one, whom a push has opened', async ({ page }) => {
  const [seller, other] = [await openSeller(page), await openSeller(page)];
  const pressPush = await catchNotifications(page);
  const t = await openAsUser(page, seller.path, await openAccount(page.request));
  const visitOther = async () => {
    await pressPush(`varko://${other.path}`);
    await expect(heading(page, other.name)).toBeVisible();
  };
  await button(page, t('more_options')).click();
  const report = button(page, t('report_user'));
  await expect(report).toBeVisible();
  await visitOther();
  await expect(report).toHaveCount(0);
  await button(page, t('back')).click();
  await report.click();

  await page.getByLabel('Reason').filter(shown).fill('Sells what others have made.');
  await visitOther();
  await button(page, t('back')).click();
  const sent = page.waitForRequest(/\/report\//);
  await button(page, 'Report').click();
  expect((await sent).url()).toMatch(new RegExp(`${seller.id}$`));
});

test('the page of a seller is there again for a guest, whose session has ended on it', async ({ page }) => {
  const seller = await openSeller(page);
  const t = await openAsUser(page, seller.path, await openAccount(page.request));
  await page.route(/\/follow$/, (route) => route.fulfill({ status: 401, json: {} }));
  await button(page, t('follow')).click();
  await expect(page.getByRole('alert')).toContainText([t('session_ended')]);
  await expect(heading(page, seller.name)).toBeVisible();
  await button(page, t('follow')).click();
  await expect(text(page, t('favorite_fallback', { ns: 'product' }))).toBeVisible();
});

test('users leave one followed seller at a time, and keep whom the marketplace keeps', async ({ page }) => {
  const account = await openAccount(page.request);
  const { post } = await signIn(page.request, account);
  const sellers = [await openSeller(page), await openSeller(page), await openSeller(page)];
  for (const { sellerId } of sellers) await post(`seller/${sellerId}/follow`);
  const pressPush = await catchNotifications(page);
  const t = await openAsUser(page, 'follower/FollowedSellers', account);
  const unfollow = button(page, t('unfollow', { ns: 'follow' }));
  await expect(unfollow).toHaveCount(3);
  const taken = page.waitForResponse(/un-follow$/);
  await tapTwice(page, await middleOf(unfollow.first()), 100);
  await expect(unfollow).toHaveCount(2);
  await taken;
  // By now a press is no part of the double tap.
  await page.waitForTimeout(300);

  const refusal = { status: 422, json: { error: { message: 'Not now' } } };
  await page.route(/un-follow$/, (route) => route.fulfill(refusal));
  await unfollow.first().click();
  await expect(text(page, 'Not now')).toBeVisible();
  await expect(unfollow).toHaveCount(2);

  await pressPush('varko://follower/MyFollowers');
  await expect(text(page, t('you_have_no_followers_yet', { ns: 'follow' }))).toBeVisible();
});

test('sellers see who follows them', async ({ page }) => {
  const seller = await openSeller(page);
  const { user, post } = await signIn(page.request, await openAccount(page.request));
  await post(`seller/${seller.sellerId}/follow`);
  const t = await openAsUser(page, 'follower', seller.account);
  await tab(page, t('my_followers', { ns: 'follow' })).click();
  await expect(text(page, user.displayName!)).toBeVisible();
});

/** The sample seller with many items and reviews. */
async function sampleSeller(page: Page) {
  const name = 'yousef_resells';
  const sellers = await read<UserSearchEntry[]>(page, 'Sellers/top-seller');
  const { id, seller } = sellers.find(({ displayName }) => displayName === name)!;
  return { name, sellerId: seller!.id, path: `profile/${id}/${seller!.id}` };
}

test('a guest reads every review of a seller, and finds their items by brand', async ({ page }) => {
  const { path, sellerId, name } = await sampleSeller(page);
  const t = await openAsGuest(page, path);
  const items = await read<ProductRecord[]>(page, `Products/seller/${sellerId}/products`);
  const one = items.find(({ brand }) => brand)!;
  const other = items.find(({ brand }) => brand && brand.name !== one.brand!.name)!;
  const search = field(page, t('search'));
  await button(page, other.title!).first().waitFor();
  await search.fill(one.brand!.name.toUpperCase());
  await expect(button(page, other.title!)).toHaveCount(0);
  await expect(button(page, one.title!).first()).toBeVisible();
  await search.fill('.');
  await expect(text(page, t('empty_items_listed', { ns: 'profile' }))).toBeVisible();
  await search.fill('');

  const oldest = await dateOfOldestReview(page, sellerId);
  await tab(page, t('reviews', { ns: 'profile' })).click();
  await expect(heading(page, name)).toBeVisible();
  await scrollTo(page, text(page, oldest));
});

async function dateOfOldestReview(page: Page, sellerId: string) {
  const { ratingsCount } = await read<SellerProfileRecord>(page, `Sellers/${sellerId}/profile`);
  const filter = JSON.stringify({ limit: 1, offset: ratingsCount! - 1 });
  const [oldest] = await read<SellerReview[]>(page, `Sellers/${sellerId}/reviews?filter=${filter}`);
  return new Date(oldest.createdOn!).toLocaleDateString('en-GB');
}

/** An item that leads to another seller: the first of its similar items is theirs. */
async function itemWithWayOut(page: Page, sellerId: string) {
  for (const item of await read<ProductRecord[]>(page, `Products/seller/${sellerId}/products`)) {
    const [similar] = await read<ProductRecord[]>(page, `Products/${item.id}/related-products?country=KW`);
    if (similar && similar.sellerId !== sellerId) return { item, similar };
  }
  throw new Error('All similar items are of the same seller');
}

test('the page of a seller stays theirs after a visit to another one', async ({ page }) => {
  // Five pages of the app, one above the other.
  test.slow();
  const { path, sellerId, name } = await sampleSeller(page);
  const { item, similar } = await itemWithWayOut(page, sellerId);
  const t = await openAsGuest(page, path);
  await button(page, item.title!).first().click();
  await openSimilarItem(page, t('similar_items_on_Varkoo', { ns: 'product' }));
  await buttonWith(page, similar.user!.displayName!).click();
  await expect(button(page, t('follow'))).toBeVisible();
  for (const above of [similar.user!.displayName!, similar.title!, item.title!]) {
    await expect(heading(page, above)).toBeVisible();
    await button(page, t('back')).click();
  }
  await expect(heading(page, name)).toBeVisible();
  await expect(button(page, item.title!).first()).toBeVisible();
});

test('a link to nobody says so', async ({ page }) => {
  const t = await openAsGuest(page, 'profile/nobody/nothing');
  await text(page, t('user_not_found', { ns: 'profile' })).waitFor();
});

test('a seller whose page did not load can be asked for again', async ({ page }) => {
  const { path, name } = await sampleSeller(page);
  await page.route(/Sellers\/\w+\/profile/, (route) => route.fulfill({ status: 500, json: {} }), {
    times: 1,
  });
  const t = await openAsGuest(page, path, 'ar');
  await button(page, t('try_again')).click();
  await expect(heading(page, name)).toBeVisible();
});
