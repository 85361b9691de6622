import { expect, test, type Page } from '@playwright/test';
import type { CategoryNodeRecord, Language, ProductRecord } from '#/core/records';
import { openAsGuest } from './guest';
import { openAccount } from './new-account';
import { catchNotifications } from './pushes';
import { button, buttonWith, heading, link, read, toldOutside } from './steps';
import { openAsUser } from './user';

const tab = (page: Page, name: string) => page.getByRole('navigation').getByRole('button', { name });

test('the tabs show their pages, and selling lies over them', async ({ page }) => {
  const t = await openAsGuest(page, 'home');
  await tab(page, t('categories')).click();
  await expect(page).toHaveURL(/categories$/);
  await expect(tab(page, t('categories'))).toHaveAttribute('aria-selected', 'true');
  await tab(page, t('sell')).click();
  await expect(page).toHaveURL(/sell$/);
  await button(page, t('close')).click();
  await expect(tab(page, t('categories'))).toHaveAttribute('aria-selected', 'true');
  await tab(page, t('my_account')).click();
  await expect(heading(page, t('my_account'))).toBeVisible();
  await page.goBack();
  await expect(tab(page, t('home'))).toHaveAttribute('aria-selected', 'true');

  expect(await toldOutside(page, 'recording', 'event')).toEqual(['Sell Clicked']);
  const views = await toldOutside(page, 'analytics', 'screenView');
  expect(views).toEqual(expect.arrayContaining(['Categories', 'Login', 'Myaccount']));
  // The first screen isn't a view until the user comes back to it, and what only holds another one never is.
  expect(views.indexOf('HomeStack')).toBe(views.length - 1);
  expect(views).toEqual(['Categories', 'Login', 'Categories', 'Myaccount', 'HomeStack']);
  expect(await toldOutside(page, 'recording', 'tagScreen')).toEqual(views);
});

test('a link opens its page once, whether the app was closed or open', async ({ page }) => {
  const [{ data: category }] = await read<CategoryNodeRecord[]>(page, 'Products/categories/tree?lang=en');
  const [product] = await read<ProductRecord[]>(page, 'Products/latest?country=KW');
  const pressPush = await catchNotifications(page);

  // Without a stored count, home would ask for a rating at its third visit.
  const t = await openAsGuest(page, `home/${category.id}/0`, 'en', { appVisitCount: '3' });
  await expect(page).toHaveURL(new RegExp(`category/${category.id}$`));
  await page.reload();
  await expect(button(page, category.name)).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/home$/);
  await expect(button(page, t('notification'))).toBeVisible();

  await tab(page, t('my_account')).click();
  await pressPush(`varko://product/${product.id}`);
  await expect(page.getByRole('heading', { name: product.title })).toBeVisible();
  await pressPush('javascript:document.title="Ran"');
  await pressPush('varko://no/such/page');
  await expect(page).toHaveURL(new RegExp(`product/${product.id}$`));
  await expect(page).toHaveTitle('Varko');
  await button(page, t('back')).click();
  await expect(page).toHaveURL(/myaccount$/);
  await pressPush('varko://chat');
  await expect(tab(page, t('chats'))).toHaveAttribute('aria-selected', 'true');
});

const tour = ['home_content', 'explore_content', 'sell_online_content', 'chat_content', 'my_account_content'];

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`a newcomer is shown around (${language})`, async ({ page }) => {
    const t = await openAsGuest(page, 'home', language, { skippedWalkthrough: 'null' });
    const bubble = page.getByRole('status');
    for (const [phase, content] of tour.entries()) {
      await expect(bubble).toHaveText(t(content));
      // The whole bubble must be visible. The tour goes on from wherever the user presses.
      await expect(bubble).toBeInViewport({ ratio: 1 });
      if (phase === 1) await page.waitForTimeout(3100);
      if (phase === 1) await page.reload();
      if (phase === 3) await tab(page, t('chats')).click();
      else await button(page, t('next')).click();
    }
    await expect(bubble).toHaveCount(0);
    await expect(button(page, t('notification'))).toBeVisible();
    await page.reload();
    await expect(button(page, t('notification'))).toBeVisible();
    await expect(bubble).toHaveCount(0);
  });
}

test('a user without a connection is told so, and goes on when it is back', async ({ page, context }) => {
  const t = await openAsGuest(page, 'home');
  const warning = page.getByRole('alert').filter({ hasText: t('connect_to_the_internet') });
  await expect(button(page, t('notification'))).toBeVisible();
  await expect(warning).toHaveCount(0);
  await context.setOffline(true);
  await expect(warning).toBeVisible();
  // The script of this tab hasn't been fetched yet: its frame stands in.
  await tab(page, t('my_account')).click();
  await expect(heading(page, t('my_account'))).toBeVisible();
  await page.waitForTimeout(1500);
  await expect(button(page, t('login'))).toHaveCount(0);
  await context.setOffline(false);
  await expect(button(page, t('login'))).toBeVisible();
});

test('pictures that did not come are there once the connection is back', async ({ page, context }) => {
  const pictures = '**/media/**';
  await page.route(pictures, (route) => route.abort());
  await openAsGuest(page, 'home');
  const picture = link(page, 'Fashion').locator('img');
  await expect(picture).toHaveJSProperty('complete', true);
  await expect(picture).toHaveJSProperty('naturalWidth', 0);
  await context.setOffline(true);
  await page.unroute(pictures);
  await context.setOffline(false);
  await expect(picture).not.toHaveJSProperty('naturalWidth', 0);
});

test('an app that breaks offers to start anew', async ({ page }) => {
  // A page that was opened before an update finds its scripts gone.
  await page.route(/first-taps/, (route) => route.fulfill({ status: 404 }));
  await openAsGuest(page, 'categories', 'ar');
  const tryAgain = page.getByRole('alert').getByRole('button');
  await expect(tryAgain).toBeVisible();
  await page.unroute(/first-taps/);
  await tryAgain.click();
  await expect(page).toHaveURL(/home$/);
  await expect(page.getByRole('navigation')).toBeVisible();
});

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`a user reads and deletes notifications (${language})`, async ({ page, request }) => {
    const t = await openAsUser(page, 'home', await openAccount(request), language);
    const bell = buttonWith(page, t('notification'));
    const count = bell.getByText('1', { exact: true });
    await expect(count).toBeVisible();
    await bell.click();
    const welcome = page.getByText(language === 'en' ? 'Welcome to Varko' : 'أهلاً بك في فاركو');
    const unread = page.getByTestId('unread-mark');
    await expect(unread).toBeVisible();
    await welcome.click();
    await expect(page).toHaveURL(/categories$/);
    await tab(page, t('home')).click();
    await expect(count).toHaveCount(0);

    await bell.click();
    await expect(welcome).toBeVisible();
    await expect(unread).toHaveCount(0);
    await button(page, t('edit')).click();
    const remove = button(page, t('delete'));
    await remove.click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await page.getByRole('checkbox').click();
    await remove.click();
    await button(page, t('yes', { ns: 'sell' })).click();
    await expect(page.getByText(t('you_dont_have_any_notifications', { ns: 'notification' }))).toBeVisible();
    await button(page, t('cancel')).click();
    await expect(button(page, t('edit'))).toHaveCount(0);
  });
}

test('a guest has no notifications, but a way to log in', async ({ page }) => {
  const t = await openAsGuest(page, 'home');
  await button(page, t('notification')).click();
  await expect(page).toHaveURL(/myaccount$/);
});

test('a sign-out shows in the other tabs of the browser', async ({ page, context }) => {
  const t = await openAsUser(page, 'myaccount', await openAccount(page.request));
  const other = await context.newPage();
  await other.goto('/app/varko/myaccount');
  await expect(heading(other, 'Hessa Nasser')).toBeVisible();
  await button(page, t('logout', { ns: 'myaccount' })).click();
  await button(page, t('yes', { ns: 'sell' })).click();
  await expect(button(other, t('login'))).toBeVisible();
  await expect(heading(other, 'Hessa Nasser')).toHaveCount(0);
});
