import { path } from '#/core/http/client';
import { api } from '#/core/http/clients';
import type {
  AccountDeletionRequest,
  AppVersionStatus,
  DeviceRegistrationRecord,
  Id,
  ListQuery,
  ProductRecord,
  ProductSearchQuery,
  UserSearchEntry,
} from '#/core/records';
import type { DeviceRegistration, DeviceRegistrationUpdate } from '#/core/session/root-slice';
import { languageQuery } from './list-query';

/** Users and what belongs to them: their devices and the account itself. */

export const searchUserService = (query: ProductSearchQuery) =>
  api.get<UserSearchEntry[]>('api/Users/search', query);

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
