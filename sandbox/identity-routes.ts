/*
 * Takes a user's identity check from the request through the photos to its submission and result.
 * Requests are kept in `market.identityRequests`, and `ownRequests` narrows them to those of the
 * calling account. Submitting starts a timer, after which `review` sets either a rejection reason
 * or a verification date. The user sees the result the next time the latest request is fetched.
 */
import type { DateText, Id, Localised } from '#/core/records';
import { find, type Call, type Routes } from './call';
import { newId, type Account } from './marketplace';
import { keepUpload } from './media-routes';
import { unprocessable } from './refusals';

/** A user's request to have their identity checked. */
export interface IdentityRequest {
  id: Id;
  account: Account;
  type: string;
  /** The addresses of the photos, by what they show. */
  photos: Record<string, string>;
  /**
   * Stays true after the review. A submitted request with neither a date nor a reason is still
   * waiting.
   */
  submitted: boolean;
  verificationDate?: DateText;
  rejectionReason?: Localised;
}

const kinds = ['civil_id', 'driving_licence', 'passport'];
const sides = ['front', 'back', 'selfie'];
/** Seconds until somebody has looked at a request. */
const reviewTime = 4;

/** Driving licences are refused, so that this can be seen as well. */
function review(request: IdentityRequest) {
  if (request.type === 'driving_licence') {
    request.rejectionReason = { en: 'The licence has expired.', ar: 'رخصة القيادة منتهية الصلاحية.' };
    return;
  }
  request.verificationDate = new Date().toISOString();
  // The date is set for everybody, but only an account that sells has a flag to set besides.
  if (request.account.seller) request.account.seller.verified = true;
}

const ownRequests = (call: Call) => {
  const account = call.owner();
  return call.market.identityRequests.filter((request) => request.account === account);
};
const ownRequest = (call: Call) => find(ownRequests(call), call.path.kycId);

/**
 * The reason goes out in the account's present language only, so the same request can read
 * differently after a change of language.
 */
const record = ({ id, photos, submitted, verificationDate, rejectionReason, account }: IdentityRequest) => ({
  id,
  photos,
  submitted,
  verificationDate,
  rejected: rejectionReason !== undefined,
  rejectionReason: rejectionReason?.[account.language],
});

export const identityRoutes: Routes = {
  'GET api/Users/:userId/kyc': (call) => {
    // New requests are pushed to the end, so the last one is the latest. A user without requests
    // gets an empty object.
    const latest = ownRequests(call).at(-1);
    return latest ? { data: record(latest) } : {};
  },
  'POST api/Users/:userId/kyc': (call) => {
    const account = call.owner();
    const type = call.text('type');
    if (!kinds.includes(type)) throw unprocessable('Choose a kind of document.', 'اختر نوع الوثيقة.');
    const request: IdentityRequest = { id: newId(), account, type, photos: {}, submitted: false };
    call.market.identityRequests.push(request);
    return record(request);
  },
  'POST api/Users/:userId/kyc/:kycId/upload': async (call) => {
    const request = ownRequest(call);
    const [photo] = await call.files();
    // Covers a missing file as well: without a photo the optional chain gives undefined, which is
    // refused like a file of another type.
    if (!photo?.type.startsWith('image/')) throw unprocessable('The photo is missing.', 'الصورة مفقودة.');
    // A second photo of the same side replaces the first one.
    request.photos[call.requiredQuery('type')] = keepUpload(call.market, photo);
  },
  'POST api/Users/:userId/kyc/:kycId/submit': (call) => {
    const request = ownRequest(call);
    // All three sides are needed for each kind of document, a passport included. Photos stored
    // under other names don't count.
    if (!sides.every((side) => request.photos[side])) {
      throw unprocessable('A photo is missing.', 'إحدى الصور مفقودة.');
    }
    request.submitted = true;
    // The answer goes out at once and the review follows 4,000 ms later. `unref` keeps a waiting
    // review from holding the process open.
    setTimeout(() => review(request), reviewTime * 1000).unref();
  },
};
