import { expect, test, type Page } from '@playwright/test';
import type { CategoryNodeRecord, Language } from '#/core/records';
import { openAsGuest } from './guest';
import { button, heading, hearts, read } from './steps';

/** A category of each level, from the top down. The lowest one holds fewer products than those above it. */
async function findPath(page: Page, language: Language) {
  const [, top] = await read<CategoryNodeRecord[]>(page, `Products/categories/tree?lang=${language}`);
  const [middle] = top.children;
  return [top, middle, middle.children.at(-1)!].map(({ data }) => data);
}

/** Collects the first pages for which product lists ask. The strips of home, which lies below, ask for shorter ones. */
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
    await expect(hearts(page, t).first()).toBeVisible();
    await button(page, middle.name).click();
    await button(page, leaf.name).click();
    await expect(heading(page, leaf.name)).toBeVisible();
    await expect(hearts(page, t).first()).toBeVisible();
    expect(asked.map((query) => query.get('categories'))).toEqual([middle.id, leaf.id]);

    await button(page, t('back')).click();
    await expect(button(page, middle.name)).toBeVisible();
    await expect(hearts(page, t).first()).toBeVisible();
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
  await expect(heading(page, leaf.name)).toBeVisible();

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

  // The level above still has its own list. Going down from it again drops the filter.
  await button(page, t('back')).click();
  await expect(hearts(page, t).first()).toBeVisible();
  expect(pages()).toEqual([all, ...narrowed]);
  await button(page, middle.name).click();
  await expect.poll(pages).toEqual([all, ...narrowed, all]);
});

test('a category takes its filter with it, also where the user goes back without the header', async ({
  page,
}) => {
  const [top, middle] = await findPath(page, 'en');
  const t = await openAsGuest(page, 'categories');
  await page.getByRole('tab', { name: top.name, exact: true }).click();
  await page.getByRole('button', { name: middle.name, exact: true, expanded: false }).click();
  const asked = searches(page);
  const openCategory = async () => {
    await button(page, t('view_all')).click();
    await expect(hearts(page, t).first()).toBeVisible();
  };
  await openCategory();
  await button(page, t('filter')).click();
  await page.getByText(t('price_low_to_high', { ns: 'filter' })).click();
  await button(page, t('apply')).click();
  await expect(button(page, t('filter'))).toHaveAttribute('aria-selected', 'true');
  // Like a swipe, and Android's button.
  await page.goBack();
  await openCategory();
  expect(asked.map((query) => query.get('order'))).toEqual([null, 'price_LH', null]);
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

test('the last category can be pressed in a small window', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  const tree = await read<CategoryNodeRecord[]>(page, 'Products/categories/tree?lang=en');
  const longest = (nodes: CategoryNodeRecord[]) =>
    nodes.reduce((one, other) => (other.children.length > one.children.length ? other : one));
  const top = tree.find(({ children }) => children.includes(longest(tree.flatMap((node) => node.children))))!;
  await openAsGuest(page, 'categories');
  await page.getByRole('tab', { name: top.data.name, exact: true }).click();
  await button(page, longest(top.children).data.name).click();
  const last = button(page, top.children.at(-1)!.data.name);
  await last.click();
  await expect(last).toHaveAttribute('aria-expanded', 'true');
});
