/*
 * Follows the ways that lead out of the home feed: sections, categories, brands, the banner and
 * direct links. The tests compare the address after each step with the place it should lead to,
 * and go back to the feed for the next one. The last test cuts the feed's requests off to try the
 * retry button.
 */
import { expect, test } from '@playwright/test';
import type { BrandRecord, Language } from '#/core/records';
import { openAsGuest } from './guest';
import { button, heading, link, read, shown } from './steps';

for (const language of ['en', 'ar'] as const satisfies Language[]) {
  test(`a guest looks around from the home feed (${language})`, async ({ page }) => {
    const t = await openAsGuest(page, '', language);
    for (const title of ['featured_brands', 'featured_product', 'latest_on_varko', 'discounted', 'luxury']) {
      await expect(heading(page, t(title, { ns: 'product' }))).toBeVisible();
    }

    // Names of categories and brands come with the data and not from the translations, so they are
    // written out for each language.
    const fashion = language === 'ar' ? 'أزياء' : 'Fashion';
    await link(page, fashion).click();
    await expect(page).toHaveURL(/\/category\//);
    await expect(page.getByText(fashion, { exact: true }).filter(shown).first()).toBeVisible();
    await page.goBack();

    const brand = language === 'ar' ? 'تامريلا' : 'Tamrella';
    await link(page, brand).click();
    await expect(page).toHaveURL(/\/brand\//);
    await expect(page.getByText(brand, { exact: true }).filter(shown).first()).toBeVisible();
    await page.goBack();

    await link(page, t('view_all')).first().click();
    await expect(page).toHaveURL(/\/viewAllCategory\/featured/);
  });
}

test('the banner turns by itself and leads where it says', async ({ page }) => {
  await openAsGuest(page, '');
  const second = page.getByRole('link', { name: /^Good things, smaller prices/ });
  // Nothing is clicked before this, so the slide has to come into view by itself. Waiting for nine
  // tenths of it keeps the click from landing while it is still mostly outside.
  await expect(second).toBeInViewport({ ratio: 0.9 });
  await second.click();
  await expect(page).toHaveURL(/\/viewAllCategory\/discounted/);
});

test('a link to home can name a category or a brand', async ({ page }) => {
  const brands = await read<BrandRecord[]>(page, 'Products/brands');
  // The brand's id stands in the second place of the path, with 0 in the first, and the app must
  // move on to the brand's own page.
  await openAsGuest(page, `home/0/${brands[0].id}`);
  await expect(page).toHaveURL(new RegExp(`/brand/${brands[0].id}`));
  await expect(page.getByText(brands[0].name, { exact: true }).filter(shown).first()).toBeVisible();
});

test('a feed that did not come can be asked for again', async ({ page }) => {
  const isFeed = /api\/(Products|Settings\/home)/;
  await page.route(isFeed, (route) => route.abort());
  const t = await openAsGuest(page, '');
  const retry = button(page, t('try_again'));
  await expect(retry).toBeVisible();
  // Lifted before the click, or the retry would be cut off as well.
  await page.unroute(isFeed);
  await retry.click();
  await expect(heading(page, t('latest_on_varko', { ns: 'product' }))).toBeVisible();
  await expect(retry).toBeHidden();
});
