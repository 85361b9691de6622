import { path } from '#/core/http/client';
import { api } from '#/core/http/clients';
import type { Confirmation, Wrapped } from '#/core/http/response';
import { throughAbsence } from '#/core/http/through-absence';
import type { AuthResponse, Id, PickedMedia, ProfileChanges, UserProfileRecord } from '#/core/records';
import { mediaForm } from '#/platform/media-form';

/** The signed-in user's own account, and what the user does to other users. */

interface MobileNumberChange {
  countryCode: string;
  mobileNumber: string;
  reCaptchaToken: string;
}
interface Relation {
  userId: Id;
  sellerId: Id;
}
type ChangeRequest = Wrapped<{ requestId: string }>;

export const getProfileService = (userId: Id) =>
  api.get<UserProfileRecord>(path`api/Users/${userId}/profile`);

export const updateProfileService = (userId: Id, fields: ProfileChanges) =>
  api.patch(path`api/Users/${userId}/`, fields);

export const uploadProfileImageService = (userId: Id, picture: PickedMedia) =>
  throughAbsence(() =>
    api.post<Wrapped<{ url: string }>>(path`api/Users/${userId}/upload-profile-image`, mediaForm([picture])),
  );

export const updateEmailService = (userId: Id, body: { email: string }) =>
  api.post<ChangeRequest>(path`api/Users/${userId}/request-change-email`, body);

export const confirmUpdatedEmailService = (userId: Id, requestId: string, otp: string) =>
  api.post<Wrapped<AuthResponse>>(path`api/Users/${userId}/verify-new-email`, { requestId, otp });

export const updateMobileNumberService = (userId: Id, body: MobileNumberChange) =>
  api.post<ChangeRequest>(path`api/Users/${userId}/request-change-mobile-number`, body);

export const confirmMobileNumberService = (userId: Id, requestId: string, otp: string) =>
  api.post<Wrapped<AuthResponse>>(path`api/Users/${userId}/verify-new-mobile-number`, { requestId, otp });

/** `status` is true when another user already has the name. */
export const getUsernameService = (userId: Id, displayName: string) =>
  api.get<{ status: boolean }>(path`api/Users/${userId}/search-display-name`, { displayName });

export const followSellerService = ({ userId, sellerId }: Relation) =>
  api.post(path`api/Users/${userId}/seller/${sellerId}/follow`);

export const unFollowSellerService = ({ userId, sellerId }: Relation) =>
  api.post(path`api/Users/${userId}/seller/${sellerId}/un-follow`);

export const reportProfileService = (userId: Id, otherUserId: Id, body: { reason: string }) =>
  api.post(path`api/Users/${userId}/report/${otherUserId}`, body);

export const blockingUser = (userId: Id, otherUserId: Id) =>
  api.post<Confirmation>(path`api/Users/${userId}/block/${otherUserId}`);

export const unBlockingUser = (userId: Id, otherUserId: Id) =>
  api.post<Confirmation>(path`api/Users/${userId}/un-block/${otherUserId}`);

/** Whoever has just signed up waits for this answer, and should not wait long for a server that hangs. */
export const termsConditionService = (userId: Id) =>
  api.post(path`api/Users/${userId}/accept-terms`, undefined, { timeLimit: 4000 });
