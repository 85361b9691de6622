import { path } from '#/core/http/client';
import { api } from '#/core/http/clients';
import type {
  Id,
  WalletBalance,
  WalletTransaction,
  WithdrawalAccount,
  WithdrawalRequest,
} from '#/core/records';
import type { BankAccountBody } from '#/features/wallet/state/add-bank-account-slice';
import { languageQuery } from './list-query';

/** The user's balance, withdrawals and the bank accounts that these go to. */

export const getUserWalletService = (userId: Id) =>
  api.get<WalletBalance[]>(path`api/Users/${userId}/wallet`, languageQuery());

export const getUserWalletHistoryService = (userId: Id) =>
  api.get<WalletTransaction[]>(path`api/Users/${userId}/wallet-transaction`, languageQuery());

export const createWithdrawalRequestService = (userId: Id, body: WithdrawalRequest) =>
  api.post(path`api/Users/${userId}/withdrawalRequest`, body);

export const getWithdrawalAccountsService = (userId: Id) =>
  api.get<WithdrawalAccount[]>(path`api/Users/${userId}/withdrawalAccounts`);

export const addWithdrawalAccounts = (userId: Id, body: BankAccountBody) =>
  api.post(path`api/Users/${userId}/withdrawalAccounts`, body);

export const deleteWithdrawalAccounts = (userId: Id, accountId: Id) =>
  api.delete(path`api/Users/${userId}/withdrawalAccounts/${accountId}`);
