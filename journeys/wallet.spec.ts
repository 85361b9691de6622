import { expect, test } from '@playwright/test';
import type { CountryRecord, Language } from '#/core/records';
import { signIn } from './new-account';
import { button, field, link, read, shown } from './steps';
import { openAsUser } from './user';
import {
  awaitPayout,
  beginWithdrawal,
  closeSheet,
  enterBankAccount,
  newIban,
  saveBankAccount,
  transaction,
  wallet,
  walletText,
} from './wallet-steps';

const seller = { email: 'seller@example.com', password: 'Seller2026' };

for (const language of ['en', 'ar'] satisfies Language[]) {
  test(`a seller has money paid out to a new bank account (${language})`, async ({ page }) => {
    // The marketplace approves the account and the withdrawal, and then pays it out.
    test.slow();
    const t = await openAsUser(page, 'wallet/balance', seller, language);

    // The history of the sales, one of them in detail.
    await link(page, t('view_history', wallet)).click();
    await walletText(page, t, 'credited').first().click();
    await expect(transaction(page, t).getByText(t('credit', wallet), { exact: true })).toBeVisible();
    await closeSheet(page);
    await button(page, t('back')).click();

    const iban = await enterBankAccount(page, t);
    await expect(button(page, t('submit'))).toBeEnabled();
    await field(page, t('bankName', wallet)).fill('بنك');
    await expect(button(page, t('submit'))).toBeDisabled();
    await field(page, t('bankName', wallet)).fill('Harbour Bank');
    await saveBankAccount(page, t, iban);

    // The amount is one that no other withdrawal has.
    const amount = (2.5 + Math.random() / 2).toFixed(3);
    await beginWithdrawal(page, t, iban);
    const request = button(page, t('request_withdrawal', wallet));
    await field(page, t('enter_amount', wallet)).fill('2');
    await expect(page.getByRole('alert')).toBeVisible();
    await expect(request).toBeDisabled();
    await field(page, t('enter_amount', wallet)).fill(amount.replace('.', ','));
    await request.click();
    await button(page, t('dismiss')).click();
    await expect(request).toBeDisabled();

    // The wallet is back by itself.
    await awaitPayout(page, t, amount);
  });
}

test('a bank account is asked for what the marketplace wants to know by now', async ({ page }) => {
  const [kuwait, ...others] = await read<CountryRecord[]>(page, 'Settings/countries');
  const bankAccountFields = [...kuwait.bankAccountFields!, { field: 'branch', required: true }];
  let answer = () => {};
  const held = new Promise<void>((done) => (answer = done));
  const json = [{ ...kuwait, bankAccountFields }, ...others];
  await page.route(/Settings\/countries$/, (route) => held.then(() => route.fulfill({ json })));
  const t = await openAsUser(page, 'wallet/balance', seller);
  const iban = await enterBankAccount(page, t);
  await expect(field(page, t('branch', wallet))).toHaveCount(0);
  // What has been typed stays.
  answer();
  await expect(field(page, t('branch', wallet))).toBeVisible();
  await expect(field(page, t('ibanNumber', wallet))).toHaveValue(iban);
  await expect(button(page, t('submit'))).toBeDisabled();
  await field(page, t('branch', wallet)).fill('Salmiya');
  await expect(button(page, t('submit'))).toBeEnabled();
});

test('a withdrawal whose answer gets lost shows in the history', async ({ page }) => {
  const { post } = await signIn(page.request, seller);
  const iban = newIban();
  await post('withdrawalAccounts', { country: 'KW', ibanNumber: iban, nameOnAccount: 'Yousef Mansour' });
  const t = await openAsUser(page, 'wallet/balance', seller);

  // Accounts that did not load are not taken for none.
  await page.route(/withdrawalAccounts$/, (route) => route.abort(), { times: 1 });
  await button(page, t('request_withdrawal', wallet)).click();
  await button(page, t('try_again')).click();
  await expect(button(page, t('try_again'))).toHaveCount(0);
  await button(page, t('back')).click();

  const amount = (2.5 + Math.random() / 2).toFixed(3);
  await beginWithdrawal(page, t, iban);
  await field(page, t('enter_amount', wallet)).fill(amount);
  await page.route(/withdrawalRequest$/, async (route) => {
    await route.fetch();
    await route.abort();
  });
  await button(page, t('request_withdrawal', wallet)).click();
  await page.getByText(t('withdrawal_unconfirmed', wallet)).filter(shown).click();
  await button(page, t('back')).click();
  await awaitPayout(page, t, amount);
});
