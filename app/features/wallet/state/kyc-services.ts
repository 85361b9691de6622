import { path } from '#/core/http/client';
import { api } from '#/core/http/clients';
import { recordAnswer } from '#/core/http/response';
import { throughAbsence } from '#/core/http/through-absence';
import type { Id, PickedMedia } from '#/core/records';
import { mediaForm } from '#/platform/media-form';
import type { KycAnswer, KycIdType, KycRequest } from './kyc-slice';

/** The check of a user's identity, which people at the marketplace do by three photos. */

export type KycPhoto = 'front' | 'back' | 'selfie';

/** Without `data` in its answer there is no request yet. */
export const getKycVerificationRequest = (userId: Id) => api.get<KycAnswer>(path`api/Users/${userId}/kyc`);

/** A second request does no harm: the reviewers only get what is submitted. */
export const createKycVerification = (userId: Id, type: KycIdType | null) =>
  throughAbsence(() => api.post<KycRequest>(path`api/Users/${userId}/kyc`, { type }));

export const uploadKycMediaRequest = (userId: Id, kycId: Id, type: KycPhoto, image: PickedMedia | null) =>
  throughAbsence(() =>
    api.post(path`api/Users/${userId}/kyc/${kycId}/upload`, mediaForm(image ? [image] : []), {
      query: { type },
    }),
  );

/** Whoever reads that it failed would send everything again. */
export const submitKycRequest = (userId: Id, kycId: Id) =>
  throughAbsence(
    () => api.post(path`api/Users/${userId}/kyc/${kycId}/submit`),
    async () => {
      const answer = recordAnswer(await getKycVerificationRequest(userId));
      const request = answer.ok ? answer.data.data : undefined;
      const isSubmitted = request?.id === kycId && request.submitted;
      return answer.ok ? { ...answer, data: isSubmitted ? request : undefined } : answer;
    },
  );
