import { all, call, delay, on, ownWatcher, put, select, type Workflow } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { recordAnswer, recordWith, serverMessage, type ApiResponse } from '#/core/http/response';
import { resetNavigation } from '#/core/navigation/navigation-service';
import { sendingFlow } from '#/core/navigation/sending-place';
import type { Id, PickedMedia } from '#/core/records';
import { sendingForm, type SendingForm } from '#/core/sending-form';
import { ownCall } from '#/core/session/own-call';
import { kycStateSelector } from './kyc-selectors';
import {
  createKycVerification,
  getKycVerificationRequest,
  submitKycRequest,
  uploadKycMediaRequest,
  type KycPhoto,
} from './kyc-services';
import { KYCActions, type KycAnswer, type KycRequest } from './kyc-slice';

function* keepRequest(answer: KycAnswer): Workflow {
  yield* put(KYCActions.getKycRequestSuccess(answer));
  yield* put(KYCActions.setKYCId(answer.data?.id));
}

function* getRequestSaga(): Workflow {
  const answer = recordAnswer(yield* ownCall(getKycVerificationRequest));
  if (answer.ok) yield* call(keepRequest, answer.data);
  else yield* put(KYCActions.getKycRequestFail(serverMessage(answer)));
}

/** The document and the photos as they were when the user pressed: both can be changed while they are being sent. */
type Picked = ReturnType<typeof kycStateSelector>;

function* createKYCRequest({ documentIdType }: Picked): Workflow<ApiResponse<KycRequest>> {
  const answer = recordWith('id')(yield* ownCall((userId) => createKycVerification(userId, documentIdType)));
  if (answer.ok) {
    yield* put(KYCActions.setKYCId(answer.data.id));
    yield* put(KYCActions.getKycRequestSuccess(answer.data));
  }
  return answer;
}

/** Sends the three photos side by side. */
function* uploadMediaSaga(
  kycId: Id,
  { frontDocImage, backDocImage, selfieImage }: Picked,
): Workflow<ApiResponse[]> {
  const send = (type: KycPhoto, photo: PickedMedia | null): Workflow<ApiResponse> =>
    ownCall((userId) => uploadKycMediaRequest(userId, kycId, type, photo));
  return yield* all([send('front', frontDocImage), send('back', backDocImage), send('selfie', selfieImage)]);
}

function* submitRequestSaga(kycId: Id, picked: Picked): Workflow<ApiResponse> {
  const uploads = yield* call(uploadMediaSaga, kycId, picked);
  const refused = uploads.find(({ ok }) => !ok);
  return refused ?? (yield* ownCall((userId) => submitKycRequest(userId, kycId)));
}

/** The marketplace has accepted a request. If it can't be loaded again, what it answered at first stands for it. */
function* showStatus(created: KycRequest, form: SendingForm): Workflow {
  const answer = recordAnswer(yield* ownCall(getKycVerificationRequest));
  yield* put(KYCActions.resetKycData());
  yield* call(
    keepRequest,
    answer.ok && answer.data.data ? answer.data : { data: { ...created, submitted: true } },
  );
  yield* put(KYCActions.submitKycSuccess());
  if (!form.isInFront()) {
    form.finish('kyc_sent');
    return;
  }
  // The navigator learns at its next drawing that there is a status to show.
  yield* delay(0);
  resetNavigation('KYCStatusScreen', 0);
}

/** Each attempt makes a new request. What was picked for it stays until one is accepted. */
function* finalKYCSaga(): Workflow {
  const form = sendingForm('kyc_verification', sendingFlow());
  const picked = yield* select(kycStateSelector);
  const created = yield* call(createKYCRequest, picked);
  const submitted = created.ok ? yield* call(submitRequestSaga, created.data.id, picked) : created;
  if (created.ok && submitted.ok) {
    yield* call(showStatus, created.data, form);
  } else {
    yield* put(KYCActions.submitKycFail());
    flashFailure(submitted, form.headline());
  }
}

export const walletKycRootSagaWatcher = ownWatcher(
  on(KYCActions.getKycRequest, getRequestSaga, () => KYCActions.getKycRequestFail()),
  on(KYCActions.submitKycRequest, finalKYCSaga, () => KYCActions.submitKycFail()),
);
