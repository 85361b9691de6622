import { expect, test, type Page } from '@playwright/test';
import type { BrandRecord, CountryRecord, Language, ProductRecord } from '#/core/records';
import { openAsGuest } from './guest';
import { openAccount, signIn } from './new-account';
import { button, hearts, link, read, scrollTo } from './steps';
import { openAsUser } from './user';

/** Two brands of the sample shop with their products, the larger one first. */
async function largestBrands(page: Page, language: Language) {
  const query = `country=KW&lang=${language}`;
  const brands = await Promise.all(
    (await read<BrandRecord[]>(page, `Products/brands?${query}`)).map(async (brand) => ({
      ...brand,
      products: await read<ProductRecord[]>(page, `Products/brands/${brand.id}/products?${query}&limit=100`),
    })),
  );
  return brands.sort((a, b) => b.products.length - a.products.length);
}

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`a guest scrolls through a brand, and opens a product of it (${language})`, async ({ page }) => {
    const [{ id, products }] = await largestBrands(page, language);
    const countries = await read<CountryRecord[]>(page, 'Settings/countries');
    const country = JSON.stringify(countries.find(({ alpha2Code }) => alpha2Code === 'KW'));
    const t = await openAsGuest(page, `brand/${id}`, language, { country });
    const count = (value: number) =>
      page.getByText(t('result_count', { ns: 'product', value }), { exact: true });
    await expect(count(10)).toBeVisible();

    // In Arabic the first column is the right one.
    const [one, two] = [
      await hearts(page, t).nth(0).boundingBox(),
      await hearts(page, t).nth(1).boundingBox(),
    ];
    expect(one!.x < two!.x).toBe(language === 'en');

    await hearts(page, t).first().click();
    await expect(page.getByRole('alert')).toContainText(t('favorite_fallback', { ns: 'product' }));
    await expect(hearts(page, t).first()).toHaveAttribute('aria-checked', 'false');

    await scrollTo(page, button(page, products.at(-1)!.title));
    await button(page, products.at(-1)!.title).click();
    await expect(page).toHaveURL(new RegExp(`product/${products.at(-1)!.id}$`));

    // The list is still where it was left.
    await page.goBack();
    await expect(button(page, products.at(-1)!.title)).toBeInViewport();
  });
}

test('a user takes a favourite off the list, and its heart goes out', async ({ page }) => {
  const account = await openAccount(page.request);
  const { post } = await signIn(page.request, account);
  const products = await read<ProductRecord[]>(page, 'Products/latest?country=KW');
  for (const { id } of products.slice(0, 2)) await post(`product/${id}/add-favourite`);
  const t = await openAsUser(page, 'myaccount', account);
  await page.getByText(t('favorite_items', { ns: 'myaccount' })).click();
  const marked = hearts(page, t);
  await expect(marked).toHaveCount(2);
  await expect(marked.first()).toHaveAttribute('aria-checked', 'true');
  const removed = page.waitForResponse(/remove-favourite$/);
  await marked.first().click();
  await expect(marked).toHaveCount(1);
  expect((await removed).ok()).toBe(true);
});

test('a list finds its products again below another list', async ({ page }) => {
  const t = await openAsGuest(page, 'viewAllCategory/authentic');
  const cards = hearts(page, t);
  const back = button(page, t('back'));
  const firstTitle = () =>
    cards.first().locator('xpath=../../..').getByRole('button').first().getAttribute('aria-label');
  await expect(cards.first()).toBeVisible();
  const shown = await firstTitle();

  await button(page, shown!).click();
  await link(page, t('view_all')).first().click();
  await expect(page).toHaveURL(/viewAllCategory\/(sellerProduct|relatedProduct)/);
  await expect(cards.first()).toBeVisible();
  await back.click();
  await expect(page).toHaveURL(/product\//);
  await back.click();
  await expect.poll(firstTitle).toBe(shown);
});
