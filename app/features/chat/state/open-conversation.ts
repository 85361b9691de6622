import { detached, join, put, spawn, type Workflow } from '#/core/base/workflows';
import { explainToForm, flashFailure } from '#/core/explain-failure';
import { showFlashMessage } from '#/core/flash-messages';
import { nobodysAnswer, recordAnswer, type ApiResponse } from '#/core/http/response';
import { screenInFront } from '#/core/navigation/in-front';
import { navigate } from '#/core/navigation/navigation-service';
import type { Id } from '#/core/records';
import { ownCall } from '#/core/session/own-call';
import { messages, offeredPrice } from './chat-messages';
import { createOfferChatEntryService, getConversationService } from './chat-services';
import { awaitThread } from './message-delivery';
import { makeOffer } from './offer-workers';
import { SocketActions, type ConversationRequest, type DirectOffer } from './socket-slice';

/**
 * Makes the offer of a product page and puts it into the conversation. Tells whether it was made; why not, the page
 * shows.
 */
function* makeDirectOffer(
  conversationId: Id,
  buyerId: Id,
  { price: typed, app_product_id: productId }: DirectOffer,
  isPageThere: () => boolean,
): Workflow<boolean> {
  const price = offeredPrice(typed);
  const offer = { userId: buyerId, data: { price, productId } };
  const answer = yield* makeOffer(offer);
  if (!answer.ok) {
    yield* put(SocketActions.switchMakeOfferLoader(false));
    yield* put(SocketActions.createOfferError(explainToForm(answer, isPageThere())));
    return false;
  }
  const message = messages.offer(answer.data.id, price)(conversationId, buyerId);
  const entry = { ...message.messagePayload, message: `I would like to buy it for ${price}` };
  const posted = yield* ownCall(() => createOfferChatEntryService({ conversationId, messagePayload: entry }));
  if (posted === nobodysAnswer) return false;
  yield* put(SocketActions.switchMakeOfferLoader(false));
  yield* put(SocketActions.updateDirectOfferSuccess(true));
  if (!posted.ok) {
    // The seller must see the offer. Unless the thread holds it in spite of the failure, it is sent as a message.
    yield* put(SocketActions.sendChatMessage(message, 'unclear'));
    yield* detached('Thread of an offer', () => awaitThread(conversationId));
  }
  return true;
}

/** Finds or opens a conversation, makes the offer that comes along, and shows the conversation. */
export function* getConversationSaga({
  data,
  payload: offer,
}: {
  data: ConversationRequest;
  payload?: DirectOffer;
}): Workflow {
  const isStillThere = screenInFront();
  const answer = recordAnswer(yield* ownCall(() => getConversationService(data)));
  const conversationId = answer.ok ? answer.data.data?.reference_id : undefined;
  if (!conversationId) {
    const failure: ApiResponse = answer.ok ? { ok: false, status: answer.status } : answer;
    yield* put(SocketActions.switchMakeOfferLoader(false));
    if (offer) yield* put(SocketActions.createOfferError(explainToForm(failure, isStillThere())));
    else if (isStillThere()) flashFailure(failure);
    return;
  }
  yield* put(SocketActions.setCurrentConversation(conversationId));
  if (offer?.isDirectMakeOffer) {
    // A newer request ends this worker, but must not leave the seller without an offer that has been made.
    const isMade = yield* join(
      yield* spawn(makeDirectOffer, conversationId, data.buyer_id, offer, isStillThere),
    );
    if (!isMade) return;
  }
  // Whoever has gone on to another page in the meantime stays there.
  if (isStillThere()) {
    navigate('ChatDetailScreen', { conversationId, isShowDelete: data.payload.isShowDelete });
  } else if (offer) {
    showFlashMessage({ type: 'success', message: 'you_have_an_approved_offer', ns: 'chats' });
  }
  yield* put(SocketActions.switchMakeOfferLoader(false));
}
