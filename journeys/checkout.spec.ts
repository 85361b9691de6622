import { expect, test, type Page } from '@playwright/test';
import type { Language, ProductRecord } from '#/core/records';
import type { Offer } from '#/features/chat/state/chat-records';
import { openAsGuest } from './guest';
import { addAddress, openAccount, signIn } from './new-account';
import { payment } from './order-steps';
import { catchNotifications } from './pushes';
import { button, field, heading, hold, read, shown, soldOut, toldOutside, type Texts } from './steps';
import { openAsUser } from './user';

const salmiya = { latitude: 29.3339, longitude: 48.0762 };
test.use({ geolocation: salmiya, permissions: ['geolocation'] });
const languages: Language[] = ['en', 'ar'];

/** Something that is there once only. Each journey takes another item. */
async function itemOnSale(page: Page, journey: number) {
  const products = await read<ProductRecord[]>(page, 'Products/search?country=KW&limit=100&minPrice=10');
  // By the id, as a count would change whenever another journey buys something.
  const isOwn = ({ id }: ProductRecord) => parseInt(id.slice(-6), 16) % 13 === journey;
  return products.findLast((product) => product.currentStock === 1 && isOwn(product))!;
}

const dialog = (page: Page, text: string) => page.getByRole('dialog').filter({ hasText: text });
const dismiss = (page: Page, t: Texts) =>
  page
    .getByRole('dialog')
    .getByRole('button', { name: t('dismiss') })
    .click();
const amountIn = (text: string | null) => Number(/\d+\.\d+/.exec(text ?? '')?.[0]);

/** Opens the checkout of an item for a new buyer, who has an address already. */
async function openCheckout(page: Page, language: Language, item: ProductRecord) {
  const account = await openAccount(page.request);
  await addAddress(page.request, await signIn(page.request, account));
  const t = await openAsUser(page, `product/${item.id}`, account, language);
  await button(page, t('buy_now')).click();
  await expect(page.getByText('Villa')).toBeVisible();
  return { t, p: (key: string, value?: string) => t(key, { ns: 'product', value }) };
}

for (const language of languages) {
  const turn = languages.indexOf(language);

  test(`a buyer without an address adds one, takes a coupon and pays (${language})`, async ({ page }) => {
    const item = await itemOnSale(page, turn);
    const t = await openAsUser(page, `product/${item.id}`, await openAccount(page.request), language);
    const p = (key: string, value?: string) => t(key, { ns: 'product', value });
    const a = (key: string) => t(key, { ns: 'address' });
    await button(page, t('buy_now')).click();
    await button(page, t('proceed_to_pay')).click();
    await expect(dialog(page, p('please_select_address'))).toBeVisible();
    await dismiss(page, t);

    await button(page, t('add_address')).click();
    await button(page, t('continue')).click();
    await field(page, a('building')).fill('12');
    await field(page, a('address_name')).fill('Diwaniya');
    await page.getByLabel(a('full_name'), { exact: true }).filter(shown).fill('Hessa Nasser');
    await page.getByLabel(a('mobile_number'), { exact: true }).filter(shown).fill('50000001');
    await button(page, t('save')).click();
    await expect(heading(page, t('checkout'))).toBeVisible();
    await expect(page.getByText('Diwaniya').filter(shown)).toBeVisible();

    await button(page, p('use_it_here')).click();
    await field(page, p('enter_coupon')).fill('SUMMER25');
    await button(page, t('apply_coupon')).click();
    await expect(dialog(page, language === 'en' ? 'This coupon has expired.' : 'انتهت صلاحية')).toBeVisible();
    await dismiss(page, t);
    await field(page, p('enter_coupon')).fill('weekend3');
    await button(page, t('apply_coupon')).click();
    await expect(dialog(page, p('coupon_applied_successfully'))).toBeVisible();
    await dismiss(page, t);
    await expect(page.getByText(p('coupon_applied', 'WEEKEND3'))).toBeVisible();
    await expect(heading(page, t('checkout'))).toBeVisible();

    const total = page.getByText(p('you_Pay'), { exact: true }).locator('..');
    const toPay = amountIn(await total.textContent());
    expect(toPay).toBe(item.discountedPrice - 3);
    await button(page, t('proceed_to_pay')).click();
    await expect(payment(page).locator('#due')).toContainText(toPay.toFixed(3));
    await payment(page).locator('button[value=pay]').click();
    await expect(dialog(page, p('order_placed_successfully'))).toBeVisible();

    // The payment page's address names the token. Nobody else may learn it.
    const told = await page.evaluate(() => {
      const { outsideCalls } = window as unknown as { outsideCalls: object[] };
      const token = JSON.parse(localStorage.getItem('keychain:accessToken')!) as string;
      const seen = [location.href, JSON.stringify(history.state), JSON.stringify(outsideCalls)];
      return { leaks: seen.filter((text) => text.includes(token)), names: JSON.stringify(outsideCalls) };
    });
    expect(told.leaks).toEqual([]);
    expect(told.names).toContain('Checkout Completed');
    expect(told.names).not.toContain('removed_payment_web_view');

    await dismiss(page, t);
    await expect(page).toHaveURL(/\/order\//);
    await button(page, t('back')).click();
    await expect(soldOut(page, t)).toBeVisible();
    await expect(button(page, t('buy_now'))).toHaveCount(0);
  });

  test(`a payment that fails leads to the order as well (${language})`, async ({ page }) => {
    const { t, p } = await openCheckout(page, language, await itemOnSale(page, 2 + turn));
    await button(page, t('proceed_to_pay')).click();
    await payment(page).locator('button[value=fail]').click();
    await expect(dialog(page, p('payment_failed'))).toBeVisible();
    await dismiss(page, t);
    await expect(page).toHaveURL(/\/order\//);
    await button(page, t('back')).click();

    // The next payment begins without a result. Whoever leaves it learns that it may go through all the same.
    await button(page, t('buy_now')).click();
    await button(page, t('proceed_to_pay')).click();
    await expect(payment(page).locator('#due')).toBeVisible();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await button(page, t('back')).click();
    await expect(button(page, t('buy_now'))).toBeVisible();
    await expect(page.getByText(p('order_unconfirmed')).filter(shown)).toBeVisible();
  });

  test(`a slow order asks for its payment wherever the buyer is by then (${language})`, async ({ page }) => {
    const item = await itemOnSale(page, 7 + turn);
    const { t, p } = await openCheckout(page, language, item);
    const letOrderPass = await hold(page, '**/api/Orders/new-order?*');
    await button(page, t('proceed_to_pay')).click();
    // What has been sent can't be changed any more.
    await expect(button(page, p('change'))).toBeDisabled();
    await button(page, t('back')).click();
    await expect(button(page, t('buy_now'))).toBeVisible();
    letOrderPass();
    const question = page.getByRole('alertdialog');
    await expect(question).toContainText(language === 'en' ? item.title : p('order_waits_for_payment'));
    // By now, the buyer may have chosen another address or coupon.
    await expect(question).toContainText('Villa');
    await expect(question).toContainText(item.discountedPrice.toFixed(3));
    await question.getByRole('button', { name: p('pay_now') }).click();
    await expect(payment(page).locator('#due')).toBeVisible();
  });

  test(`a buyer is asked about a price that has risen since (${language})`, async ({ page }) => {
    const item = await itemOnSale(page, 9 + turn);
    const price = item.discountedPrice - 1;
    await page.route(`**/api/Products/${item.id}?*`, (route) =>
      route.fulfill({ json: { ...item, salePrice: price, discountedPrice: price } }),
    );
    const { t, p } = await openCheckout(page, language, item);
    await page.unroute(`**/api/Products/${item.id}?*`);
    const question = page.getByRole('alertdialog');
    await button(page, t('proceed_to_pay')).click();
    await expect(question).toContainText(price.toFixed(3));
    await question.getByRole('button', { name: p('dont_pay') }).click();
    const total = page.getByText(p('you_Pay'), { exact: true }).locator('..');
    await expect(total).toContainText(item.discountedPrice.toFixed(3));
    await button(page, t('proceed_to_pay')).click();
    await expect(payment(page).locator('#due')).toContainText(item.discountedPrice.toFixed(3));

    // A phone can end the app while its owner reads the bank's SMS.
    await page.reload();
    await expect(page.getByText(p('order_unconfirmed')).filter(shown)).toBeVisible();
    await page.reload();
    await page.getByText(p('order_unconfirmed')).filter(shown).click();
    await page.reload();
    await expect(button(page, t('buy_now'))).toBeVisible();
    await expect(page.getByText(p('order_unconfirmed'))).toHaveCount(0);
  });

  test(`a lost connection is no reason to pay twice (${language})`, async ({ page }) => {
    const { t, p } = await openCheckout(page, language, await itemOnSale(page, 4 + turn));
    let orders = 0;
    await page.route('**/api/Orders/new-order?*', async (route) => {
      orders += 1;
      await new Promise((wait) => setTimeout(wait, 500));
      await route.abort();
    });
    await button(page, t('proceed_to_pay')).dblclick();
    await expect(page.getByText(p('order_unconfirmed')).filter(shown)).toBeVisible();
    await expect(button(page, t('proceed_to_pay'))).toBeEnabled();
    expect(orders).toBe(1);
  });
}

test('a buyer who is too late for an item reads on its page that it is sold', async ({ page }) => {
  const item = await itemOnSale(page, 12);
  const t = await openAsUser(page, `product/${item.id}`, await openAccount(page.request));
  await expect(button(page, t('buy_now'))).toBeVisible();
  await page.route(`**/api/Products/${item.id}?*`, (route) =>
    route.fulfill({ json: { ...item, currentStock: 0, sold: true } }),
  );
  await button(page, t('buy_now')).click();
  await expect(soldOut(page, t)).toBeVisible();
  await expect(button(page, t('proceed_to_pay'))).toHaveCount(0);
  await expect(button(page, t('buy_now'))).toHaveCount(0);
  // The page on which they had pressed the button is not there once more.
  await button(page, t('back')).click();
  await expect(page).toHaveURL(/home$/);
});

test('a checkout that closes before it has loaded is not taken for the one before', async ({ page }) => {
  const pressPush = await catchNotifications(page);
  const [first, next] = [await itemOnSale(page, 11), await itemOnSale(page, 6)];
  const { t } = await openCheckout(page, 'en', first);
  await button(page, t('back')).click();
  await hold(page, `**/api/Products/${next.id}?*`);
  await pressPush(`varko://checkout/${next.id}`);
  await expect(heading(page, t('checkout'))).toBeVisible();
  await button(page, t('back')).click();
  const events = await toldOutside(page, 'analytics', 'event');
  const closed = events.filter((_, index) => events[index - 1] === 'removed_checkout_screen');
  expect(closed).toEqual([{ productId: first.id, productTitle: first.title }, {}]);
});

test('an item that can not be sent to one address can be sent to another', async ({ page }) => {
  await page.route('**/api/Settings/shipping-price?*', (route) =>
    route.fulfill({ status: 404, json: { error: { message: 'Too far' } } }),
  );
  const { t, p } = await openCheckout(page, 'en', await itemOnSale(page, 6));
  await expect(page.getByText(p('this_item_cannot_be_shipped_to_your_selected_location'))).toBeVisible();
  await expect(button(page, t('proceed_to_pay'))).toHaveCount(0);
  await page.unroute('**/api/Settings/shipping-price?*');
  await button(page, p('change')).click();
  await page.getByRole('button', { name: /Villa/ }).filter(shown).click();
  await expect(button(page, t('proceed_to_pay'))).toBeVisible();
});

test('the wallet opens above a checkout, which keeps the way to pay', async ({ page }) => {
  const pressPush = await catchNotifications(page);
  const { t } = await openCheckout(page, 'en', await itemOnSale(page, 11));
  const ways = page.getByRole('radio').filter(shown);
  await ways.last().click();
  await pressPush('varko://wallet/balance');
  await expect(page.getByText(t('your_balance')).filter(shown).first()).toBeVisible();
  await page.waitForLoadState('networkidle');
  await button(page, t('back')).click();
  await expect(ways.last()).toBeChecked();
});

test('a link can not show another item than that of the offer', async ({ page }) => {
  const buyer = { email: 'buyer@example.com', password: 'Buyer2026' };
  const { user, headers } = await signIn(page.request, buyer);
  const answer = await page.request.get(`/api/Users/${user.id}/offers`, { headers });
  const [offer] = (await answer.json()) as Offer[];
  const item = await itemOnSale(page, 0);
  const t = await openAsUser(page, `checkout/${item.id}/${offer.id}/${offer.price}`, buyer);
  await expect(page.getByText(t('offer_not_payable', { ns: 'product' }))).toBeVisible();
  await button(page, t('view_item', { ns: 'product' })).click();
  await expect(page).toHaveURL(new RegExp(`/product/${item.id}`));
});

test('the link of a checkout leads a guest to the login', async ({ page }) => {
  const { id } = await itemOnSale(page, 0);
  const t = await openAsGuest(page, `checkout/${id}/offer/12.5`);
  await expect(button(page, t('login'))).toBeVisible();
});
