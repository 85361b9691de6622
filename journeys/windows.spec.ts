import { expect, test, type Locator, type Page } from '@playwright/test';
import type { BrandRecord, Language, ProductRecord } from '#/core/records';
import { bubble } from './chat-steps';
import { openAsGuest } from './guest';
import { addAddress, openAccount, signIn } from './new-account';
import { button, field, read, type Texts } from './steps';
import { openAsUser } from './user';

/** A foldable. The app starts while it is open. */
const open = { width: 884, height: 1104 };
const closed = { width: 344, height: 882 };
const halfHeight = { width: 412, height: 360 };
test.use({ viewport: open });

/** Changes the window again and again. What leads on must always stand in view, and take a press in its middle. */
async function pressInEach(page: Page, controls: Locator[], look?: () => Promise<void>) {
  for (const size of [closed, halfHeight, open]) {
    await page.setViewportSize(size);
    for (const control of controls) {
      await expect(control).toBeInViewport({ ratio: 1 });
      await control.click({ trial: true });
    }
    await look?.();
  }
}

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`whoever folds a phone goes on where they were (${language})`, async ({ page }) => {
    const account = await openAccount(page.request);
    await addAddress(page.request, await signIn(page.request, account));
    const items = await read<ProductRecord[]>(page, 'Products/search?country=KW&limit=100&minPrice=10');
    // Other journeys buy what is there once only.
    const item = items.find(({ currentStock = 0 }) => currentStock > 1)!;
    const t = await openAsUser(page, `product/${item.id}`, account, language);

    await button(page, t('chat', { ns: 'product' })).click();
    const message = field(page, t('type_your_message_here'));
    await message.fill('Is it still');
    await pressInEach(page, [button(page, t('more_options')), button(page, t('send'))], () =>
      expect(message).toHaveValue('Is it still'),
    );

    await button(page, t('back')).click();
    await button(page, t('buy_now')).click();
    await pressInEach(page, [button(page, t('proceed_to_pay'))]);

    await page.goto('/app/varko/home');
    const tabs = page.getByRole('navigation').getByRole('button');
    await expect(tabs).toHaveCount(5);
    await pressInEach(page, await tabs.all());
  });
}

test('a list keeps its place while a phone is folded', async ({ page }) => {
  const [{ id }] = await read<BrandRecord[]>(page, 'Products/brands?country=KW&lang=en');
  const products = await read<ProductRecord[]>(page, `Products/brands/${id}/products?country=KW&lang=en`);
  await openAsGuest(page, `brand/${id}`);
  const card = button(page, products[8].title);
  await expect(async () => {
    await card.evaluate((element) => element.scrollIntoView());
    expect((await card.boundingBox())!.y).toBeLessThan(200);
  }).toPass();
  await page.setViewportSize(closed);
  await expect(card).toBeInViewport();
  // The rows above it take their new heights a moment later.
  await page.waitForTimeout(1000);
  await expect(card).toBeInViewport();
});

/** Opens a conversation of many long messages. The newest is a short one: the seller's yes to an offer that has run out. */
async function openLongConversation(page: Page, language: Language = 'en') {
  const checkoutValidTill = new Date(0).toISOString();
  await page.route(/offers\/o1$/, (route) =>
    route.fulfill({ json: { id: 'o1', price: 10, status: 'accepted', checkoutValidTill } }),
  );
  await page.route(/v1\/conversations\/\w+$/, async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    const message = (number: number) => ({
      _id: `m${number}`,
      ...(number < 30 ? { type: 'string' } : { type: 'offer_accepted', payload: { id: 'o1' } }),
      message:
        number < 30 ? `${number} ${'needs several lines '.repeat(5 + (number % 7))}`.trim() : 'The newest',
      createdAt: new Date(Date.UTC(2026, 0, 1, 12, number)).toISOString(),
    });
    json.data.messages = Array.from({ length: 31 }, (_, number) => message(number));
    await route.fulfill({ response, json });
  });
  const account = await openAccount(page.request);
  const [item] = await read<ProductRecord[]>(page, 'Products/search?country=KW&minPrice=10&inStock=true');
  const t = await openAsUser(page, `product/${item.id}`, account, language);
  await button(page, t('chat', { ns: 'product' })).click();
  await expect(bubble(page, 'The newest')).toBeInViewport();
  // It scrolls to its end once more, a second after it has loaded.
  await page.waitForTimeout(1500);
  return t;
}

/** Folds the phone again and again. What the user sees of the conversation must stay in view. */
async function staysInEach(page: Page, text: Locator) {
  for (const size of [closed, halfHeight, open, { ...closed, height: 500 }, open]) {
    await page.setViewportSize(size);
    // The texts take their new heights a moment later.
    await page.waitForTimeout(1000);
    await expect(text).toBeInViewport();
  }
}

test('the end of a conversation stays in view while a phone is folded', async ({ page }) => {
  const t = await openLongConversation(page);
  const newest = bubble(page, 'The newest');
  await staysInEach(page, newest);
  // Another page can lie above it meanwhile.
  await button(page, t('buy_now')).click();
  await expect(newest).toHaveCount(0);
  await page.setViewportSize(closed);
  await button(page, t('back')).click();
  await expect(newest).toBeInViewport();
  // A window whose edge is dragged gets there in many steps.
  for (let width = 480; width > 340; width -= 10) {
    await page.setViewportSize({ width, height: 882 });
    await page.waitForTimeout(50);
  }
  await page.waitForTimeout(1000);
  await expect(newest).toBeInViewport();
});

/** Goes on to the checkout, which covers the conversation, and comes back. */
async function lookAtCheckout(page: Page, t: Texts) {
  await button(page, t('buy_now')).click();
  await expect(bubble(page, 'The newest')).toHaveCount(0);
  await button(page, t('back')).click();
}

test('the end of a conversation is in view again after another page, in Arabic too', async ({ page }) => {
  const t = await openLongConversation(page, 'ar');
  const newest = bubble(page, 'The newest');
  await lookAtCheckout(page, t);
  await expect(newest).toBeInViewport();
  await page.waitForTimeout(1000);
  await expect(newest).toBeInViewport();
});

test('whoever reads older messages keeps their place while a phone is folded, and behind another page', async ({
  page,
}) => {
  const t = await openLongConversation(page);
  const older = page.getByText(/^20 /).filter({ visible: true });
  const top = async () => (await older.boundingBox())!.y;
  // It becomes the first message that shows, which is the one that stays. The list learns the heights above it on the way.
  await expect(async () => {
    await older.evaluate((element) => element.scrollIntoView());
    await page.waitForTimeout(500);
    expect(await top()).toBeLessThan(open.height / 3);
  }).toPass();
  await staysInEach(page, older);
  const before = await top();
  await lookAtCheckout(page, t);
  await page.waitForTimeout(1000);
  expect(Math.abs((await top()) - before)).toBeLessThan(2);
});
