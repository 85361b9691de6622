import { expect, type Page } from '@playwright/test';
import type { BrandRecord, CategoryNodeRecord, Language, SpecAttributeRecord } from '#/core/records';
import { button, field, read, shown, type Texts } from './steps';

/** What sellers do in the listing flow, and again when they change an item. */

export const sell = { ns: 'sell' } as const;
export const photos = ['sell', 'truck', 'money'].map((name) => `app/assets/images/sell/${name}.png`);
export const choice = (page: Page, name: string | RegExp) => page.getByRole('radio', { name }).filter(shown);

export async function addPhotos(page: Page, t: Texts, files: string[]) {
  const chooser = page.waitForEvent('filechooser');
  await button(page, t('open_gallery', sell)).click();
  await (await chooser).setFiles(files);
}

export async function photograph(page: Page, t: Texts) {
  await button(page, t('tap_to_upload', sell)).click();
  await addPhotos(page, t, photos.slice(0, 2));
  await button(page, t('next')).click();
}

/** Goes down to the first kind of furniture, and completes with its id. */
export async function chooseCategory(page: Page, lang: Language) {
  const tree = await read<CategoryNodeRecord[]>(page, `Products/categories/tree?lang=${lang}`);
  const home = tree[4];
  const furniture = home.children[0];
  const { id, name } = furniture.children[0].data;
  for (const category of [home.data.name, furniture.data.name, name]) await button(page, category).click();
  return id;
}

/** Picks the first brand of a category, and answers whatever else is asked before the `next` button works. */
export async function chooseSpecs(page: Page, lang: Language, id: string, next: string) {
  const [brand] = await read<BrandRecord[]>(page, `Products/categories/${id}/brands?lang=${lang}`);
  await button(page, brand.name).click();
  const attributes = `products/category/${id}/brand/${brand.id}/attributes`;
  for (const attribute of await read<SpecAttributeRecord[]>(page, attributes)) {
    await expect(button(page, next)).toBeDisabled();
    await button(page, attribute.name[lang]!).click();
    await button(page, attribute.options[1].value[lang]!).click();
  }
  await button(page, next).click();
}

export async function tellWhatItIs(page: Page, t: Texts, lang: Language) {
  await chooseSpecs(page, lang, await chooseCategory(page, lang), t('next'));
}

export async function describe(page: Page, t: Texts, title: string, next = t('next')) {
  await field(page, t('enter_item_name', sell)).fill(title);
  await field(page, t('write_description', sell)).fill('It stood in our hall for years, and looks like new.');
  await button(page, next).click();
}

export async function chooseBox(page: Page, t: Texts) {
  await button(page, t('select_box_size', sell)).click();
  await page.getByRole('dialog').getByRole('radio').first().click();
}

export const price = (page: Page, t: Texts) =>
  page.getByRole('textbox', { name: t('price', sell), exact: true });

/**
 * Types a price, and waits until the marketplace has reckoned with it. The button below turns busy for that, and a press that
 * has begun a moment before is lost.
 */
export async function setPrice(page: Page, t: Texts, amount: string) {
  const reckoned = page.waitForResponse(/calculate-prices/);
  await price(page, t).fill(amount);
  await reckoned;
}
