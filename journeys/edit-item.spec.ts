import { expect, test, type Page, type Request } from '@playwright/test';
import type { BrandRecord, CategoryNodeRecord, Language, SpecAttributeRecord } from '#/core/records';
import { addAddress, signIn } from './new-account';
import { openSellerAccount } from './new-seller';
import { catchNotifications } from './pushes';
import {
  addPhotos,
  choice,
  chooseBox,
  chooseCategory,
  chooseSpecs,
  photos,
  price,
  sell,
  setPrice,
} from './selling-steps';
import { button, field, heading, hold, read, shown, type Texts } from './steps';
import { openAsUser } from './user';

const items = { ns: 'myitems' } as const;

/** The row of a side of the item, which also says when something is missing there. */
const row = (page: Page, t: Texts, title: string, isMissing = false) => {
  const name = t(title, { ...items, value: 2 });
  return button(page, isMissing ? `${name}, ${t('missing_data', items)}` : name);
};
const answer = (page: Page, t: Texts, text: 'yes' | 'no') =>
  page
    .getByRole('dialog')
    .getByRole('button', { name: t(text, sell), exact: true })
    .click();

async function photograph(page: Page, t: Texts) {
  await row(page, t, 'photos_videos', true).click();
  for (const photo of photos.slice(0, 2)) {
    await button(page, t('tap_to_upload', sell)).click();
    await addPhotos(page, t, [photo]);
    const cropper = page.getByRole('dialog', { name: t('crop_photo') });
    await cropper.getByRole('button', { name: t('save') }).click();
  }
  await button(page, t('save')).click();
  await expect(row(page, t, 'photos_videos')).toBeVisible();
}

const words = 'It stood in our hall for years, and looks like new.';
async function describe(page: Page, t: Texts) {
  await field(page, t('enter_item_name', sell)).fill('Armchair');
  await field(page, t('write_description', sell)).fill(words);
}

/** The marketplace refuses the first category, and the seller chooses again. */
async function tellWhatItIs(page: Page, t: Texts, language: Language) {
  await row(page, t, 'categories', true).click();
  await answer(page, t, 'yes');
  const refusal = { error: { statusCode: 422, message: 'Nothing goes there today.' } };
  await page.route('**/draft/*', (route) => route.fulfill({ status: 422, json: refusal }), { times: 1 });
  await chooseCategory(page, language);
  await expect(page.getByRole('alert').filter({ hasText: refusal.error.message })).toBeVisible();
  await expect(heading(page, t('select_category'))).toBeVisible();

  const category = await chooseCategory(page, language);
  await expect(button(page, t('save'))).toBeDisabled();
  await button(page, t('select_brand', sell)).click();
  await chooseSpecs(page, language, category, t('save'));
  await expect(row(page, t, 'categories')).toBeVisible();
  await expect(row(page, t, 'brands_specification')).toBeVisible();
}

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`a seller finishes a draft, and changes the item once it is on sale (${language})`, async ({
    page,
  }) => {
    // The reviewers take their time.
    test.slow();
    const account = await openSellerAccount(page.request);
    const { id } = await account.beginDraft();
    const t = await openAsUser(page, `editItem/draft/${id}`, account, language);
    await expect(button(page, t('submit_draft', items))).toBeDisabled();

    await photograph(page, t);
    await tellWhatItIs(page, t, language);

    await row(page, t, 'condition', true).click();
    await choice(page, /./).nth(3).click();
    await button(page, t('save')).click();

    await row(page, t, 'itemname_description', true).click();
    await describe(page, t);
    await button(page, t('submit')).click();

    await row(page, t, 'shipping_pricing_pickup_address', true).click();
    await choice(page, /./).nth(1).click();
    await chooseBox(page, t);
    await setPrice(page, t, '٢٠,٥');
    await expect(page.getByText(t('your_earning', sell))).toBeVisible();
    await button(page, t('save')).click();
    await button(page, t('submit_draft', items)).click();
    await expect(heading(page, t('my_items'))).toBeVisible();

    const listing = async () => (await account.listings())[0];
    await expect.poll(async () => (await listing()).published, { timeout: 30_000 }).toBe(true);
    const onSale = await listing();
    expect(onSale).toMatchObject({ title: 'Armchair', salePrice: 20.5, images: { length: 2 } });

    await page.goto(`/app/varko/editItem/listed/${onSale.id}`);
    await expect(button(page, t('submit_updates', items))).toBeDisabled();
    await expect(row(page, t, 'categories')).toHaveCount(0);
    const ask = async (amount: string) => {
      await row(page, t, 'shipping_pricing_pickup_address').click();
      // The method that the seller chose for the draft, not the first of the list.
      await expect(choice(page, /./).nth(1)).toBeChecked();
      await price(page, t).fill('5501');
      await expect(page.getByRole('alert').filter({ hasText: '5500' })).toBeVisible();
      await setPrice(page, t, amount);
      await button(page, t('save')).click();
      await expect(heading(page, t('edit_item'))).toBeVisible();
      const asked = t('money_dynamic', { value: `${amount}.000`, value2: 'KWD' });
      await expect(page.getByText(asked).filter(shown)).toBeVisible();
    };
    await ask('30');
    const drop = await hold(page, /\/updates\?/);
    await button(page, t('back')).click();
    await answer(page, t, 'yes');
    await expect(heading(page, t('my_items'))).toBeVisible();

    // Opened again at once, the listing waits for the marketplace, and shows nothing of what was dropped.
    await button(page, /Armchair/).click();
    await button(page, t('edit_listing', items)).click();
    await expect(page.getByRole('progressbar').filter(shown)).toBeVisible();
    await expect(button(page, t('submit_updates', items))).toHaveCount(0);
    drop();
    const stored = t('money_dynamic', { value: '20.500', value2: 'KWD' });
    await expect(page.getByText(stored).filter(shown)).toBeVisible();
    await expect(button(page, t('submit_updates', items))).toBeDisabled();

    // The page has an address of its own: it is still there after a reload.
    await page.reload();
    await ask('25');
    await button(page, t('submit_updates', items)).click();
    await expect(heading(page, t('my_items'))).toBeVisible();
    expect((await listing()).updates?.status).toBe('pending');
  });
}

test('a step keeps its item and what was typed, whatever opens above it', async ({ page }) => {
  const pressPush = await catchNotifications(page);
  const account = await openSellerAccount(page.request);
  const [other, { id }] = [await account.beginDraft(), await account.beginDraft()];
  const t = await openAsUser(page, `editItem/draft/${id}`, account);
  await row(page, t, 'itemname_description', true).click();
  await describe(page, t);

  await pressPush('varko://selling/orders/1');
  await expect(page.getByText(t('unknown_order', items))).toBeVisible();
  await button(page, t('back')).click();
  await expect(field(page, t('enter_item_name', sell))).toHaveValue('Armchair');
  await pressPush('varko://drafts');
  await page.getByText(t('unnamed', items)).filter(shown).last().click();
  await expect(button(page, t('edit_draft', items))).toBeVisible();
  await page.goBack();
  await button(page, t('submit')).click();
  await expect(row(page, t, 'itemname_description')).toBeVisible();
  const titles = (await account.drafts()).map((draft) => [draft.id, draft.title || '']);
  expect(Object.fromEntries(titles)).toEqual({ [id]: 'Armchair', [other.id]: '' });
});

test('the courier comes to the address that the seller sees', async ({ page }) => {
  const account = await openSellerAccount(page.request);
  const newHome = await addAddress(page.request, await signIn(page.request, account));
  const { id } = await account.beginDraft();
  const t = await openAsUser(page, `editItem/draft/${id}`, account, 'ar');
  const save = async () => {
    await expect(page.getByText(t('your_earning', sell))).toBeVisible();
    await button(page, t('save')).click();
    await expect(heading(page, t('edit_item'))).toBeVisible();
    return (await account.drafts())[0].pickupAddress?.id;
  };
  await row(page, t, 'shipping_pricing_pickup_address', true).click();
  await chooseBox(page, t);
  await setPrice(page, t, '20');
  expect(await save()).not.toBe(newHome);

  await row(page, t, 'shipping_pricing_pickup_address').click();
  await page.getByText(t('change_address', { ns: 'address' })).click();
  await choice(page, /./).last().click();
  await button(page, t('back')).click();
  expect(await save()).toBe(newHome);
});

test('a draft in another category lacks its brand and its answers, also after a restart', async ({
  page,
}) => {
  const account = await openSellerAccount(page.request);
  const { id } = await account.beginDraft();
  const tree = await read<CategoryNodeRecord[]>(page, 'Products/categories/tree?lang=en');
  const categoryId = tree[4].children[0].children[1].data.id;
  const [brand] = await read<BrandRecord[]>(page, `Products/categories/${categoryId}/brands`);
  const asked = await read<SpecAttributeRecord[]>(page, `products/categories/${categoryId}/attributes`);
  const answers = asked.map((attribute) => ({
    attributeId: attribute.id,
    attributeValueId: attribute.options[0].attributeValueSetId,
  }));
  await account.changeDraft(id, 'patch', { categoryId, brandId: brand.id });
  await account.changeDraft(id, 'post', answers, '/attribute/multiple');

  const t = await openAsUser(page, `editItem/draft/${id}`, account);
  await expect(row(page, t, 'brands_specification')).toBeVisible();
  await row(page, t, 'categories').click();
  await answer(page, t, 'yes');
  await chooseCategory(page, 'en');
  await expect(heading(page, t('item_info'))).toBeVisible();
  await page.goBack();
  await page.goBack();
  await expect(row(page, t, 'brands_specification', true)).toBeVisible();
  await page.reload();
  // No brand is known, neither the old one nor another.
  await expect(page.getByText('Other', { exact: true }).filter(shown)).toBeVisible();
  await expect(row(page, t, 'brands_specification', true)).toBeVisible();
});

test('a draft ends in the category that its seller has chosen last, however slow the first one is', async ({
  page,
}) => {
  const account = await openSellerAccount(page.request);
  const { id } = await account.beginDraft();
  const home = (await read<CategoryNodeRecord[]>(page, 'Products/categories/tree?lang=en'))[4];
  const beds = home.children[0].children[1].data;
  await account.changeDraft(id, 'patch', { categoryId: beds.id });
  const t = await openAsUser(page, `editItem/draft/${id}`, account);
  await row(page, t, 'categories').click();
  await answer(page, t, 'yes');
  let moves = 0;
  const isMove = (request: Request) => request.postData()?.includes('categoryId') === true;
  page.on('response', (response) => void (moves += isMove(response.request()) ? 1 : 0));
  const letMovesPass = await hold(page, `**/draft/${id}`);
  await chooseCategory(page, 'en');
  await expect(heading(page, t('item_info'))).toBeVisible();
  await page.goBack();
  for (const { name } of [home.data, home.children[0].data, beds]) await button(page, name).click();
  await expect(heading(page, t('item_info'))).toBeVisible();
  letMovesPass();
  await expect.poll(() => moves).toBe(2);
  expect(await account.drafts()).toMatchObject([{ category: { id: beds.id } }]);
});

test('a draft gets its new category and a brand, though a push opens another page meanwhile', async ({
  page,
}) => {
  const pressPush = await catchNotifications(page);
  const account = await openSellerAccount(page.request);
  const { id } = await account.beginDraft();
  const t = await openAsUser(page, `editItem/draft/${id}`, account);
  await row(page, t, 'categories', true).click();
  await answer(page, t, 'yes');
  const moveBelowPush = async (answerMove: () => void) => {
    const categoryId = await chooseCategory(page, 'en');
    await expect(heading(page, t('item_info'))).toBeVisible();
    await pressPush('varko://selling/orders/1');
    await expect(page.getByText(t('unknown_order', items))).toBeVisible();
    const answered = page.waitForResponse(`**/draft/${id}`);
    answerMove();
    await answered;
    return categoryId;
  };

  let refuse = () => {};
  const refused = new Promise<void>((resolve) => (refuse = resolve));
  const refusal = { error: { statusCode: 422, message: 'Nothing goes there today.' } };
  await page.route(
    `**/draft/${id}`,
    (route) => refused.then(() => route.fulfill({ status: 422, json: refusal })),
    { times: 1 },
  );
  await moveBelowPush(refuse);
  await expect(page.getByRole('alert').filter({ hasText: refusal.error.message })).toBeVisible();
  await button(page, t('back')).click();
  await expect(heading(page, t('select_category'))).toBeVisible();

  const categoryId = await moveBelowPush(await hold(page, `**/draft/${id}`));
  await button(page, t('back')).click();
  await button(page, new RegExp(`^${t('select_brand', sell)}`)).click();
  await chooseSpecs(page, 'en', categoryId, t('save'));
  await expect(heading(page, t('edit_item'))).toBeVisible();
  expect(await account.drafts()).toMatchObject([{ category: { id: categoryId }, brand: {} }]);
});

test('a draft asks for a box size, also where the marketplace says that it has none', async ({ page }) => {
  const account = await openSellerAccount(page.request);
  const { id } = await account.beginDraft();
  await page.route(`**/api/**/draft/${id}?*`, async (route) => {
    const draft = (await (await route.fetch()).json()) as object;
    await route.fulfill({ json: { ...draft, boxSize: null } });
  });
  const t = await openAsUser(page, `editItem/draft/${id}`, account);
  await row(page, t, 'shipping_pricing_pickup_address', true).click();
  await expect(page.getByText(t('no_box_size', { ns: 'validation' }))).toBeVisible();
});
