import { adjustEvent } from '#/core/base/constants';
import type { AnyAction } from '#/core/base/reducer';
import { delay, put, select, type Workflow } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { showFlashMessage, type FlashMessage } from '#/core/flash-messages';
import { nobodysAnswer, type ApiResponse } from '#/core/http/response';
import { oneAfterAnother } from '#/core/one-after-another';
import type { Id } from '#/core/records';
import { sendingForm } from '#/core/sending-form';
import { blockingUser, reportProfileService, unBlockingUser } from '#/core/services/profile';
import { ownCall } from '#/core/session/own-call';
import { useAdjust } from '#/device/attribution';
import { visitedProfileSelector } from './profile-selectors';
import { ProfileActions } from './profile-slice';
import { isSameId } from './same-id';

type Of<Name extends keyof typeof ProfileActions> = ReturnType<(typeof ProfileActions)[Name]>;

/** How long the report says that it was sent, before its page closes. In milliseconds. */
const pause = 1000;

const profileOf = visitedProfileSelector();

/** Nothing is ever sent for a guest, who reads why. */
export function tellGuest(answer: ApiResponse) {
  if (answer !== nobodysAnswer) return;
  showFlashMessage({ type: 'danger', message: 'favorite_fallback', ns: 'product' });
}

export function* reportingProfileSaga({ reason, reportedId }: Of<'reportUser'>): Workflow {
  const form = sendingForm('report_user');
  const answer = yield* ownCall((userId) => reportProfileService(userId, reportedId, reason));
  if (!answer.ok) {
    yield* put(ProfileActions.reportUserError(form.refusal(answer)));
    tellGuest(answer);
    return;
  }
  useAdjust.trackEvent(adjustEvent.report_user);
  yield* put(ProfileActions.reportUserSuccess());
  if (form.isInFront()) {
    yield* put(ProfileActions.reportUserModalOpen());
    yield* delay(pause);
    yield* put(ProfileActions.reportUserModalClose());
    form.close();
  } else {
    form.finish('report_sent');
  }
}

/** Blocks somebody or no longer does, and says so in the server's words. */
function* changeBlock(
  otherId: Id,
  service: typeof blockingUser,
  type: FlashMessage['type'],
  done: () => AnyAction,
): Workflow {
  const answer = yield* oneAfterAnother(`block ${otherId}`, (userId) => service(userId, otherId));
  if (!answer.ok) {
    tellGuest(answer);
    flashFailure(answer);
    return;
  }
  showFlashMessage({ type, message: answer.data?.message });
  // By now the slice may hold the profile of somebody else.
  if (isSameId((yield* select(profileOf))?.userId, otherId)) yield* put(done());
}

export const blockingUserSaga = ({ blockedId }: Of<'blockingUser'>) =>
  changeBlock(blockedId, blockingUser, 'danger', ProfileActions.blockingUserSuccess);

export const unBlockingUserSaga = ({ unBlockedId }: Of<'unBlockingUser'>) =>
  changeBlock(unBlockedId, unBlockingUser, 'success', ProfileActions.unBlockingUserSuccess);
