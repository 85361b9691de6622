import { expect } from '@playwright/test';
import { translate } from '#/i18n/translate';
import { openAccount, signIn } from '../journeys/new-account';
import { newIban } from '../journeys/wallet-steps';
import { findItems, logIn, openChat, skipFirstRun, t, test } from './steps';

/** What those hear who can't see. */

test('a login that is refused, each time', async ({ phone }) => {
  await skipFirstRun(phone);
  await phone.press(t('my_account'));
  await phone.press(t('login'));
  await phone.type(t('mobile_number_email'), 'nobody@varko.test');
  await phone.type(t('password'), 'Wrong-1234');
  for (let tries = 0; tries < 2; tries += 1) {
    await phone.press(t('login'));
    await phone.hear(t('login_failed', 'validation'));
  }
});

test('a bank account that is refused, each time, though its refusal stays meanwhile', async ({
  phone,
  request,
}) => {
  const account = await openAccount(request);
  const bankAccount = { nameOnAccount: 'Hessa Nasser', bankName: 'Harbour Bank', ibanNumber: newIban() };
  const { post } = await signIn(request, account);
  await post('withdrawalAccounts', { country: 'KW', ...bankAccount });
  await skipFirstRun(phone);
  await logIn(phone, account);
  phone.open('wallet/payment-accounts');
  await phone.press(t('add_bank_account'));
  for (const [name, text] of Object.entries(bankAccount)) await phone.type(t(name, 'wallet'), text);
  for (let tries = 0; tries < 2; tries += 1) {
    await phone.press(t('submit'));
    await phone.hear('You have added this account already.');
  }
});

test('an amount that is refused once it is typed, and not its first digit', async ({ phone, request }) => {
  await skipFirstRun(phone);
  await logIn(phone, await openAccount(request));
  phone.open('wallet/withdrawal');
  for (const typed of ['1', '15', '150']) {
    await phone.type(t('enter_amount', 'wallet'), typed);
    await new Promise((wake) => setTimeout(wake, 1000));
  }
  const said = await phone.hear(t('amount_balance', 'validation'));
  const minimum = translate('en', 'withdrawal_balance_min', { ns: 'validation', value: 2.5, value2: 'KD' });
  expect(said.join()).not.toContain(minimum);
});

test('that a message waits for the connection', async ({ phone, request }) => {
  phone.user.hasLine = false;
  const [item] = await findItems(request);
  await skipFirstRun(phone);
  await logIn(phone, await openAccount(request));
  await openChat(phone, item);
  for (const text of ['Is it still there?', 'Can I pay by card?']) {
    await phone.type(t('type_your_message_here'), text);
    await phone.press(t('send'));
    await phone.hear(t('waiting_for_connection', 'chats'));
  }
});
