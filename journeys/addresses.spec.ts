import { expect, test, type Page } from '@playwright/test';
import type { Language } from '#/core/records';
import { openAccount } from './new-account';
import { button, drag, field, heading, hold, shown, type Texts } from './steps';
import { openAsUser } from './user';

const salmiya = { latitude: 29.3339, longitude: 48.0762 };
test.use({ geolocation: salmiya, permissions: ['geolocation'] });

const names = {
  en: { salmiya: 'Salmiya', surra: 'Surra', bayan: 'Bayan', street: 'Street' },
  ar: { salmiya: 'السالمية', surra: 'السرة', bayan: 'بيان', street: 'شارع' },
};
const languages = Object.keys(names) as Language[];

async function openAddressBook(page: Page, language: Language) {
  const account = await openAccount(page.request);
  const t = await openAsUser(page, 'myaccount', account, language);
  await button(page, t('saved_address', { ns: 'myaccount' })).click();
  await expect(page.getByText(t('no_saved_address', { ns: 'address' }))).toBeVisible();
  return { t, a: (key: string, value?: string) => t(key, { ns: 'address', value }) };
}

/** The field that opens the list of areas. */
const areaField = (page: Page, t: Texts) =>
  page.getByRole('button', { name: new RegExp(`^${t('area', { ns: 'address' })}`) }).filter(shown);
const labelled = (page: Page, label: string) => page.getByLabel(label, { exact: true }).filter(shown);

for (const language of languages) {
  test(`a user finds an address on the map, changes and deletes it (${language})`, async ({ page }) => {
    const { t, a } = await openAddressBook(page, language);
    const name = names[language];
    const summary = page.getByText(new RegExp(`${name.street} \\d+`)).filter(shown);
    const findPlace = async (place: string) => {
      await field(page, a('search')).fill(place);
      await button(page, new RegExp(`^${place}`)).click();
      await expect(summary).toContainText(place);
    };

    await button(page, t('add_address')).click();
    await expect(summary).toContainText(name.salmiya);
    await findPlace(name.surra);
    const before = await summary.textContent();
    await drag(page, [195, 300], [195, 500]);
    await expect(summary).not.toHaveText(before!);
    await button(page, t('continue')).click();

    await expect(areaField(page, t)).toHaveAccessibleName(`${a('area')}: ${name.surra}`);
    await expect(labelled(page, a('street'))).toHaveValue(new RegExp(name.street));
    const save = button(page, t('save'));
    await expect(save).toBeDisabled();
    await field(page, a('building')).fill('12');
    await field(page, a('address_name')).fill('Grandmother');
    await page.getByRole('switch').filter(shown).click();
    await labelled(page, a('full_name')).fill('Hessa bint Nasser');
    await labelled(page, a('mobile_number')).fill('5000');
    await save.click();
    await expect(page.getByRole('alert').filter({ hasText: /not complete|غير مكتمل/ })).toBeVisible();
    await labelled(page, a('mobile_number')).fill('50000001');

    // The pin opens another map. The form below keeps what was typed, and gets the place.
    await button(page, t('location')).click();
    await button(page, a('currentLocation')).click();
    await expect(summary).toContainText(name.salmiya);
    await button(page, t('continue')).click();
    await expect(areaField(page, t)).toHaveAccessibleName(`${a('area')}: ${name.salmiya}`);
    await expect(labelled(page, a('building'))).toHaveValue('12');
    await save.click();

    await expect(heading(page, t('saved_address'))).toBeVisible();
    await expect(page.getByText(a('area_card', name.salmiya))).toBeVisible();
    await expect(page.getByRole('img', { name: a('default_address') })).toBeVisible();

    await button(page, t('edit')).click();
    await expect(labelled(page, a('full_name'))).toHaveValue('Hessa bint Nasser');
    await button(page, t('location')).click();
    await findPlace(name.surra);
    await button(page, t('continue')).click();
    await expect(areaField(page, t)).toHaveAccessibleName(`${a('area')}: ${name.surra}`);
    await areaField(page, t).click();
    await field(page, a('search_area')).fill(name.bayan);
    await button(page, name.bayan).click();
    await expect(heading(page, a('select_area'))).toHaveCount(0);
    await labelled(page, a('block')).fill('');
    await expect(save).toBeDisabled();
    await labelled(page, a('block')).fill('7');
    const letAddressPass = await hold(page, ({ pathname }) => /\/address\/[^/]+$/.test(pathname));
    await save.click();
    // The map would come back to a form that has closed by then.
    await expect(button(page, t('location'))).toBeDisabled();
    letAddressPass();
    await expect(page.getByText(a('area_card', name.bayan))).toBeVisible();
    await expect(page.getByText(a('block_card', '7'))).toBeVisible();

    const address = '**/api/Users/*/address/*';
    await page.route(address, (route) =>
      route.fulfill({ status: 409, json: { error: { message: 'A courier is on the way there' } } }),
    );
    const deleteIt = async () => {
      await button(page, t('delete')).click();
      await button(page, t('yes', { ns: 'sell' })).click();
    };
    await deleteIt();
    await expect(page.getByText('A courier is on the way there')).toBeVisible();
    await expect(page.getByText('Grandmother')).toBeVisible();
    await page.unroute(address);
    await deleteIt();
    await expect(page.getByText(a('no_saved_address'))).toBeVisible();
  });

  test(`a civil number fills the form, which can do without (${language})`, async ({ page }) => {
    const { t, a } = await openAddressBook(page, language);
    await button(page, t('add_address')).click();
    await button(page, t('continue')).click();
    const block = page.getByLabel(a('block'), { exact: true }).filter(shown);
    await block.fill('mine');
    for (const unknown of ['123', "1' OR 1=1", '999']) {
      await labelled(page, a('paci')).fill(unknown);
      await block.focus();
    }
    await expect(block).toHaveValue('mine');
    await labelled(page, a('paci')).fill('12345678');
    await block.focus();
    await expect(block).toHaveValue(/^\d+$/);
    await expect(labelled(page, a('building'))).toHaveValue(/^\d+$/);
    await button(page, t('save')).click();
    await expect(page.getByText('12345678')).toBeVisible();
  });
}

for (const language of languages) {
  test(`who has no position searches for the place of an address (${language})`, async ({
    page,
    context,
  }) => {
    const { t, a } = await openAddressBook(page, language);
    const name = names[language];
    await context.setGeolocation(null);
    await button(page, t('add_address')).click();
    await expect(page.getByText(a('position_not_found'))).toBeVisible();
    await button(page, t('add_address')).click();
    await expect(page.getByText(a('no_map_hint'))).toBeVisible();
    await field(page, a('search')).fill(name.surra);
    await button(page, new RegExp(`^${name.surra}`)).click();
    await button(page, t('continue')).click();
    await expect(areaField(page, t)).toHaveAccessibleName(`${a('area')}: ${name.surra}`);

    await field(page, a('building')).fill('12');
    await button(page, t('save')).click();
    await expect(page.getByText(a('area_card', name.surra))).toBeVisible();

    // Another start knows no place any more. The form's pin leads to the search, too.
    await page.goto('myaccount');
    await button(page, t('saved_address', { ns: 'myaccount' })).click();
    await button(page, t('edit')).click();
    await button(page, t('location')).click();
    await expect(page.getByText(a('no_map_hint'))).toBeVisible();
  });
}

test('the pin of the map stays on its point when a message above the map goes', async ({ page }) => {
  const { t, a } = await openAddressBook(page, 'en');
  // A payment whose outcome its buyer doesn't know. The message about it stays until it is tapped.
  await page.evaluate(() => localStorage.setItem('openPayments', `{"o1":${localStorage.getItem('userId')}}`));
  await page.goto('myaccount');
  const message = page.getByText(t('order_unconfirmed', { ns: 'product' })).filter(shown);
  await expect(message).toBeVisible();
  await button(page, t('saved_address', { ns: 'myaccount' })).click();
  await button(page, t('add_address')).click();
  await expect(button(page, a('currentLocation'))).toBeVisible();

  // The map draws a dot where the phone is, which is the point of the pin in its middle.
  const middle = async (part: string) => {
    const { y, height } = (await page.locator(part).filter(shown).boundingBox())!;
    return Math.round(y + height / 2);
  };
  const pinLiesOnDot = async () =>
    expect(await middle('.leaflet-interactive')).toBe(await middle('.leaflet-container'));
  await expect(pinLiesOnDot).toPass();
  const before = await middle('.leaflet-container');
  await message.click();
  await expect(message).toHaveCount(0);
  expect(await middle('.leaflet-container')).toBeLessThan(before);
  await expect(pinLiesOnDot).toPass({ timeout: 5000 });

  // Whoever leaves right after another change of its size is done with the map.
  const errors: Error[] = [];
  page.on('pageerror', (error) => errors.push(error));
  await page.setViewportSize({ width: 390, height: 700 });
  await page.waitForTimeout(60);
  await page.goBack();
  await expect(page.locator('.leaflet-container')).toHaveCount(0);
  await page.waitForTimeout(400);
  expect(errors).toEqual([]);
});
