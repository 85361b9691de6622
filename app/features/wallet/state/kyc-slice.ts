import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import type { DateText, Id, PickedMedia } from '#/core/records';

/** The kind of identity document; each word is also a key of the namespace "wallet". */
export type KycIdType = 'civil_id' | 'driving_licence' | 'passport';

export interface KycRequest {
  id: Id;
  submitted?: boolean;
  /** Its presence alone means verified. */
  verificationDate?: DateText;
  rejected?: boolean;
  rejectionReason?: string;
}
/** A load answers with the request under `data`; a creation with the request itself. */
export type KycAnswer = Partial<KycRequest> & { data?: KycRequest | null };

export interface KycState {
  KYCRequestId: Id | null;
  KYCRequest: KycAnswer | null;
  errorMessage: string | null;
  isLoading: boolean;
  submitLoading: boolean;
  idType: KycIdType | null;
  frontDoc: PickedMedia | null;
  backDoc: PickedMedia | null;
  selfie: PickedMedia | null;
}

export const initialState: KycState = {
  KYCRequestId: null,
  KYCRequest: null,
  errorMessage: null,
  isLoading: false,
  submitLoading: false,
  idType: null,
  frontDoc: null,
  backDoc: null,
  selfie: null,
};

export const { Creators: KYCActions, Types: KYCTypes } = createActions({
  getKycRequest: () => ({}),
  getKycRequestSuccess: (kycData: KycAnswer) => ({ kycData }),
  getKycRequestFail: (errorMessage?: string) => ({ errorMessage }),
  setKYCId: (kycID?: Id) => ({ kycID }),
  setIdType: (id: KycIdType) => ({ id }),
  setDocsImage: (docSide: 'frontDoc' | 'backDoc', img: PickedMedia) => ({ docSide, img }),
  setSelfie: (img: PickedMedia) => ({ img }),
  submitKycRequest: () => ({}),
  submitKycSuccess: () => ({}),
  submitKycFail: () => ({}),
  resetKycData: () => ({}),
});

export const KYCReducer = createReducer(initialState, KYCActions, {
  getKycRequest: () => ({ isLoading: true }),
  getKycRequestSuccess: (_, { kycData }) => ({ isLoading: false, KYCRequest: kycData }),
  getKycRequestFail: (_, { errorMessage }) => ({ isLoading: false, errorMessage: errorMessage ?? null }),
  setKYCId: (_, { kycID }) => ({ KYCRequestId: kycID ?? null }),
  setIdType: (_, { id }) => ({ idType: id }),
  setDocsImage: (_, { docSide, img }) => (docSide === 'frontDoc' ? { frontDoc: img } : { backDoc: img }),
  setSelfie: (_, { img }) => ({ selfie: img }),
  submitKycRequest: () => ({ submitLoading: true }),
  submitKycSuccess: () => ({ submitLoading: false }),
  submitKycFail: () => ({ submitLoading: false }),
  resetKycData: () => initialState,
});
