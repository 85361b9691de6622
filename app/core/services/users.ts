import { path } from '#/core/http/client';
import { api } from '#/core/http/clients';
import type {
  AccountDeletionRequest,
  AppVersionStatus,
  DeviceRegistrationRecord,
  Id,
  ListQuery,
  PickedMedia,
  ProductRecord,
  ProductSearchQuery,
  UnratedOrder,
  UserSearchEntry,
  WalletBalance,
  WalletTransaction,
  WithdrawalAccount,
  WithdrawalRequest,
} from '#/core/records';
import type { DeviceRegistration, DeviceRegistrationUpdate } from '#/core/session/root-slice';
import { mediaForm } from '#/platform/media-form';
import { languageQuery } from './list-query';

/** Users and what belongs to them: wallet, devices, the account itself. */

export const searchUserService = (query: ProductSearchQuery) =>
  api.get<UserSearchEntry[]>('api/Users/search', query);

export const reportProductService = (
  userId: Id,
  productId: Id,
  reason: string,
  comment: string,
  files: PickedMedia[],
) =>
  api.post(path`api/Users/${userId}/product/${productId}/report`, mediaForm(files), {
    query: { reason, comment },
  });

// Wallet and withdrawals

export const getUserWalletService = (userId: Id) =>
  api.get<WalletBalance[]>(path`api/Users/${userId}/wallet`, languageQuery());

export const getUserWalletHistoryService = (userId: Id) =>
  api.get<WalletTransaction[]>(path`api/Users/${userId}/wallet-transaction`, languageQuery());

export const getWithdrawalAccountsService = (userId: Id) =>
  api.get<WithdrawalAccount[]>(path`api/Users/${userId}/withdrawalAccounts`);

export const createWithdrawalRequestService = (userId: Id, body: WithdrawalRequest) =>
  api.post(path`api/Users/${userId}/withdrawalRequest`, body);

// Orders

export const getUnratedOrders = (userId: Id) =>
  api.get<UnratedOrder[]>(path`api/Users/${userId}/unrate-orders`);

/** The invoice as the bytes of a PDF. */
export const downloadInvoiceService = (userId: Id, orderId: Id) =>
  api.get<ArrayBuffer>(path`api/Users/${userId}/orders/${orderId}/download-invoice`, undefined, {
    headers: { 'Content-Type': 'application/json', Accept: 'application/pdf' },
    raw: true,
  });

// This device and the sign-out

export const saveDeviceInfoService = ({ body }: DeviceRegistration) =>
  api.post<DeviceRegistrationRecord>('api/Users/device', body);

export const saveDeviceInfoWithUserService = ({ userId, body }: DeviceRegistration & { userId: Id }) =>
  api.post<DeviceRegistrationRecord>(path`api/Users/${userId}/devices`, body);

export const updateDeviceInfoService = ({ userId, deviceId, body }: DeviceRegistrationUpdate) =>
  api.put<DeviceRegistrationRecord>(path`api/Users/${userId}/devices/${deviceId}`, body);

/** Whoever signs out waits for the two calls below, and should not wait long for a server that hangs. */
const signingOut = { timeLimit: 4000 };

export const deleteDeviceTokenService = ({ userId, deviceId }: Omit<DeviceRegistrationUpdate, 'body'>) =>
  api.delete(path`api/Users/${userId}/devices/${deviceId}`, undefined, signingOut);

export const logoutService = () => api.post('api/Users/logout', undefined, signingOut);

// Recommendations, account closure and the app's version

export const getRecommendedService = (userId: Id, query: ListQuery) =>
  api.get<ProductRecord[]>(path`api/Users/${userId}/recomended-products`, query);

export const closeAccountService = (userId: Id, body: AccountDeletionRequest) =>
  api.post(
    path`api/Users/${userId}/request-account-deletion`,
    { ...body, note: '' },
    { query: languageQuery() },
  );

export const getAppVersionService = (query: { currentVersion: string; os: string }) =>
  api.get<AppVersionStatus>('api/Settings/app-version', query);
