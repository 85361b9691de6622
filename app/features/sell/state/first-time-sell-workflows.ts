import { attempt, call, on, ownWatcher, put, select, type Workflow } from '#/core/base/workflows';
import { explainFailure } from '#/core/explain-failure';
import { serverMessage } from '#/core/http/response';
import { isInFront } from '#/core/navigation/in-front';
import { navigate } from '#/core/navigation/navigation-service';
import { getAuthenticatedUser } from '#/core/session/authenticated-user';
import { ownCall } from '#/core/session/own-call';
import { selectUserProfile } from '#/core/session/root-selectors';
import { analytics } from '#/platform/analytics';
import { FirstSellActions } from './first-time-sell-slice';
import { registerSellerService } from './selling-services';

const profileOf = selectUserProfile();

/**
 * Makes the user a seller, and completes with whether they are one now. Only the profile tells, and brings the seller's
 * id that every later call needs: where it doesn't come, the user tries again. The marketplace refuses somebody who
 * sells already, so a refusal is no failure until the profile says so.
 */
function* becomeSeller(event: string): Workflow<boolean> {
  const userId = (yield* select(profileOf))?.id;
  const answer = yield* ownCall(registerSellerService);
  if (answer.status !== undefined) yield* getAuthenticatedUser({ userId });
  if (!(yield* select(profileOf))?.seller) {
    yield* put(FirstSellActions.registerSellerFail(serverMessage(answer)));
    explainFailure(answer.ok ? { ok: false, status: answer.status } : answer);
    return false;
  }
  yield* attempt(event, () => analytics.event(event, { userProfile: userId }));
  yield* put(FirstSellActions.registerSellerSuccess());
  return true;
}

function* registerSellerSaga(): Workflow {
  const sells = yield* call(becomeSeller, 'register_seller');
  if (sells && isInFront('FirstTimeSell')) navigate('CameraSellScreen');
}

const registerSellerInGenerallSaga = () => becomeSeller('user_registered_as_seller');

const failed = () => FirstSellActions.registerSellerFail();

export const FirstTimeSellSagaWatcher = ownWatcher(
  on(FirstSellActions.registerSeller, registerSellerSaga, failed),
  on(FirstSellActions.registerSellerGlobal, registerSellerInGenerallSaga, failed),
);
