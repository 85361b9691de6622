import { delay, endedBy, on, ownWatcher, put, select, type Workflow } from '#/core/base/workflows';
import { ChatDetailActions } from './chat-detail-slice';
import { retryPause } from './message-delivery';
import { mayOfferCome, readOffer } from './offer-workers';
import { SocketRootSelector } from './socket-selectors';
import { SocketActions } from './socket-slice';

const longestPause = 30_000;

/**
 * Asks for the offer of the open conversation until it comes: its buyer pays what was agreed on, and reads no other price
 * meanwhile. A refused call leaves the earlier offer in place.
 */
function* offerDetailSaga(request: ReturnType<typeof ChatDetailActions.getOfferDetail>): Workflow {
  const { offerId } = request;
  let answer = yield* readOffer(request);
  for (let pause = retryPause; mayOfferCome(answer); pause = Math.min(2 * pause, longestPause)) {
    yield* delay(pause);
    answer = yield* readOffer(request);
  }
  if (!answer.ok) {
    yield* put(ChatDetailActions.getOfferDetailFail(offerId));
    return;
  }
  yield* put(ChatDetailActions.getOfferDetailSuccess(answer.data));
  // The card below its message has given up by now.
  const { offersDetail } = yield* select(SocketRootSelector);
  if (offersDetail[offerId] === null) yield* put(SocketActions.setOffersDetail({ [offerId]: answer.data }));
}

export const chatDetailRootSagaWatcher = ownWatcher(
  endedBy([SocketActions.leaveConversation.type], on(ChatDetailActions.getOfferDetail, offerDetailSaga)),
);
