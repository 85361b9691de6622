import type { Localised, WalletBalance } from '#/core/records';
import { countries } from './data/countries';
import { newId, type Account, type Marketplace, type WalletEntry } from './marketplace';
import { saleEarning } from './selling-prices';

export const texts: Record<'sale' | 'purchase' | 'refund', Localised> = {
  sale: { en: 'Earning of a sale', ar: 'أرباح عملية بيع' },
  purchase: { en: 'Paid from the wallet', ar: 'دُفع من المحفظة' },
  refund: { en: 'Refund of an order', ar: 'استرداد قيمة طلب' },
};

export const currencyOf = ({ country }: Account) =>
  (countries.find(({ alpha2Code }) => alpha2Code === country) ?? countries[0]).currency[0].code;

type Movement = Pick<WalletEntry, 'amount'> & Partial<WalletEntry>;

const book = (
  market: Marketplace,
  account: Account,
  type: WalletEntry['type'],
  narration: Localised,
  movement: Movement,
) => {
  const entry: WalletEntry = {
    id: newId(),
    account,
    type,
    date: new Date().toISOString(),
    currency: movement.order?.currency ?? currencyOf(account),
    narration,
    ...movement,
  };
  market.walletEntries.unshift(entry);
  return entry;
};

export const credit = (market: Marketplace, account: Account, movement: Movement) =>
  book(market, account, 'credit', texts.sale, movement);
export const debit = (market: Marketplace, account: Account, movement: Movement) =>
  book(market, account, 'debit', texts.purchase, movement);

const sum = (amounts: number[]) =>
  Math.round(amounts.reduce((total, amount) => total + amount, 0) * 1000) / 1000;

/** What an account has in each of its currencies, and what its running sales will bring. */
export function balances(market: Marketplace, account: Account): WalletBalance[] {
  const own = market.walletEntries.filter((entry) => entry.account === account);
  const running = market.orders.filter(
    ({ listing, status }) =>
      listing.seller.account === account &&
      !['unpaid', 'rejected', 'cancelled', 'completed'].includes(status),
  );
  const currencies = new Set([currencyOf(account), ...own.map(({ currency }) => currency)]);
  return [...currencies].map((currency) => ({
    currency,
    amount: sum(
      own
        .filter((entry) => entry.currency === currency)
        .map(({ type, amount }) => (type === 'credit' ? amount : -amount)),
    ),
    earnings: sum(running.filter((order) => order.currency === currency).map(saleEarning)),
    withdrawalRequest: sum(
      own
        .filter((entry) => entry.currency === currency && entry.withdrawal && !entry.withdrawal.completed)
        .map(({ amount }) => amount),
    ),
  }));
}
