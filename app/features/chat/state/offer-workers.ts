import { adjustEvent } from '#/core/base/constants';
import { attempt, delay, put, select, type Workflow } from '#/core/base/workflows';
import { explainToForm, flashFailure } from '#/core/explain-failure';
import { isFinal, nobodysAnswer, recordWith, type ApiResponse } from '#/core/http/response';
import { screenInFront } from '#/core/navigation/in-front';
import type { Id } from '#/core/records';
import { ownCall } from '#/core/session/own-call';
import { selectUserProfile } from '#/core/session/root-selectors';
import { useAdjust } from '#/device/attribution';
import { logMarketingEvent } from '#/device/marketing';
import { messages, offeredPrice } from './chat-messages';
import type { Offer, OfferStatus } from './chat-records';
import {
  acceptOfferRequestService,
  createBuyerOfferService,
  getOfferDetailService,
  getSellerOfferDetailService,
  rejectOfferRequestService,
} from './chat-services';
import { mayComeLater, retryPause } from './message-delivery';
import { SocketRootSelector } from './socket-selectors';
import { SocketActions, type NewOffer, type OfferAnswer, type OfferDetailRequest } from './socket-slice';

/**
 * An offer and the answer to it are calls to the marketplace. Then a message tells the other party, in the conversation
 * where the button was pressed.
 */

type Action<Name extends keyof typeof SocketActions> = ReturnType<(typeof SocketActions)[Name]>;

function logOffer(id: Id, { userId, data: { price, productId } }: NewOffer) {
  useAdjust.trackEvent(adjustEvent.offer_created);
  logMarketingEvent('Make Offer', {
    'Offer ID': id,
    'Product ID': productId,
    productId,
    'Buyers Id': userId,
    'Offered Price': Number(price).toFixed(3),
    'Offer Date': new Date().toLocaleString(),
  });
}

/** Makes an offer, wherever it comes from, and lets those outside know who count offers. */
export function* makeOffer(offer: NewOffer): Workflow<ApiResponse<Offer>> {
  const answer = recordWith('id')(yield* ownCall(() => createBuyerOfferService(offer)));
  if (answer.ok) yield* attempt('Offer events', () => logOffer(answer.data.id, offer));
  return answer;
}

export function* createOfferSaga({ data }: Action<'createOffer'>): Workflow {
  const { conversationId, userId, data: typed } = data;
  const offer = { userId, data: { ...typed, price: offeredPrice(typed.price) } };
  const isStillThere = screenInFront();
  const answer = yield* makeOffer(offer);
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

export function* readOffer({
  isSeller,
  userId,
  offerId = '',
}: OfferDetailRequest): Workflow<ApiResponse<Offer>> {
  const service = isSeller ? getSellerOfferDetailService : getOfferDetailService;
  return recordWith('id')(yield* ownCall(() => service(userId, offerId)));
}

/**
 * Whether to ask for an offer once more. Its buyer can't buy the item until it comes, or is known not to: here, any refusal
 * in the marketplace's own words is the last.
 */
export const mayOfferCome = (answer: ApiResponse) => mayComeLater(answer) && !isFinal(answer);

/**
 * Gives the seller's answer to the marketplace, and tells whether it has taken it. If that can't be told by the call,
 * since only its confirmation got lost, say, the offer itself tells.
 */
function* answerOffer(
  { sellerId, offerId }: OfferAnswer,
  outcome: OfferStatus,
  service: () => Promise<ApiResponse>,
): Workflow<boolean> {
  const answer = yield* ownCall(service);
  let isTaken = answer.ok;
  if (!answer.ok && answer !== nobodysAnswer) {
    const offer = yield* readOffer({ isSeller: true, userId: sellerId, offerId });
    if (offer.ok) yield* put(SocketActions.setOffersDetail({ [offerId]: offer.data }));
    isTaken = offer.ok && offer.data.status === outcome;
  }
  yield* put(isTaken ? SocketActions.setIsLoading(false) : SocketActions.answerOfferFail(offerId));
  if (!isTaken) flashFailure(answer);
  return isTaken;
}

export function* acceptOfferSaga({ data }: Action<'acceptOffer'>): Workflow {
  const { conversationId, offerId, offerPrice } = data;
  const userId = (yield* select(selectUserProfile()))?.id ?? '';
  if (!(yield* answerOffer(data, 'accepted', () => acceptOfferRequestService(data)))) return;
  const message = messages.accepted(offerId, offerPrice);
  yield* put(SocketActions.sendChatMessage(message(conversationId, userId)));
  yield* put(SocketActions.setOfferAcceptedPrice(offerPrice));
  yield* put(SocketActions.setIsOfferAccepted(true, { id: offerId }));
}

export function* rejectOfferSaga({ data }: Action<'rejectOffer'>): Workflow {
  const userId = (yield* select(selectUserProfile()))?.id ?? '';
  if (!(yield* answerOffer(data, 'rejected', () => rejectOfferRequestService(data)))) return;
  yield* put(SocketActions.sendChatMessage(messages.rejected()(data.conversationId, userId)));
  yield* put(SocketActions.setIsOfferRejected(true));
}

const mostTries = 3;

/** The buyer pays from the card of an accepted offer, so that one failure must not leave the offer without it. */
export function* requestOfferDetailSaga({ data }: Action<'requestOfferDetail'>): Workflow {
  const { offerId } = data;
  if (!offerId) return;
  let answer = yield* readOffer(data);
  for (let tries = 1; tries < mostTries && mayOfferCome(answer); tries += 1) {
    yield* delay(retryPause);
    answer = yield* readOffer(data);
  }
  const { offersDetail } = yield* select(SocketRootSelector);
  const known = offersDetail[offerId] ?? null;
  yield* put(SocketActions.setOffersDetail({ [offerId]: answer.ok ? answer.data : known }));
}
