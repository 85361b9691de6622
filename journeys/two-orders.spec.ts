import { expect, test, type Page } from '@playwright/test';
import { openSellerAccount } from './new-seller';
import { button, heading, type Texts } from './steps';
import { openAsUser } from './user';

const mine = { ns: 'myitems' } as const;

const order = (orderNumber: string, title: string, status = 'paid') => ({
  id: `o${orderNumber}`,
  orderNumber,
  status,
  price: 5,
  currency: 'KWD',
  productDetails: { title },
});
const open = (page: Page, t: Texts, orderNumber: string) =>
  page.getByText(t('order_id', { ...mine, value: orderNumber })).click();

test('what becomes of the answer to one order is not told on the page of another', async ({ page }) => {
  const account = await openSellerAccount(page.request);
  await page.route(/\/orders\?/, (route) =>
    route.fulfill({ json: [order('101', 'Lamp'), order('102', 'Vase')] }),
  );
  let refuse = () => {};
  const refused = new Promise<void>((resolve) => (refuse = resolve));
  const refusal = { error: { statusCode: 422, message: 'The buyer has cancelled.' } };
  await page.route('**/accept', async (route) => {
    await refused;
    await route.fulfill({ status: 422, json: refusal });
  });

  const t = await openAsUser(page, 'selling/sold', account);
  await open(page, t, '101');
  await button(page, t('accept_order')).click();
  await expect(button(page, t('accept_order'))).toHaveCount(0);
  await button(page, t('back')).click();
  await expect(heading(page, t('my_items'))).toBeVisible();
  await open(page, t, '102');
  await expect(button(page, t('accept_order'))).toBeVisible({ timeout: 3000 });

  refuse();
  const message = page.getByRole('alert').filter({ hasText: refusal.error.message });
  await expect(message).toContainText('Lamp #101');
});
