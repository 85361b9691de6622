import { ConvertNumbers } from '#/core/base/converters';
import { minimumWithdrawal } from './wallet-slice';

export interface AmountError {
  /** A key of the namespace "validation". */
  text: string;
  value?: number;
  value2?: string;
}

/** The number that a typed text begins with, and what speaks against withdrawing it. */
export function readAmount(typed: string, balance: number, symbol: string) {
  const amount = parseFloat(ConvertNumbers(typed) ?? '');
  if (!Number.isFinite(amount)) return {};
  if (amount < minimumWithdrawal) {
    const error: AmountError = { text: 'withdrawal_balance_min', value: minimumWithdrawal, value2: symbol };
    return { amount, error };
  }
  return amount > balance ? { amount, error: { text: 'amount_balance' } as AmountError } : { amount };
}
