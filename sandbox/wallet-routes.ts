import type { WalletTransaction, WithdrawalAccount } from '#/core/records';
import { find, type Call, type Routes } from './call';
import { newId, type BankAccount, type WalletEntry } from './marketplace';
import { productRecord } from './records';
import { unprocessable } from './refusals';
import { balances, currencyOf, debit } from './wallet';

/** Seconds until somebody has looked at a new bank account, and until a withdrawal is paid out. */
const reviewTime = 3;
const soon = (happen: () => void) => void setTimeout(happen, reviewTime * 1000).unref();

const minimumAmount = 2.5;

const ownAccounts = (call: Call) => {
  const owner = call.owner();
  return call.market.bankAccounts.filter((account) => account.owner === owner);
};
const accountRecord = (
  call: Call,
  { owner, rejectionReason, ...account }: BankAccount,
): WithdrawalAccount => ({
  ...account,
  rejectionReason: rejectionReason && call.say(rejectionReason),
});

const transactionRecord = (call: Call, entry: WalletEntry): WalletTransaction => ({
  id: entry.id,
  date: entry.date,
  amount: entry.amount,
  currency: entry.currency,
  transactionType: entry.type,
  narration: call.say(entry.narration),
  order: entry.order && {
    orderNumber: entry.order.orderNumber,
    productDetails: productRecord(call, entry.order.listing),
  },
  withdrawalRequestId: entry.withdrawal && entry.id,
  withdrawalRequest: entry.withdrawal,
});

/** The account holder's name must be the one that the identity was checked with; here, any name in Latin letters. */
function addAccount(call: Call) {
  const owner = call.owner();
  const field = (name: string) => call.optionalText(name) || undefined;
  const account: BankAccount = {
    id: newId(),
    owner,
    country: call.text('country'),
    bankName: field('bankName'),
    branch: field('branch'),
    accountNumber: field('accountNumber'),
    ibanNumber: field('ibanNumber'),
    nameOnAccount: field('nameOnAccount'),
    ifscCode: field('ifscCode'),
    verified: false,
  };
  if (!account.ibanNumber && !account.accountNumber) {
    throw unprocessable('Give the number of the account.', 'أدخل رقم الحساب.');
  }
  const isKnown = ownAccounts(call).some(
    ({ ibanNumber, accountNumber }) =>
      ibanNumber === account.ibanNumber && accountNumber === account.accountNumber,
  );
  if (isKnown) throw unprocessable('You have added this account already.', 'لقد أضفت هذا الحساب من قبل.');
  call.market.bankAccounts.push(account);
  soon(() => {
    account.verified = true;
  });
  return accountRecord(call, account);
}

function withdraw(call: Call) {
  const owner = call.owner();
  const account = find(ownAccounts(call), call.text('userWithdrawalAccountId'));
  const amount = Number(call.body.amount);
  const currency = currencyOf(owner);
  const wallet = balances(call.market, owner).find((one) => one.currency === currency);
  if (!account.verified) {
    throw unprocessable('This account still waits for its approval.', 'هذا الحساب ما زال بانتظار الموافقة.');
  }
  if (!(amount >= minimumAmount)) {
    throw unprocessable('This amount is too small to be withdrawn.', 'هذا المبلغ أقل من أن يُسحب.');
  }
  if (amount > (wallet?.amount ?? 0)) {
    throw unprocessable('There is less money in your wallet.', 'في محفظتك مبلغ أقل من هذا.');
  }
  const withdrawal: NonNullable<WalletEntry['withdrawal']> = {};
  const entry = debit(call.market, owner, {
    amount,
    withdrawal,
    narration: { en: 'Withdrawal to your bank', ar: 'سحب إلى حسابك البنكي' },
  });
  soon(() => {
    withdrawal.approved = true;
    soon(() =>
      Object.assign(withdrawal, { completed: true, transactionReference: `VRK${entry.id.slice(0, 8)}` }),
    );
  });
  return { message: call.say({ en: 'We have got your request.', ar: 'وصلنا طلبك.' }) };
}

export const walletRoutes: Routes = {
  'GET api/Users/:userId/wallet': (call) => balances(call.market, call.owner()),
  'GET api/Users/:userId/wallet-transaction': (call) => {
    const owner = call.owner();
    return call.market.walletEntries
      .filter(({ account }) => account === owner)
      .map((entry) => transactionRecord(call, entry));
  },
  'GET api/Users/:userId/withdrawalAccounts': (call) =>
    ownAccounts(call).map((account) => accountRecord(call, account)),
  'POST api/Users/:userId/withdrawalAccounts': addAccount,
  'DELETE api/Users/:userId/withdrawalAccounts/:accountId': (call) => {
    const account = find(ownAccounts(call), call.path.accountId);
    call.market.bankAccounts = call.market.bankAccounts.filter((other) => other !== account);
  },
  'POST api/Users/:userId/withdrawalRequest': withdraw,
};
