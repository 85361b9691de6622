import { expect, test, type Page } from '@playwright/test';
import type { CategoryNodeRecord, Language } from '#/core/records';
import { openAsGuest } from './guest';

/** Pages below the one in front stay in the document. */
const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });
const title = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true });
const cards = (page: Page, name: string) => page.getByRole('switch', { name }).filter({ visible: true });

/** The way down to a category of the third level, which holds less than those above it. */
async function findPath(page: Page, language: Language) {
  const answer = await page.request.get(`/api/Products/categories/tree?lang=${language}`);
  const top = ((await answer.json()) as CategoryNodeRecord[])[1];
  const [middle] = top.children;
  return [top, middle, middle.children.at(-1)!].map(({ data }) => data);
}

/** The first pages that product lists ask for; the strips of home, which lies below, are shorter. */
function searches(page: Page) {
  const asked: URLSearchParams[] = [];
  page.on('request', (request) => {
    const { pathname, searchParams } = new URL(request.url());
    const isFirst = searchParams.get('limit') === '20' && searchParams.get('offset') === '0';
    if (pathname.endsWith('Products/search') && isFirst) asked.push(searchParams);
  });
  return asked;
}

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`a guest goes down through the categories and up again (${language})`, async ({ page }) => {
    const [top, middle, leaf] = await findPath(page, language);
    const t = await openAsGuest(page, 'categories', language);
    await page.getByRole('searchbox').fill(leaf.name.toUpperCase());
    const row = page.getByRole('button', { name: middle.name, exact: true, expanded: false });
    await row.click();
    await expect(button(page, leaf.name)).toBeVisible();
    await page.getByRole('searchbox').fill('');
    await page.getByRole('tab', { name: top.name, exact: true }).click();
    await row.click();

    const asked = searches(page);
    await button(page, t('view_all')).click();
    await expect(cards(page, t('favourite')).first()).toBeVisible();
    await button(page, middle.name).click();
    await button(page, leaf.name).click();
    await expect(title(page, leaf.name)).toBeVisible();
    await expect(cards(page, t('favourite')).first()).toBeVisible();
    expect(asked.map((query) => query.get('categories'))).toEqual([middle.id, leaf.id]);

    await button(page, t('back')).click();
    await expect(button(page, middle.name)).toBeVisible();
    await expect(cards(page, t('favourite')).first()).toBeVisible();
    await page.reload();
    await expect(button(page, middle.name)).toBeVisible();
    await button(page, t('back')).click();
    await expect(page).toHaveURL(/home$/);
    expect(asked.filter((query) => query.has('categories', leaf.id))).toHaveLength(1);
  });
}

test('a filter narrows the level on which it was chosen', async ({ page }) => {
  const [, middle, leaf] = await findPath(page, 'en');
  const asked = searches(page);
  const t = await openAsGuest(page, `category/${middle.id}`);
  await button(page, middle.name).click();
  await button(page, leaf.name).click();
  await expect(title(page, leaf.name)).toBeVisible();

  await button(page, t('filter')).click();
  await page.getByText(t('price_low_to_high', { ns: 'filter' })).click();
  await button(page, t('apply')).click();
  const pages = () => asked.map((query) => [query.get('categories'), query.get('order')]);
  const all = [middle.id, null];
  const narrowed = [
    [leaf.id, null],
    [leaf.id, 'price_LH'],
  ];
  await expect.poll(pages).toEqual([all, ...narrowed]);

  // The level above has its own list still. Going down from it takes the filter away.
  await button(page, t('back')).click();
  await expect(cards(page, t('favourite')).first()).toBeVisible();
  expect(pages()).toEqual([all, ...narrowed]);
  await button(page, middle.name).click();
  await expect.poll(pages).toEqual([all, ...narrowed, all]);
});

test('a link to an unknown category leads back to the shop', async ({ page }) => {
  const t = await openAsGuest(page, 'category/unknown');
  await expect(page.getByText(t('sorry_no_products_found'))).toBeVisible();
  await button(page, t('back')).click();
  await expect(page).toHaveURL(/home$/);
});

test('the categories can be asked for again', async ({ page }) => {
  const isTree = /categories\/tree/;
  await page.route(isTree, (route) => route.abort());
  const t = await openAsGuest(page, 'categories');
  await expect(button(page, t('try_again'))).toBeVisible();
  await page.unroute(isTree);
  await button(page, t('try_again')).click();
  await expect(page.getByRole('tab').first()).toBeVisible();
});
