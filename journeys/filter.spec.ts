import { expect, test, type Page, type Request } from '@playwright/test';
import type { BrandRecord, Language } from '#/core/records';
import { openAsGuest } from './guest';

/** Pages below the one in front stay in the document. */
const shown = { visible: true };
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).filter(shown);
const option = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true }).filter(shown);

/** What a search of products asks for, beside the page, the country and the language. */
const asked = (request: Request) =>
  Object.fromEntries(
    [...new URL(request.url()).searchParams].filter(
      ([name, value]) => value && !['limit', 'offset', 'lang', 'country'].includes(name),
    ),
  );
const nextSearch = (page: Page, offset = 0) =>
  page.waitForRequest((request) =>
    new RegExp(`Products/search\\?.*offset=${offset}(&|$)`).test(request.url()),
  );

/** Moves a thumb of the price slider by so many pixels towards the end of the line. */
async function drag(page: Page, thumb: string, distance: number) {
  const box = (await page.getByRole('slider', { name: thumb }).boundingBox())!;
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + distance, y, { steps: 5 });
  await page.mouse.up();
}

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`a guest filters the featured products, and leaves no filter behind (${language})`, async ({
    page,
  }) => {
    const brands = (await (
      await page.request.get('/api/Products/brands?country=KW')
    ).json()) as BrandRecord[];
    const t = await openAsGuest(page, 'home', language);
    const text = (key: string) => t(key, { ns: 'filter' });
    const heading = page.getByRole('heading', { name: t('featured_product', { ns: 'product' }) });
    await heading.locator('xpath=..').getByRole('link').click();

    await button(page, t('filter')).click();
    await option(page, text('price_low_to_high')).click();
    await option(page, text('hide_sold_out')).click();
    await drag(page, text('highest_price'), language === 'ar' ? 60 : -60);

    // What the search hides stays marked.
    await button(page, text('brands')).click();
    const sheet = page.getByRole('dialog');
    await sheet.getByRole('checkbox', { name: brands[0].name }).click();
    await sheet.getByRole('searchbox').fill(brands[1].name.slice(1, 5).toUpperCase());
    await expect(sheet.getByRole('checkbox', { name: brands[0].name })).toHaveCount(0);
    await sheet.getByRole('checkbox', { name: brands[1].name }).click();
    await sheet.getByRole('button', { name: t('apply') }).click();
    const names = [brands[0].name, brands[1].name].join(t('list_separator'));
    await expect(page.getByText(names, { exact: true })).toBeVisible();

    const search = nextSearch(page);
    await expect(sheet).toHaveCount(0);
    await button(page, t('apply')).click();
    const { maxPrice, ...rest } = asked(await search);
    expect(Number(maxPrice)).toBeGreaterThan(1000);
    expect(Number(maxPrice)).toBeLessThan(4000);
    const chosen = { featured: 'true', order: 'price_LH', inStock: 'true', minPrice: '1' };
    expect(rest).toMatchObject(chosen);
    expect(Object.values(rest).join()).toContain(brands[1].id);

    await button(page, t('filter')).click();
    await expect(option(page, text('price_low_to_high'))).toBeChecked();
    const unfiltered = nextSearch(page);
    await button(page, t('reset_all')).click();
    expect(asked(await unfiltered)).toEqual({ featured: 'true' });

    await button(page, t('filter')).click();
    await expect(option(page, text('price_low_to_high'))).not.toBeChecked();
    await option(page, text('latest')).click();
    await button(page, t('apply')).click();
    await button(page, t('back')).click();
    await heading.locator('xpath=..').getByRole('link').click();
    await button(page, t('filter')).click();
    await expect(option(page, text('latest'))).not.toBeChecked();
  });
}

test('a search result follows the filter, and goes on where it stands', async ({ page }) => {
  const t = await openAsGuest(page, 'home');
  await button(page, t('search')).click();
  await page.getByRole('searchbox').filter(shown).fill('watch');
  const first = nextSearch(page);
  await page
    .getByRole('link', { name: t('view_all') })
    .filter(shown)
    .click();
  expect(asked(await first)).toEqual({ keywords: 'watch' });
  const count = (value: number) =>
    page.getByText(t('result_count', { ns: 'product', value }), { exact: true });
  await expect(count(20)).toBeVisible();

  await button(page, t('filter')).click();
  await option(page, t('price_high_to_low', { ns: 'filter' })).click();
  const filtered = nextSearch(page);
  await button(page, t('apply')).click();
  expect(asked(await filtered)).toMatchObject({ keywords: 'watch', order: 'price_HL' });
  await expect(count(20)).toBeVisible();

  const next = nextSearch(page, 20);
  await page.mouse.move(195, 600);
  await expect(async () => {
    await page.mouse.wheel(0, 4000);
    await expect(count(20)).not.toBeInViewport({ timeout: 500 });
  }).toPass();
  await page.mouse.wheel(0, 9000);
  expect(asked(await next)).toMatchObject({ keywords: 'watch', order: 'price_HL' });
});
