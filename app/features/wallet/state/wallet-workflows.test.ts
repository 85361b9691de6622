import { beforeEach, expect, it, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import { PreferenceActions } from '#/core/preference/preference-slice';
import { startApp } from '#/testing/app';
import { countryRecord } from '#/testing/records';
import { later, refusal, type Answer } from '#/testing/server';
import { walletAddBankAccountStateSelector } from './add-bank-account-selectors';
import { WalletAddBankAccountActions, walletAddBankAccountReducer } from './add-bank-account-slice';
import { walletPaymentAccountsStateSelector } from './payment-accounts-selectors';
import { WalletPaymentAccountsActions, walletPaymentAccountsReducer } from './payment-accounts-slice';
import { walletStateSelector } from './wallet-selectors';
import { WalletActions, walletReducer } from './wallet-slice';
import { walletWithdrawalStateSelector } from './wallet-withdrawal-selectors';
import { WalletWithdrawalActions, walletWithdrawalReducer } from './wallet-withdrawal-slice';
import { readAmount } from './withdrawal-amount';

const front = vi.hoisted(() => ({ isThere: true }));
vi.mock('#/core/navigation/in-front', () => ({
  screenInFront: () => () => front.isThere,
  isInFront: () => false,
}));

const base = 'api/Users/u1';
const entry = (currency: string, amount: number) => ({ currency, amount, earnings: 0, withdrawalRequest: 0 });
const accounts = [{ id: 'a1', verified: true }, { id: 'a2' }];
const messages = () => flashMessages.all().map(({ message }) => message);

beforeEach(() => {
  front.isThere = true;
  flashMessages.all().forEach(({ id }) => flashMessages.remove(id));
});

async function start(answers: Record<string, Answer> = {}) {
  const app = await startApp({
    answers: {
      [`GET ${base}/wallet`]: [entry('SAR', 7), entry('KWD', 10)],
      [`GET ${base}/withdrawalAccounts`]: accounts,
      ...answers,
    },
    slices: {
      wallet: walletReducer,
      walletWithdrawal: walletWithdrawalReducer,
      walletPaymentAccounts: walletPaymentAccountsReducer,
      walletAddBankAccount: walletAddBankAccountReducer,
    },
    user: { id: 'u1' },
  });
  const currency = [{ code: 'KWD', symbol: 'KD', digitsAfterDecimal: 3 }];
  await app.dispatch(PreferenceActions.selectedCountry({ ...countryRecord('KW'), currency }));
  return app;
}

it('shows the money of the chosen country, and keeps it when the next load fails', async () => {
  const { dispatch, read, answers } = await start();
  await dispatch(WalletActions.getUserWalletRequest());
  expect(read(walletStateSelector).walletData).toEqual([entry('KWD', 10)]);
  answers[`GET ${base}/wallet`] = { not: 'a list' };
  await dispatch(WalletActions.getUserWalletRequest());
  expect(read(walletStateSelector)).toMatchObject({
    isLoading: false,
    hasFailed: true,
    walletData: [entry('KWD', 10)],
  });
  await dispatch(PreferenceActions.selectedCountry(countryRecord('SA')));
  expect(read(walletStateSelector)).toMatchObject({ walletData: [], lastUpdated: null });
});

const request = WalletWithdrawalActions.createWithdrawalRequest({
  amount: 4,
  currency: 'KD',
  userWithdrawalAccountId: 'a1',
});

it('withdraws once, and loads the balance that is left', async () => {
  const { dispatch, read, answers, bodies } = await start({ [`POST ${base}/withdrawalRequest`]: {} });
  await dispatch(WalletActions.getUserWalletRequest(), WalletWithdrawalActions.getWithdrawalAccountRequest());
  expect(read(walletWithdrawalStateSelector).withdrawalAccounts).toEqual([accounts[0]]);
  answers[`GET ${base}/wallet`] = [entry('KWD', 6)];
  await dispatch(request);
  expect(bodies[`POST ${base}/withdrawalRequest`]).toEqual({
    amount: 4,
    currency: 'KD',
    userWithdrawalAccountId: 'a1',
    userId: 'u1',
  });
  expect(read(walletWithdrawalStateSelector)).toMatchObject({ isDone: true, isLoading: false });
  expect(read(walletStateSelector).walletData[0].amount).toBe(6);
});

it.each<[string, Answer]>([
  ['the answer got lost', () => Promise.reject(new TypeError('offline'))],
  ['a gateway answered in its place', new Response('<html></html>', { status: 504 })],
  ['the server broke down, whatever its words', refusal(500, 'Try again')],
])('says that a withdrawal may have gone through when %s, and loads the balance', async (_, answer) => {
  const { dispatch, read, calls } = await start({ [`POST ${base}/withdrawalRequest`]: answer });
  await dispatch(request);
  expect(read(walletWithdrawalStateSelector)).toMatchObject({ isDone: false, isLoading: false });
  expect(messages()).toEqual(['withdrawal_unconfirmed']);
  expect(calls.at(-1)).toBe(`GET ${base}/wallet`);
});

it('shows the balance that made the marketplace refuse', async () => {
  const { dispatch, read, answers } = await start({
    [`POST ${base}/withdrawalRequest`]: refusal(422, 'The amount is above your balance.'),
  });
  await dispatch(WalletActions.getUserWalletRequest());
  answers[`GET ${base}/wallet`] = [entry('KWD', 3)];
  await dispatch(request);
  expect(read(walletStateSelector).walletData[0].amount).toBe(3);
});

it('has a form wait that opens while the withdrawal of an earlier one is on its way', async () => {
  const slow = later();
  const { dispatch, read } = await start({ [`POST ${base}/withdrawalRequest`]: slow.wait });
  await dispatch(request);
  await dispatch(
    WalletWithdrawalActions.resetWalletWithdrawal(),
    WalletWithdrawalActions.getWithdrawalAccountRequest(),
  );
  expect(read(walletWithdrawalStateSelector)).toMatchObject({ isLoading: false, isSending: true });
  front.isThere = false;
  slow.answer({});
  await dispatch();
  expect(read(walletWithdrawalStateSelector)).toMatchObject({ isSending: false, isDone: true });
  // Here, no form is open to say so.
  expect(messages()).toEqual(['withdrawal_request_created']);
});

it('tells accounts that did not load from having none', async () => {
  const { dispatch, read, answers } = await start({ [`GET ${base}/withdrawalAccounts`]: refusal(500) });
  await dispatch(WalletWithdrawalActions.getWithdrawalAccountRequest());
  expect(read(walletWithdrawalStateSelector)).toMatchObject({ haveAccountsFailed: true, isLoading: false });
  answers[`GET ${base}/withdrawalAccounts`] = accounts;
  await dispatch(WalletWithdrawalActions.getWithdrawalAccountRequest());
  expect(read(walletWithdrawalStateSelector)).toMatchObject({
    haveAccountsFailed: false,
    withdrawalAccounts: [accounts[0]],
  });
});

it('says that an account could not be deleted, and shows it again', async () => {
  const slow = later();
  const { dispatch, read } = await start({
    [`DELETE ${base}/withdrawalAccounts/a1`]: slow.wait,
    [`DELETE ${base}/withdrawalAccounts/a2`]: undefined,
  });
  const ids = () => read(walletPaymentAccountsStateSelector).accountList.map(({ id }) => id);
  await dispatch(WalletPaymentAccountsActions.getAccountsRequest());
  await dispatch(WalletPaymentAccountsActions.deleteAccountRequest('a1', 0));
  // Another one, before the first was answered.
  await dispatch(WalletPaymentAccountsActions.deleteAccountRequest('a2', 0));
  expect(ids()).toEqual([]);
  slow.answer(refusal(409, 'A withdrawal is on its way there'));
  await dispatch();
  expect(ids()).toEqual(['a1', 'a2']);
  expect(messages()).toEqual(['A withdrawal is on its way there']);
});

it('adds an account once, and tells of a refusal in the form', async () => {
  const call = `POST ${base}/withdrawalAccounts`;
  const { dispatch, read, answers } = await start({ [call]: refusal(422, 'You have it already') });
  const add = WalletAddBankAccountActions.addAccountsRequest({ country: 'KW', ibanNumber: 'KW81' });
  await dispatch(add);
  expect(read(walletAddBankAccountStateSelector)).toMatchObject({ isLoading: false, isDone: false });
  answers[call] = {};
  await dispatch(add);
  expect(read(walletAddBankAccountStateSelector)).toMatchObject({ isDone: true, messageType: 'Success' });
  expect(read(walletPaymentAccountsStateSelector).accountList).toEqual(accounts);
});

it('opens a fresh form after one that closed before its account was added', async () => {
  const slow = later();
  const { dispatch, read } = await start({ [`POST ${base}/withdrawalAccounts`]: slow.wait });
  await dispatch(WalletAddBankAccountActions.addAccountsRequest({ country: 'KW', ibanNumber: 'KW81' }));
  await dispatch(WalletAddBankAccountActions.walletAddAccountReset());
  front.isThere = false;
  slow.answer({});
  await dispatch();
  expect(read(walletAddBankAccountStateSelector)).toMatchObject({ isDone: false, message: null });
  expect(read(walletPaymentAccountsStateSelector).accountList).toEqual(accounts);
});

it.each([
  ['', undefined, undefined],
  ['abc', undefined, undefined],
  ['2', 2, 'withdrawal_balance_min'],
  ['2,5', 2.5, undefined],
  ['٢٫٥', 2.5, undefined],
  ['10', 10, undefined],
  ['10.001', 10.001, 'amount_balance'],
  // A comma is a decimal sign, wherever it stands.
  ['1,000', 1, 'withdrawal_balance_min'],
])('reads the amount "%s" as %s', (typed, amount, error) => {
  const read = readAmount(typed, 10, 'KD');
  expect([read.amount, read.error?.text]).toEqual([amount, error]);
});
