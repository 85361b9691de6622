/*
 * Drives the product filter in a browser and checks it from two sides: what the page shows, and
 * which query parameters the product search carries. A test calls nextSearch before the action
 * that sends a request, then awaits the promise and compares its parameters through asked. Paging,
 * language and country are left out of that comparison, so what remains is the filter and the
 * keywords. Further tests follow the filter over a second search, over steps back, and in a narrow
 * window.
 */
import { expect, test, type Page, type Request } from '@playwright/test';
import type { BrandRecord, Language } from '#/core/records';
import { openAsGuest } from './guest';
import { button, drag, hearts, link, read, shown } from './steps';

/**
 * The exact match keeps a label from also finding a longer label that contains it.
 */
const option = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true }).filter(shown);

/** What a search of products asks for, beside the page, the country and the language. */
const asked = (request: Request) =>
  Object.fromEntries(
    [...new URL(request.url()).searchParams].filter(
      ([name, value]) => value && !['limit', 'offset', 'lang', 'country'].includes(name),
    ),
  );
/**
 * Must be called before the action that sends the search, as waitForRequest doesn't see requests
 * that have already gone out. The end of the pattern keeps offset=20 from matching offset=200, and
 * the default of 0 stands for a first page.
 */
const nextSearch = (page: Page, offset = 0) =>
  page.waitForRequest((request) =>
    new RegExp(`Products/search\\?.*offset=${offset}(&|$)`).test(request.url()),
  );

/** Moves a thumb of the price slider by so many pixels towards the end of the line. */
async function slide(page: Page, thumb: string, distance: number) {
  // The box is null for an element that isn't visible, so the slider has to be on the page before
  // this is called.
  const box = (await page.getByRole('slider', { name: thumb }).boundingBox())!;
  // The drag starts in the middle of the thumb and keeps its height. The distance is added to x,
  // so a positive one goes to the right in both languages: from x 300, -60 ends at 240.
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await drag(page, [x, y], [x + distance, y]);
}

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`a guest filters the featured products, and leaves no filter behind (${language})`, async ({
    page,
  }) => {
    const brands = await read<BrandRecord[]>(page, 'Products/brands?country=KW');
    const t = await openAsGuest(page, 'home', language);
    const text = (key: string) => t(key, { ns: 'filter' });
    const featured = page.getByRole('heading', { name: t('featured_product', { ns: 'product' }) });
    // The step to the heading's parent limits the search to the featured section, so that links of
    // other sections don't match.
    await featured.locator('xpath=..').getByRole('link').click();

    await button(page, t('filter')).click();
    await option(page, text('price_low_to_high')).click();
    await option(page, text('hide_sold_out')).click();
    // The slider is mirrored in Arabic, where the highest price sits at the left end. Dragging
    // right there and left in English lowers the highest price in both.
    await slide(page, text('highest_price'), language === 'ar' ? 60 : -60);

    // A chosen brand stays chosen while the search hides it.
    await button(page, text('brands')).click();
    const sheet = page.getByRole('dialog');
    await sheet.getByRole('checkbox', { name: brands[0].name }).click();
    // Four letters from inside the name, in capitals: "Tamrella" would give "AMRE". The brand is
    // only found if the search looks within names and ignores case.
    await sheet.getByRole('searchbox').fill(brands[1].name.slice(1, 5).toUpperCase());
    await expect(sheet.getByRole('checkbox', { name: brands[0].name })).toHaveCount(0);
    await sheet.getByRole('checkbox', { name: brands[1].name }).click();
    await sheet.getByRole('button', { name: t('apply') }).click();
    const names = [brands[0].name, brands[1].name].join(t('list_separator'));
    await expect(page.getByText(names, { exact: true })).toBeVisible();

    const search = nextSearch(page);
    // The sheet and the filter page both have a button with this text. The sheet must be gone
    // before the next click, or the locator could find two buttons.
    await expect(sheet).toHaveCount(0);
    await button(page, t('apply')).click();
    // The exact highest price depends on how the pixels of the drag turn into a value, so it is
    // taken out and only checked against a range.
    const { maxPrice, ...rest } = asked(await search);
    expect(Number(maxPrice)).toBeGreaterThan(1000);
    expect(Number(maxPrice)).toBeLessThan(4000);
    const chosen = { featured: 'true', order: 'price_LH', inStock: 'true', minPrice: '1' };
    expect(rest).toMatchObject(chosen);
    // Joining the values finds the brand's id whichever parameter carries it.
    expect(Object.values(rest).join()).toContain(brands[1].id);

    await button(page, t('filter')).click();
    await expect(option(page, text('price_low_to_high'))).toBeChecked();
    // Resetting searches at once, without a click on apply, so the wait has to be in place before
    // the reset.
    const unfiltered = nextSearch(page);
    await button(page, t('reset_all')).click();
    // An exact comparison: any filter left over would fail it. The featured parameter stays
    // because it belongs to the list that was opened.
    expect(asked(await unfiltered)).toEqual({ featured: 'true' });

    await button(page, t('filter')).click();
    await expect(option(page, text('price_low_to_high'))).not.toBeChecked();
    // This choice is applied and the list is left. Opening the list again from the home feed must
    // start without it.
    await option(page, text('latest')).click();
    await button(page, t('apply')).click();
    await button(page, t('back')).click();
    await featured.locator('xpath=..').getByRole('link').click();
    await button(page, t('filter')).click();
    await expect(option(page, text('latest'))).not.toBeChecked();
  });
}

test('a search result follows the filter, and goes on where it stands', async ({ page }) => {
  const t = await openAsGuest(page, 'home');
  await button(page, t('search')).click();
  // Typing already sends a search with offset 0. It has to be awaited before the next wait is set
  // up, or that wait could end with the suggestions instead of the full result.
  const suggestions = nextSearch(page);
  await page.getByRole('searchbox').filter(shown).fill('camera');
  await suggestions;
  const first = nextSearch(page);
  await link(page, t('view_all')).click();
  expect(asked(await first)).toEqual({ keywords: 'camera' });
  const count = (value: number) =>
    page.getByText(t('result_count', { ns: 'product', value }), { exact: true });
  await expect(count(20)).toBeVisible();

  await button(page, t('filter')).click();
  await option(page, t('price_high_to_low', { ns: 'filter' })).click();
  const filtered = nextSearch(page);
  await button(page, t('apply')).click();
  expect(asked(await filtered)).toMatchObject({ keywords: 'camera', order: 'price_HL' });
  await expect(count(20)).toBeVisible();

  // Set up before any scrolling, since the first turn of the wheel may already ask for the
  // products from 20 on.
  const next = nextSearch(page, 20);
  // The wheel acts on whatever lies under the mouse, so the mouse is put over the list first.
  await page.mouse.move(195, 600);
  // A turn of the wheel may come too early to have an effect. It is repeated until the count has
  // left the view, and the short timeout keeps each attempt brief.
  await expect(async () => {
    await page.mouse.wheel(0, 4000);
    await expect(count(20)).not.toBeInViewport({ timeout: 500 });
  }).toPass();
  await page.mouse.wheel(0, 9000);
  expect(asked(await next)).toMatchObject({ keywords: 'camera', order: 'price_HL' });
});

test('a filter that is kept for the next search shows, and can be taken away where it finds nothing', async ({
  page,
}) => {
  const t = await openAsGuest(page, 'home');
  const seek = async (keyword: string) => {
    await button(page, t('search')).click();
    await page.getByRole('searchbox').filter(shown).fill(keyword);
    await link(page, t('view_all')).click();
  };
  await seek('camera');
  await expect(button(page, t('filter'))).not.toHaveAttribute('aria-selected', 'true');
  await button(page, t('filter')).click();
  // Raises the lowest price so far that no camera is left, which the empty result below confirms.
  await slide(page, t('lowest_price', { ns: 'filter' }), 200);
  await button(page, t('apply')).click();
  const none = page.getByText(t('sorry_no_products_found')).filter(shown);
  await expect(none).toBeVisible();
  await button(page, t('back')).click();
  await button(page, t('close')).click();

  // The second search uses another keyword and sets no filter, so an empty result here comes from
  // the price that was kept.
  await seek('watch');
  await expect(none).toBeVisible();
  await expect(button(page, t('filter'))).toHaveAttribute('aria-selected', 'true');
  await button(page, t('reset_all')).click();
  await expect(hearts(page, t).first()).toBeVisible();
  await expect(button(page, t('filter'))).not.toHaveAttribute('aria-selected', 'true');
});

test('a search keeps its filter while the other items of a seller are looked through', async ({ page }) => {
  const t = await openAsGuest(page, 'home');
  await button(page, t('search')).click();
  await page.getByRole('searchbox').filter(shown).fill('camera');
  await link(page, t('view_all')).click();
  await button(page, t('filter')).click();
  await option(page, t('latest', { ns: 'filter' })).click();
  const filtered = nextSearch(page);
  await button(page, t('apply')).click();
  await filtered;
  await hearts(page, t).first().waitFor();
  const card = page
    .getByRole('button', { name: /camera/i })
    .filter(shown)
    .first();
  await card.click();
  await link(page, t('view_all')).first().click();
  await hearts(page, t).first().waitFor();

  // The listener is added only now, so the searches made so far don't count. Once true, the flag
  // stays true whatever requests follow.
  let isAskedAgain = false;
  page.on('request', (request) => (isAskedAgain ||= request.url().includes('keywords=camera')));
  await button(page, t('back')).click();
  await button(page, t('back')).click();
  // The card has to be back before the flag is read, which gives the return time to send a search
  // if it were going to.
  await expect(card).toBeVisible();
  await expect(button(page, t('filter'))).toHaveAttribute('aria-selected', 'true');
  expect(isAskedAgain).toBe(false);
});

test('the prices can be read beside the thumbs of the slider in a small window', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  const t = await openAsGuest(page, 'home');
  await button(page, t('search')).click();
  await page.getByRole('searchbox').filter(shown).fill('watch');
  await link(page, t('view_all')).click();
  await button(page, t('filter')).click();
  // The child of the slider element is what gets measured here, not the slider itself.
  const thumb = page.getByRole('slider', { name: t('highest_price', { ns: 'filter' }) }).locator('> div');
  const price = await page.getByText('5500').filter(shown).boundingBox();
  const { x, width } = (await thumb.boundingBox())!;
  // The right edge of the thumb must lie left of where the price begins: a thumb at 250 that is 20
  // wide needs a price that starts beyond 270.
  expect(x + width).toBeLessThan(price!.x);
});
