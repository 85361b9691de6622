import { on, ownWatcher, put, type Workflow } from '#/core/base/workflows';
import { recordAnswer } from '#/core/http/response';
import { ownCall } from '#/core/session/own-call';
import { ChatDetailActions } from './chat-detail-slice';
import { getOfferDetailService, getSellerOfferDetailService } from './chat-services';

/** A refused call leaves the earlier offer in place. */
function* offerDetailSaga({
  isSeller,
  userId,
  offerId,
}: ReturnType<typeof ChatDetailActions.getOfferDetail>): Workflow {
  const service = isSeller ? getSellerOfferDetailService : getOfferDetailService;
  const answer = recordAnswer(yield* ownCall(() => service(userId, offerId)));
  if (answer.ok) yield* put(ChatDetailActions.getOfferDetailSuccess(answer.data));
}

export const chatDetailRootSagaWatcher = ownWatcher(on(ChatDetailActions.getOfferDetail, offerDetailSaga));
