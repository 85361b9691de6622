import type { DateText, Id } from './common';

export interface WalletBalance {
  currency: string;
  /** What can be withdrawn or spent. */
  amount: number;
  earnings: number;
  /** Held by open withdrawal requests. */
  withdrawalRequest: number;
}

export interface WalletTransaction {
  id: Id;
  date: DateText;
  amount: number;
  currency: string;
  transactionType: 'credit' | 'debit';
  narration?: string;
  order?: { orderNumber?: string; productDetails?: { images?: string[] } };
  withdrawalRequestId?: Id;
  withdrawalRequest?: {
    approved?: boolean;
    rejected?: boolean;
    completed?: boolean;
    transactionReference?: string;
  } | null;
}

export interface WithdrawalAccount {
  id: Id;
  nameOnAccount?: string;
  accountNumber?: string;
  ibanNumber?: string;
  bankName?: string;
  branch?: string;
  ifscCode?: string;
  country?: string;
  verified?: boolean;
  rejectionReason?: string;
}

export interface WithdrawalRequest {
  amount: number;
  currency: string;
  userWithdrawalAccountId: Id;
  userId?: Id;
}
