import { expect, test, type Page } from '@playwright/test';
import type { Language, ProductRecord } from '#/core/records';
import { openAsGuest } from './guest';
import { openAsUser } from './user';

const buyer = { email: 'buyer@example.com', password: 'Buyer2026' };

/** A product of the sample shop that fits, with its texts in one language. */
async function findProduct(
  page: Page,
  fits: (product: ProductRecord) => boolean | undefined,
  language: Language = 'en',
) {
  const answer = await page.request.get(`/api/Products/search?limit=100&country=KW&lang=${language}`);
  return ((await answer.json()) as ProductRecord[]).find(fits)!;
}
const isForSale = ({ sold, images = [] }: ProductRecord) => !sold && images.length > 2;

/** Pages below the one in front stay in the document. */
const title = (page: Page, text: string) =>
  page.getByRole('heading', { name: text, exact: true }).filter({ visible: true });
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });

/** The first card below the heading of the similar items. */
async function openSimilarItem(page: Page, heading: string) {
  const strip = page.getByRole('heading', { name: heading }).filter({ visible: true });
  const card = strip.locator('xpath=../..').getByRole('button').first();
  const name = (await card.getAttribute('aria-label'))!;
  // An impatient finger still opens one page, and nothing on it.
  await card.dblclick();
  return name;
}

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`a guest looks at photos and at similar items, and finds the way back (${language})`, async ({
    page,
  }) => {
    const product = await findProduct(page, isForSale, language);
    const t = await openAsGuest(page, `product/${product.id}`, language);
    const photo = (number: number) => button(page, `${t('view')} ${number} / ${product.images!.length}`);
    await expect(title(page, product.title)).toBeVisible();
    await expect(photo(1)).toBeInViewport();

    const [from, to] = language === 'ar' ? [60, 330] : [330, 60];
    await page.mouse.move(from, 300);
    await page.mouse.down();
    await page.mouse.move(to, 300, { steps: 5 });
    await page.mouse.up();
    await expect(photo(2)).toBeInViewport({ ratio: 0.9 });
    await photo(2).click();
    await expect(page.getByText(`2 / ${product.images!.length}`, { exact: true })).toBeVisible();
    await button(page, t('close')).click();

    const other = await openSimilarItem(page, t('similar_items_on_Varkoo', { ns: 'product' }));
    await expect(title(page, other)).toBeVisible();
    await button(page, t('back')).click();
    await expect(title(page, product.title)).toBeVisible();

    await button(page, t('buy_now')).click();
    await expect(page).toHaveURL(/myaccount$/);
  });
}

test('a user marks a product and reports it', async ({ page }) => {
  const product = await findProduct(page, isForSale);
  const t = await openAsUser(page, `product/${product.id}`, buyer);
  const heart = page.getByRole('switch', { name: t('favourite') }).filter({ visible: true });
  const before = await heart.getAttribute('aria-checked');
  await heart.click();
  await expect(heart).not.toHaveAttribute('aria-checked', before!);

  await button(page, t('more_options')).click();
  await button(page, t('report_this_product', { ns: 'product' })).click();
  const submit = button(page, t('submit'));
  await submit.click();
  await expect(page.getByText('Please select a reason')).toBeVisible();
  await page.getByRole('radio', { name: t('other', { ns: 'product' }) }).click();
  await submit.click();
  await expect(page.getByText('Please add a comment')).toBeVisible();
  await page
    .getByPlaceholder(t('add_more_details_about_your_issue', { ns: 'product' }))
    .fill('Not new & old');
  const chooser = page.waitForEvent('filechooser');
  await button(page, t('add_file_here', { ns: 'settings' })).click();
  await (await chooser).setFiles('app/assets/images/product/deliveryTruck.png');
  await expect(page.getByRole('dialog').getByRole('img')).toBeVisible();

  const sent = page.waitForRequest(/\/report\?/);
  await submit.click();
  const query = new URL((await sent).url()).searchParams;
  expect([query.get('reason'), query.get('comment')]).toEqual(['Other', 'Not new & old']);
  await expect(page.getByText(t('you_have_reported_the_product', { ns: 'product' }))).toBeVisible();
});

test('a page without a product touches nothing of the one below it', async ({ page }) => {
  const product = await findProduct(page, isForSale);
  const t = await openAsGuest(page, `product/${product.id}`);
  const similar = t('similar_items_on_Varkoo', { ns: 'product' });
  const isOtherProduct = (url: URL) =>
    /api\/Products\/[^/]+$/.test(url.pathname) && !url.pathname.endsWith(product.id);
  await expect(title(page, similar)).toBeVisible();

  const refusal = { error: { statusCode: 404, message: 'No such row' } };
  await page.route(isOtherProduct, (route) => route.fulfill({ status: 404, json: refusal }), { times: 1 });
  await openSimilarItem(page, similar);
  await page
    .getByRole('dialog')
    .getByRole('button', { name: t('dismiss') })
    .click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByText(t('product_details_not_found', { ns: 'product' }))).toBeVisible();
  await expect(button(page, t('buy_now'))).toHaveCount(0);
  await button(page, t('back')).click();
  await expect(title(page, product.title)).toBeVisible();

  // Left before its answer came.
  let answer = () => {};
  const held = new Promise<void>((resolve) => (answer = resolve));
  await page.route(isOtherProduct, (route) => held.then(() => route.continue()), { times: 1 });
  await openSimilarItem(page, similar);
  await expect(title(page, product.title)).toHaveCount(0);
  await button(page, t('back')).click();
  const late = page.waitForResponse((response) => isOtherProduct(new URL(response.url())));
  answer();
  await (await late).finished();
  await expect(title(page, product.title)).toBeVisible();
  await expect(button(page, t('buy_now'))).toBeVisible();
});
