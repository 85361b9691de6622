/*
 * Gives the wallets and bank accounts their first entries. `seedWallet` credits the buyer with a
 * refund and the seller with the earning of each completed sale, so it needs the orders from
 * `seedOrders`. Both functions find their people by position: the buyer first, the seller second.
 */
import { idOf } from './data/deterministic';
import type { Account, BankAccount, Order, WalletEntry } from './marketplace';
import { daysAgo } from './seed-accounts';
import { saleEarning } from './selling-prices';
import { currencyOf, texts } from './wallet';

/** The sample buyer has something to spend, and the sample seller the earnings of past sales. */
export function seedWallet([buyer, seller]: Account[], orders: Order[]): WalletEntry[] {
  // `find` gives undefined when no cancelled order was seeded; the refund then stands without an
  // order.
  const refund: WalletEntry = {
    id: idOf('wallet', 'refund'),
    account: buyer,
    type: 'credit',
    date: daysAgo(12),
    amount: 12.5,
    currency: currencyOf(buyer),
    narration: texts.refund,
    order: orders.find((order) => order.buyer === buyer && order.status === 'cancelled'),
  };
  // Matches the seller by identity, so the orders must hold the very account objects passed in
  // here. The entry's id comes from the order's id, which makes one entry per order.
  const sales = orders
    .filter(({ status, listing }) => status === 'completed' && listing.seller.account === seller)
    .map((order) => ({
      id: idOf('wallet', order.id),
      account: seller,
      type: 'credit' as const,
      date: order.dates.completedDate ?? order.modifiedOn,
      amount: saleEarning(order),
      currency: order.currency,
      narration: texts.sale,
      order,
    }));
  return [refund, ...sales];
}

/** The sample seller's accounts: one to withdraw to, and one that was refused. */
export function seedBankAccounts([, seller]: Account[]): BankAccount[] {
  // The accepted account carries the seller's own name; the refused one below carries another, as
  // its rejection reason says.
  const nameOnAccount = `${seller.firstName} ${seller.lastName}`;
  return [
    {
      id: idOf('bank', 1),
      owner: seller,
      country: 'KW',
      bankName: 'Bank of the Gulf Shore',
      nameOnAccount,
      ibanNumber: 'KW81GULF0000000000001234560101',
      verified: true,
    },
    {
      id: idOf('bank', 2),
      owner: seller,
      country: 'KW',
      bankName: 'Pearl Bank',
      nameOnAccount: 'Somebody Else',
      ibanNumber: 'KW74PEAR0000000000009876540101',
      verified: false,
      rejectionReason: { en: 'The account is in another name.', ar: 'الحساب باسم شخص آخر.' },
    },
  ];
}
