import { path } from '#/core/http/client';
import { api } from '#/core/http/clients';
import type { Id } from '#/core/records';
import type { BankAccountBody } from './add-bank-account-slice';

export const addWithdrawalAccounts = (userId: Id, body: BankAccountBody) =>
  api.post(path`api/Users/${userId}/withdrawalAccounts`, body);

export const deleteWithdrawalAccounts = (userId: Id, accountId: Id) =>
  api.delete(path`api/Users/${userId}/withdrawalAccounts/${accountId}`);
