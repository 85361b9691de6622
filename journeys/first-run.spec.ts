/*
 * Walks through the first run of the app, from the choice of language and country to the
 * navigation. One test takes the plain way and reloads to see that the choice was kept. The other
 * two make requests fail through page.route, lift that again, and check that the app recovers when
 * the browser reports a connection.
 */
import { expect, test } from '@playwright/test';
import { translate } from '#/i18n/translate';

const inArabic = (key: string) => translate('ar', key);

test('a newcomer chooses Arabic and another country, and is in the app', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'English' }).click();
  await page.getByRole('radio', { name: 'العربية' }).click();
  // Named by its Arabic text, so it is found only once the page has changed its language.
  const goOn = page.getByRole('button', { name: inArabic('continue') });
  await expect(page.locator('html[dir=rtl]')).toBeVisible();
  await expect(goOn).toBeEnabled();

  await page.getByRole('button', { name: 'الكويت' }).click();
  await page.getByRole('radio', { name: 'المملكة العربية السعودية' }).click();
  await expect(page.getByRole('button', { name: 'المملكة العربية السعودية' })).toBeVisible();
  await goOn.click();
  await page.getByText(inArabic('skip')).click();
  await expect(page.getByRole('navigation')).toBeVisible();

  // The navigation must come back without another first run, and the settings must still hold the
  // country.
  await page.reload();
  await expect(page.getByRole('navigation')).toBeVisible();
  await page.getByRole('button', { name: inArabic('my_account') }).click();
  await page.getByRole('button', { name: translate('ar', 'country', { ns: 'settings' }) }).click();
  await expect(page.getByRole('radio', { name: 'المملكة العربية السعودية' })).toBeChecked();
});

test('a first run without a network goes on when there is one', async ({ page, context }) => {
  await page.route('**/api/**', (route) => route.abort());
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  await expect(page.getByText(translate('en', 'country_unavaliable'))).toHaveCount(0);
  // Going offline and back makes the browser report a connection, and nobody presses the retry
  // button. The route is lifted in between, so that requests sent on that report get through.
  await context.setOffline(true);
  await page.unroute('**/api/**');
  await context.setOffline(false);
  await expect(page.getByRole('button', { name: 'Kuwait' })).toBeVisible();
  await expect(page.getByText('Countries are unavailable')).toHaveCount(0);
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByRole('navigation')).toBeVisible();
});

test('a first run can ask again for the countries, and keeps the one that was picked meanwhile', async ({
  page,
}) => {
  // The pattern ends with the path, so an address with a query after it isn't caught. A country
  // can still be picked while this list fails.
  const isStartList = /Settings\/countries$/;
  await page.route(isStartList, (route) => route.fulfill({ status: 500, json: {} }));
  await page.goto('/');
  const again = page.getByRole('button', { name: 'Try again' });
  await expect(again).toBeVisible();
  await page.getByRole('button', { name: 'Select Country' }).click();
  await page.getByRole('radio', { name: 'Saudi Arabia' }).click();
  await expect(page.getByRole('button', { name: 'Continue' })).toBeEnabled();
  await expect(page.getByText(translate('en', 'country_unavaliable'))).toHaveCount(0);

  await page.unroute(isStartList);
  // The wait comes before the event, as the answer could otherwise arrive unnoticed. Only after it
  // do the checks below show that the late list left the picked country alone.
  const list = page.waitForResponse(isStartList);
  await page.evaluate(() => window.dispatchEvent(new Event('online')));
  await list;
  await expect(page.getByRole('button', { name: 'Continue' })).toBeEnabled();
  await expect(page.getByRole('button', { name: 'Saudi Arabia' })).toBeVisible();
});
