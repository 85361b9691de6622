import { expect, test, type Page } from '@playwright/test';
import type { Language, ProductRecord } from '#/core/records';
import { openAsGuest } from './guest';
import { openAccount } from './new-account';
import { button, drag, heading, hearts, openSimilarItem, read, soldOut } from './steps';
import { openAsUser } from './user';

/** A product of the sample shop that fits, with its texts in one language. */
async function findProduct(
  page: Page,
  fits: (product: ProductRecord) => boolean | undefined,
  language: Language = 'en',
) {
  const query = `limit=100&country=KW&lang=${language}`;
  return (await read<ProductRecord[]>(page, `Products/search?${query}`)).find(fits)!;
}
const isForSale = ({ sold, images = [] }: ProductRecord) => !sold && images.length > 2;

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`a guest looks at photos and at similar items, and finds the way back (${language})`, async ({
    page,
  }) => {
    const product = await findProduct(page, isForSale, language);
    const t = await openAsGuest(page, `product/${product.id}`, language);
    const photo = (number: number) => button(page, `${t('view')} ${number} / ${product.images!.length}`);
    await expect(heading(page, product.title)).toBeVisible();
    await expect(photo(1)).toBeInViewport();

    const [from, to] = language === 'ar' ? [60, 330] : [330, 60];
    await drag(page, [from, 300], [to, 300]);
    await expect(photo(2)).toBeInViewport({ ratio: 0.9 });
    await photo(2).click();
    await expect(page.getByText(`2 / ${product.images!.length}`, { exact: true })).toBeVisible();
    await button(page, t('close')).click();

    const other = await openSimilarItem(page, t('similar_items_on_Varkoo', { ns: 'product' }));
    await expect(heading(page, other)).toBeVisible();
    await button(page, t('back')).click();
    await expect(heading(page, product.title)).toBeVisible();

    await button(page, t('buy_now')).click();
    await expect(page).toHaveURL(/myaccount$/);
  });
}

test('a user marks a product and reports it, again where the first report was refused', async ({ page }) => {
  const product = await findProduct(page, isForSale);
  const t = await openAsUser(page, `product/${product.id}`, await openAccount(page.request));
  const heart = hearts(page, t);
  await heart.click();
  await expect(heart).toHaveAttribute('aria-checked', 'true');

  const openReport = async () => {
    await button(page, t('more_options')).click();
    await button(page, t('report_this_product', { ns: 'product' })).click();
  };
  await openReport();
  const submit = button(page, t('submit'));
  await submit.click();
  await expect(page.getByText('Please select a reason')).toBeVisible();
  await page.getByRole('radio', { name: t('other', { ns: 'product' }) }).click();
  await submit.click();
  await expect(page.getByText('Please add a comment')).toBeVisible();
  const comment = page.getByPlaceholder(t('add_more_details_about_your_issue', { ns: 'product' }));
  await comment.fill('Not new & old');
  const chooser = page.waitForEvent('filechooser');
  await button(page, t('add_file_here', { ns: 'settings' })).click();
  await (await chooser).setFiles('app/assets/images/product/deliveryTruck.png');
  await expect(page.getByRole('dialog').getByRole('img')).toBeVisible();

  const refusal = { error: { statusCode: 422, message: 'Too many reports' } };
  await page.route(/\/report\?/, (route) => route.fulfill({ status: 422, json: refusal }), { times: 1 });
  await submit.click();
  await expect(page.getByText('Too many reports')).toBeVisible();
  await button(page, t('dismiss')).click();
  await openReport();
  await expect(comment).toHaveValue('Not new & old');
  await expect(page.getByRole('dialog').getByRole('img')).toBeVisible();

  const sent = page.waitForRequest(/\/report\?/);
  await submit.click();
  const query = new URL((await sent).url()).searchParams;
  expect([query.get('reason'), query.get('comment')]).toEqual(['Other', 'Not new & old']);
  await expect(page.getByText(t('you_have_reported_the_product', { ns: 'product' }))).toBeVisible();
});

test('a long word in a title leaves room for the button beside it', async ({ page }) => {
  const product = await findProduct(page, isForSale);
  const title = 'W'.repeat(40);
  await page.route(new RegExp(`Products/${product.id}\\?`), (route) =>
    route.fulfill({ json: { ...product, title } }),
  );
  const t = await openAsGuest(page, `product/${product.id}`);
  await expect(heading(page, title)).toBeVisible();
  const share = await button(page, t('share', { ns: 'myitems' })).boundingBox();
  expect(share!.x + share!.width).toBeLessThanOrEqual(390);
});

test('a product that was sold since home was loaded says so', async ({ page }) => {
  const [product] = await read<ProductRecord[]>(page, 'Products/latest?country=KW');
  const t = await openAsGuest(page, 'home');
  const sold = { ...product, currentStock: 0, sold: true };
  await page.route(`**/api/Products/${product.id}*`, (route) => route.fulfill({ json: sold }));
  const latest = heading(page, t('latest_on_varko', { ns: 'product' })).locator('xpath=../..');
  await latest.getByRole('button', { name: product.title }).first().click();
  await expect(soldOut(page, t)).toBeVisible();
});

test('a page without a product touches nothing of the one below it', async ({ page }) => {
  const product = await findProduct(page, isForSale);
  const t = await openAsGuest(page, `product/${product.id}`);
  const similar = t('similar_items_on_Varkoo', { ns: 'product' });
  const isOtherProduct = (url: URL) =>
    /api\/Products\/[^/]+$/.test(url.pathname) && !url.pathname.endsWith(product.id);
  await expect(heading(page, similar)).toBeVisible();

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
  await expect(heading(page, product.title)).toBeVisible();

  // Now the user leaves a page before its answer comes.
  let answer = () => {};
  const held = new Promise<void>((resolve) => (answer = resolve));
  await page.route(isOtherProduct, (route) => held.then(() => route.continue()), { times: 1 });
  await openSimilarItem(page, similar);
  await expect(heading(page, product.title)).toHaveCount(0);
  await button(page, t('back')).click();
  const late = page.waitForResponse((response) => isOtherProduct(new URL(response.url())));
  answer();
  await (await late).finished();
  await expect(heading(page, product.title)).toBeVisible();
  await expect(button(page, t('buy_now'))).toBeVisible();
});

test('a user whose session ends among the favourites is told, and sees what a guest sees', async ({
  page,
}) => {
  const t = await openAsUser(page, 'myaccount', await openAccount(page.request));
  const expired = { error: { statusCode: 401, message: 'Expired' } };
  // The first page of the screen; the hearts have asked for longer ones.
  await page.route(/\/favourites\?.*limit%22%3A20/, (route) => route.fulfill({ status: 401, json: expired }));
  await page.getByText(t('favorite_items', { ns: 'myaccount' })).click();
  await expect(page.getByText(t('session_ended'))).toBeVisible();
  await expect(page.getByText(t('if_you_saved_any_items', { ns: 'product' }))).toBeVisible();
  await button(page, t('favourite_empty')).click();
  await expect(button(page, t('login'))).toBeVisible();
});
