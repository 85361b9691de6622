import { expect, type Page } from '@playwright/test';
import { button, shown, type Texts } from './steps';

/** What buyers and sellers do with an order. */

/** The payment page, which the marketplace shows within the app's own. */
export const payment = (page: Page) => page.frameLocator('iframe');

/** The seller accepts an order, and calls the courier for the last of the times that are offered. */
export async function acceptAndPack(page: Page, t: Texts) {
  await button(page, t('accept_order')).click();
  await expect(button(page, t('continue'))).toBeDisabled();
  await button(page, t('time')).click();
  await page.getByRole('radio').filter(shown).last().click();
  await button(page, t('continue')).click();
}

export async function rateSeller(page: Page, t: Texts) {
  await button(page, t('rate_seller')).click();
  await page.getByRole('radio', { name: '4 / 5' }).click();
  await button(page, t('submit_rating')).click();
  await button(page, t('dismiss')).click();
}
