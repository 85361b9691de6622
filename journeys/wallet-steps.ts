import { expect, type Page } from '@playwright/test';
import { button, field, heading, link, shown, type Texts } from './steps';

/** What sellers do with the money in their wallet. Each step starts at the wallet's own page. */

export const wallet = { ns: 'wallet' } as const;

export const walletText = (page: Page, t: Texts, key: string) =>
  page.getByText(t(key, wallet), { exact: true }).filter(shown);
export const transaction = (page: Page, t: Texts) =>
  page.getByRole('dialog', { name: t('transaction_detail', wallet) });
const back = (page: Page, t: Texts) => button(page, t('back')).click();

/** Closes the sheet that is open, by a press above it. */
export async function closeSheet(page: Page) {
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

export const newIban = () => `KW81VARK${String(Date.now()).padStart(22, '0')}`;

/** Fills in the form for a new bank account, and completes with its number. */
export async function enterBankAccount(page: Page, t: Texts) {
  const iban = newIban();
  await link(page, t('manage_payment_account', wallet)).click();
  await button(page, t('add_bank_account')).click();
  await field(page, t('nameOnAccount', wallet)).fill('Yousef Mansour');
  await field(page, t('bankName', wallet)).fill('Harbour Bank');
  await field(page, t('ibanNumber', wallet)).fill(iban);
  return iban;
}

/** Sends the form, and goes back to the wallet. Nobody has looked at the account yet. */
export async function saveBankAccount(page: Page, t: Texts, iban: string) {
  await button(page, t('submit')).click();
  await button(page, t('dismiss')).click();
  await expect(heading(page, t('saved_bank_detail', wallet))).toBeVisible();
  await expect(page.getByText(iban).filter(shown)).toBeVisible();
  await expect(walletText(page, t, 'awaiting_approval').first()).toBeVisible();
  await back(page, t);
}

/** Opens the request for a withdrawal, and chooses the account as soon as it is approved. */
export async function beginWithdrawal(page: Page, t: Texts, iban: string) {
  const account = page.getByRole('radio', { name: iban });
  await expect(async () => {
    await button(page, t('request_withdrawal', wallet)).click();
    await walletText(page, t, 'select_account').click();
    if (!(await account.isVisible())) {
      await page.keyboard.press('Escape');
      await back(page, t);
    }
    await expect(account).toBeVisible({ timeout: 1000 });
  }).toPass();
  await account.click();
}

/** Looks at the latest movement of this amount until it tells that the bank has the money. */
export async function awaitPayout(page: Page, t: Texts, amount: string) {
  await expect(async () => {
    await link(page, t('view_history', wallet)).click();
    await page.getByText(amount).filter(shown).first().click();
    const isPaid = await transaction(page, t).getByText(t('processed', wallet)).isVisible();
    await closeSheet(page);
    if (!isPaid) await back(page, t);
    expect(isPaid).toBe(true);
  }).toPass();
}
