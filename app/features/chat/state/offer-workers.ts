import { delay, put, select } from 'typed-redux-saga';
import type { Workflow } from '#/core/base/workflows';
import { explainToForm } from '#/core/explain-failure';
import { recordWith, type ApiResponse } from '#/core/http/response';
import { screenInFront } from '#/core/navigation/in-front';
import { ownCall } from '#/core/session/own-call';
import { selectUserProfile } from '#/core/session/root-selectors';
import { messages, offeredPrice } from './chat-messages';
import type { Offer } from './chat-records';
import {
  acceptOfferRequestService,
  createBuyerOfferService,
  getOfferDetailService,
  getSellerOfferDetailService,
  rejectOfferRequestService,
} from './chat-services';
import { mayComeLater, retryPause } from './sending';
import { SocketRootSelector } from './socket-selectors';
import { SocketActions } from './socket-slice';

/**
 * An offer and the answer to it are calls to the marketplace. Then a message tells the other party, in the conversation
 * where the button was pressed.
 */

type Action<Name extends keyof typeof SocketActions> = ReturnType<(typeof SocketActions)[Name]>;

export function* createOfferSaga({ data }: Action<'createOffer'>): Workflow {
  const { conversationId, userId, data: typed } = data;
  const offer = { userId, data: { ...typed, price: offeredPrice(typed.price) } };
  const isStillThere = screenInFront();
  const answer = recordWith('id')(yield* ownCall(() => createBuyerOfferService(offer)));
  if (!answer.ok) {
    const { isOfferSheetOpen } = yield* select(SocketRootSelector);
    yield* put(SocketActions.createOfferError(explainToForm(answer, isOfferSheetOpen && isStillThere())));
    return;
  }
  yield* put(SocketActions.createOfferSuccess(answer.data));
  const message = messages.offer(answer.data.id, offer.data.price);
  yield* put(SocketActions.sendChatMessage(message(conversationId, offer.userId)));
  yield* put(SocketActions.setIsOfferSuccess(true));
}

export function* acceptOfferSaga({ data }: Action<'acceptOffer'>): Workflow {
  const { conversationId, offerId, offerPrice } = data;
  const userId = (yield* select(selectUserProfile()))?.id ?? '';
  const { ok } = yield* ownCall(() => acceptOfferRequestService(data));
  yield* put(SocketActions.setIsLoading(false));
  if (!ok) return;
  const message = messages.accepted(offerId, offerPrice);
  yield* put(SocketActions.sendChatMessage(message(conversationId, userId)));
  yield* put(SocketActions.setOfferAcceptedPrice(offerPrice));
  yield* put(SocketActions.setIsOfferAccepted(true, { id: offerId }));
}

export function* rejectOfferSaga({ data }: Action<'rejectOffer'>): Workflow {
  const userId = (yield* select(selectUserProfile()))?.id ?? '';
  const { ok } = yield* ownCall(() => rejectOfferRequestService(data));
  yield* put(SocketActions.setIsLoading(false));
  if (!ok) return;
  yield* put(SocketActions.sendChatMessage(messages.rejected()(data.conversationId, userId)));
  yield* put(SocketActions.setIsOfferRejected(true));
}

const mostTries = 3;

/** The buyer pays from the card of an accepted offer, so that one failure must not leave the offer without it. */
export function* requestOfferDetailSaga({ data }: Action<'requestOfferDetail'>): Workflow {
  const { isSeller, userId, offerId } = data;
  if (!offerId) return;
  const service = isSeller ? getSellerOfferDetailService : getOfferDetailService;
  const read = function* (): Workflow<ApiResponse<Offer>> {
    return recordWith('id')(yield* ownCall(() => service(userId, offerId)));
  };
  let answer = yield* read();
  for (let tries = 1; tries < mostTries && mayComeLater(answer); tries += 1) {
    yield* delay(retryPause);
    answer = yield* read();
  }
  yield* put(SocketActions.setOffersDetail({ [offerId]: answer.ok ? answer.data : null }));
}
