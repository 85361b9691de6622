import { expect, test, type Page } from '@playwright/test';
import type { BrandRecord, CategoryNodeRecord, CountryRecord } from '#/core/records';
import { addAddress, signIn } from './new-account';
import { openSellerAccount } from './new-seller';
import { catchNotifications } from './pushes';
import {
  choice,
  chooseBox,
  chooseCategory,
  chooseSpecs,
  describe,
  photograph,
  price,
  sell,
  setPrice,
} from './selling-steps';
import { button, heading, hold, read, shown, type Texts } from './steps';
import { openAsUser } from './user';

/** A seller works on a new item and on a stored one. What is answered for one of them never reaches the other. */

const items = { ns: 'myitems' } as const;
const row = (page: Page, t: Texts, title: string) => button(page, new RegExp(`^${t(title, items)}`));

/** A seller with a draft that is collected at a second address, which isn't the default one. */
async function openShop(page: Page) {
  const account = await openSellerAccount(page.request);
  const shopId = await addAddress(page.request, await signIn(page.request, account));
  const { user } = await signIn(page.request, account);
  const { id } = await account.beginDraft();
  const shop = user.address!.find((address) => address.id === shopId)!;
  await account.changeDraft(id, 'put', shop, '/pickupAddress');
  return { account, id, shopId, link: `varko://editItem/draft/${id}` };
}

async function tellUpToBrand(page: Page, t: Texts) {
  await photograph(page, t);
  return chooseCategory(page, 'en');
}
async function tellUpToBox(page: Page, t: Texts) {
  await chooseSpecs(page, 'en', await tellUpToBrand(page, t), t('next'));
  await choice(page, /./).nth(1).click();
  await button(page, t('next')).click();
  await describe(page, t, 'Vase');
  await chooseBox(page, t);
}

test('a new price leaves the pickup address of a stored item as it is', async ({ page }) => {
  const pressPush = await catchNotifications(page);
  const { account, link, shopId } = await openShop(page);
  const t = await openAsUser(page, 'sell', account);
  await tellUpToBox(page, t);
  for (let step = 0; step < 6; step++) await button(page, t('back')).click();
  await expect(page).toHaveURL(/home$/);

  await pressPush(link);
  await row(page, t, 'shipping_pricing_pickup_address').click();
  await chooseBox(page, t);
  await setPrice(page, t, '20');
  await button(page, t('save')).click();
  await expect(heading(page, t('edit_item'))).toBeVisible();
  expect(await account.drafts()).toMatchObject([{ salePrice: 20, pickupAddress: { id: shopId } }]);
});

test('a pickup address that was chosen for one stored item, and not saved, is not that of the next', async ({
  page,
}) => {
  const pressPush = await catchNotifications(page);
  const { account, id, link, shopId } = await openShop(page);
  const other = await account.beginDraft();
  const t = await openAsUser(page, `editItem/draft/${other.id}`, account);
  await row(page, t, 'shipping_pricing_pickup_address').click();
  await page.getByText(t('change_address', { ns: 'address' })).click();
  const home = choice(page, /./).first();
  await home.click();
  await expect(home).toBeChecked();
  await button(page, t('back')).click();

  await pressPush(link);
  await expect(heading(page, t('edit_item'))).toBeVisible();
  await row(page, t, 'shipping_pricing_pickup_address').click();
  await chooseBox(page, t);
  await setPrice(page, t, '20');
  await button(page, t('save')).click();
  await expect(heading(page, t('edit_item'))).toBeVisible();
  const saved = (await account.drafts()).find((draft) => draft.id === id);
  expect(saved).toMatchObject({ salePrice: 20, pickupAddress: { id: shopId } });
});

test('a stored item keeps the condition that was chosen for it, while another one is begun', async ({
  page,
}) => {
  const pressPush = await catchNotifications(page);
  const { account, id } = await openShop(page);
  const t = await openAsUser(page, `editItem/draft/${id}`, account);
  await row(page, t, 'condition').click();
  const chosen = choice(page, /./).nth(3);
  await chosen.click();
  const name = await chosen.getAttribute('aria-label');

  await pressPush('varko://sell');
  await chooseSpecs(page, 'en', await tellUpToBrand(page, t), t('next'));
  await choice(page, /./).nth(1).click();
  for (let step = 0; step < 4; step++) await button(page, t('back')).click();
  await expect(chosen).toBeChecked();
  await button(page, t('save')).click();
  await expect(heading(page, t('edit_item'))).toBeVisible();
  expect(await account.drafts()).toMatchObject([{ itemCondition: { name } }]);
});

test('a new item on its way keeps its sheet and what was chosen for it, while a stored one is looked at', async ({
  page,
}) => {
  const pressPush = await catchNotifications(page);
  const { account, link } = await openShop(page);
  const t = await openAsUser(page, 'sell', account);
  await tellUpToBox(page, t);
  const method = choice(page, /./).nth(1);
  await method.click();
  await price(page, t).fill('30');

  const visitStored = async () => {
    await pressPush(link);
    await row(page, t, 'shipping_pricing_pickup_address').click();
    await expect(choice(page, /./).first()).toBeChecked();
    for (let step = 0; step < 3; step++) await button(page, t('back')).click();
  };
  await visitStored();
  await expect(method).toBeChecked();
  await expect(price(page, t)).toHaveValue('30');

  const letPhotosPass = await hold(page, '**/storage/**');
  await button(page, t('submit')).click();
  const sheet = page.getByRole('dialog', { name: t('loading_sell', sell) });
  await expect(sheet).toBeVisible();
  await visitStored();
  await expect(sheet).toBeVisible();
  letPhotosPass();
  await expect(page).toHaveURL(/home$/);
  const [listing] = await account.listings();
  expect(listing).toMatchObject({ salePrice: 30, shippingMethod: { name: 'Same-day delivery' } });
});

test('a stored item is offered the brands of its own category, however late those of another come', async ({
  page,
}) => {
  const pressPush = await catchNotifications(page);
  const { account, id, link } = await openShop(page);
  const [{ children }] = await read<CategoryNodeRecord[]>(page, 'Products/categories/tree?lang=en');
  const { data } = children[0].children[0] ?? children[0];
  const brands = await read<BrandRecord[]>(page, `Products/categories/${data.id}/brands?lang=en`);
  await account.changeDraft(id, 'patch', { categoryId: data.id, brandId: brands[0].id });

  const t = await openAsUser(page, 'sell', account);
  await photograph(page, t);
  const letBrandsPass = await hold(
    page,
    (url) => /brands/.test(url.pathname) && !url.pathname.includes(data.id),
  );
  await chooseCategory(page, 'en');
  await pressPush(link);
  await row(page, t, 'brands_specification').click();
  await button(page, new RegExp(`^${t('select_brand', sell)}`)).click();
  await expect(button(page, brands[1].name)).toBeVisible();
  const arrival = page.waitForResponse(/brands/);
  letBrandsPass();
  await arrival;
  await page.waitForTimeout(300);
  await expect(button(page, brands[1].name)).toBeVisible();

  // All brands don't come at first, and can be asked for again.
  const all = await read<BrandRecord[]>(page, 'products/brands?lang=en');
  const another = all.find(({ id: brandId }) => !brands.some((brand) => brand.id === brandId))!;
  await page.route('**/products/brands?*', (route) => route.fulfill({ status: 500 }), { times: 1 });
  await button(page, t('view_all')).click();
  await expect(button(page, brands[1].name)).toBeVisible();
  await button(page, t('view_all')).click();
  await expect(button(page, another.name)).toBeAttached();
});

test('a stored item ships as its own country does, whichever its seller is looking at', async ({ page }) => {
  const { account, id } = await openShop(page);
  const countries = await read<CountryRecord[]>(page, 'Settings/countries');
  const saudiArabia = countries.find(({ alpha2Code }) => alpha2Code === 'SA')!;
  await page.route('**/shipping-methods?country=SA*', (route) =>
    route.fulfill({ json: [{ id: 'saudi', name: 'Saudi Post' }] }),
  );
  const t = await openAsUser(page, 'home', account);
  await page.evaluate((country) => {
    const kept = JSON.parse(localStorage.getItem('persist:root')!) as { preference: object };
    const preference = { ...kept.preference, selectedCountry: country };
    localStorage.setItem('persist:root', JSON.stringify({ ...kept, preference }));
    localStorage.setItem('country', JSON.stringify(country));
  }, saudiArabia);
  await page.goto(`/app/varko/editItem/draft/${id}`);
  await row(page, t, 'shipping_pricing_pickup_address').click();
  await expect(page.getByText('SAR', { exact: true }).filter(shown)).toBeVisible();
  await expect(choice(page, 'Varko pay & ship')).toBeChecked();
  await expect(choice(page, 'Saudi Post')).toHaveCount(0);
});

test('a promotion that takes its time is not announced on the page of another listing', async ({ page }) => {
  const account = await openSellerAccount(page.request);
  const listings = ['Lamp', 'Vase'].map((title) => ({
    id: title,
    title,
    price: 5,
    currency: 'KWD',
    currentStock: 1,
    approved: true,
    published: true,
    updates: { status: 'up-to-date' },
  }));
  await page.route(/\/listings\?/, (route) => route.fulfill({ json: listings }));
  let take = () => {};
  const taken = new Promise<void>((resolve) => (take = resolve));
  await page.route('**/promote*', (route) => taken.then(() => route.fulfill({ json: listings[0] })));
  const t = await openAsUser(page, 'selling/list', account);
  const openPromotion = async (title: string) => {
    await button(page, new RegExp(title)).click();
    await button(page, t('promote', items)).click();
    await expect(page.getByText(t('add_discount_message', items)).filter(shown)).toBeVisible();
  };
  await openPromotion('Lamp');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, t('promote')).click();
  await page.goBack();
  const isAnnounced = page
    .getByText(t('promotion_done'))
    .waitFor({ timeout: 3000 })
    .then(
      () => true,
      () => false,
    );
  take();
  await openPromotion('Vase');
  expect(await isAnnounced).toBe(false);
});
