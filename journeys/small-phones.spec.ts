import { expect, test } from '@playwright/test';
import type { Language, ProductRecord } from '#/core/records';
import { openAsGuest } from './guest';
import { openAccount } from './new-account';
import { button, field, read, swipe } from './steps';
import { openAsUser } from './user';

test.use({ viewport: { width: 320, height: 568 } });

const keyboard = 300;

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`the tab bar covers no way to log in (${language})`, async ({ page }) => {
    const t = await openAsGuest(page, 'chat', language);
    await button(page, t('continue_apple')).click({ trial: true });
  });

  test(`an offer can be written and sent above the keyboard (${language})`, async ({ page }) => {
    const items = await read<ProductRecord[]>(page, 'Products?country=KW&limit=40');
    const { id } = items.find(({ acceptOffers, sold }) => acceptOffers && !sold)!;
    const t = await openAsUser(page, `product/${id}`, await openAccount(page.request), language);
    const text = (key: string) => t(key, { ns: 'product' });
    await button(page, t('make_an_Offer')).click();
    await field(page, text('enter_your_price')).fill('1');
    await page.setViewportSize({ width: 320, height: 568 - keyboard });
    await expect(field(page, text('enter_your_price'))).toBeInViewport({ ratio: 0.9 });
    await expect(button(page, text('send_offer'))).toBeInViewport({ ratio: 1 });
    await button(page, text('send_offer')).click();
    await expect(page.getByText(/KWD/).last()).toBeInViewport({ ratio: 1 });
    await expect(button(page, text('send_offer'))).toBeInViewport({ ratio: 1 });
  });

  test(`a profile without items ends below its tabs (${language})`, async ({ page }) => {
    const t = await openAsUser(page, 'profile', await openAccount(page.request), language);
    const items = page.getByRole('tab', { name: t('items', { ns: 'profile' }) });
    await expect(page.getByText(t('empty_items_listed', { ns: 'profile' }))).toBeAttached();
    await page.mouse.move(160, 300);
    await page.mouse.wheel(0, 5000);
    await expect(items).toBeInViewport();
  });
}

test('a long list of bank accounts scrolls back without closing its sheet', async ({ page }) => {
  const accounts = Array.from({ length: 20 }, (_, id) => ({ id, verified: true, accountNumber: `KW${id}` }));
  await page.route('**/withdrawalAccounts*', (route) => route.fulfill({ json: accounts }));
  const t = await openAsUser(page, 'wallet/withdrawal', await openAccount(page.request));
  await page.getByText(t('select_account', { ns: 'wallet' })).click();
  const first = page.getByRole('radio').first();
  await swipe(page, 540, 480, 420, 360);
  await expect(first).not.toBeInViewport();
  await swipe(page, 360, 400, 480, 560);
  await expect(first).toBeInViewport();
});
