import { itemsOf } from '#/core/base/items-of';
import { call, on, ownWatcher, put, select, uncancelled, type Workflow } from '#/core/base/workflows';
import { flashFailure, flashUnconfirmed } from '#/core/explain-failure';
import {
  isNotTheirs,
  isUnknown,
  mayHaveArrived,
  recordAnswer,
  recordWith,
  type ApiResponse,
} from '#/core/http/response';
import { oneAfterAnother } from '#/core/one-after-another';
import { languageQuery } from '#/core/services/list-query';
import { getProductDetailService } from '#/core/services/products';
import { blockingUser, unBlockingUser } from '#/core/services/profile';
import { ownCall } from '#/core/session/own-call';
import { selectUserProfile } from '#/core/session/root-selectors';
import {
  deleteCoversationService,
  getConversationCountService,
  getConversationListBuyerService,
  getConversationListSellerService,
  readConversationService,
  sendConversationMediaService,
  sendVideoConversationMediaService,
  updateBlockStatusService,
} from './chat-services';
import { catchUp, checkSent, loadThread, refreshThread, sendWaiting } from './message-delivery';
import { acceptOfferSaga, createOfferSaga, rejectOfferSaga, requestOfferDetailSaga } from './offer-workers';
import { getConversationSaga } from './open-conversation';
import { sideOf } from './parties';
import { SocketActions, type BlockRequest } from './socket-slice';

type Action<Name extends keyof typeof SocketActions> = ReturnType<(typeof SocketActions)[Name]>;

// Conversations

function* getConversationDetailSaga({ conversationId }: Action<'getConversationDetail'>): Workflow {
  const answer = yield* loadThread(conversationId);
  yield* put(
    answer.ok
      ? SocketActions.setConversationDetail(answer.data)
      : SocketActions.setConversationDetailFail(isNotTheirs(answer)),
  );
}

/** Whoever sees a conversation has read it, wherever they come from. */
function* markAsRead({ data: { conversation } }: Action<'setConversationDetail'>): Workflow {
  const user = yield* select(selectUserProfile());
  if (!conversation || !user) return;
  const isSeller = sideOf(conversation, user.id) === 'seller';
  const unread = isSeller ? conversation.seller_unread_count : conversation.buyer_unread_count;
  if (unread === 0) return;
  const userType = isSeller ? 'selling' : 'buying';
  yield* put(SocketActions.readConversationMessage({ reference_id: conversation.reference_id, userType }));
}

function* getConversationListSaga({ data: { userId, type } }: Action<'requestConversationList'>): Workflow {
  const service = type === 'buying' ? getConversationListBuyerService : getConversationListSellerService;
  const list = recordWith('data')(yield* ownCall(() => service(userId)));
  if (!list.ok) {
    const isSuspended = list.status === 403;
    yield* put(isSuspended ? SocketActions.setIsChatBlocked() : SocketActions.setConversationListFail());
    return;
  }
  const counts = recordAnswer(yield* ownCall(() => getConversationCountService(userId)));
  yield* put(SocketActions.setConversationList(itemsOf(list.data.data?.conversations)));
  yield* put(SocketActions.setUnreadMessageCount(counts.ok ? counts.data.data : undefined));
}

function* getConversationCountSaga(): Workflow {
  const answer = recordAnswer(yield* ownCall(getConversationCountService));
  if (answer.ok) yield* put(SocketActions.setUnreadMessageCount(answer.data.data));
}

function* readConversationMessage({ data }: Action<'readConversationMessage'>): Workflow {
  yield* ownCall(() => readConversationService(data));
}

function* deleteConversationSaga({ id, userScope }: Action<'deleteConversation'>): Workflow {
  const answer = yield* ownCall(() => deleteCoversationService(id, userScope));
  if (answer.ok) return;
  yield* put(SocketActions.deleteConversationFail(id));
  flashFailure(answer);
}

function* chatProductDetailSaga({ productId }: Action<'chatProductDetailRequest'>): Workflow {
  const answer = recordWith('id')(yield* call(getProductDetailService, productId, languageQuery()));
  yield* put(
    answer.ok
      ? SocketActions.chatProductDetailRequestSuccess(answer.data)
      : SocketActions.chatProductDetailRequestFail(isUnknown(answer)),
  );
}

// Photos and videos

/** The answer to a long upload gets lost easily. Who then reads that it failed would send the same again. */
const tellOfMedia = (answer: ApiResponse) =>
  mayHaveArrived(answer) ? flashUnconfirmed('media_unconfirmed', 'chats') : flashFailure(answer);

function* sendMediaConversationSaga({ data }: Action<'sendConversationMedia'>): Workflow {
  tellOfMedia(yield* ownCall(() => sendConversationMediaService(data)));
  yield* put(SocketActions.updateSendingMedia(false));
}

function* sendVideoMediaConversationSaga(action: Action<'sendConversationMediaVideo'>): Workflow {
  const { data, userId, conversationId } = action;
  tellOfMedia(yield* ownCall(() => sendVideoConversationMediaService(data, userId, conversationId)));
  yield* put(SocketActions.updateSendingMedia(false));
}

// Blocking. The thread tells who has blocked whom.

function* changeBlock(service: typeof blockingUser, { fk, conversationId }: BlockRequest): Workflow {
  flashFailure(yield* oneAfterAnother(`block ${fk}`, (userId) => service(userId, fk)));
  yield* refreshThread(conversationId);
}
const blockUserSaga = ({ data }: Action<'requestBlockUser'>) => changeBlock(blockingUser, data);
const unBlockUserSaga = ({ data }: Action<'requestUnBlockUser'>) => changeBlock(unBlockingUser, data);

function* updateBlockStatusSaga({ data }: Action<'setBlockStatus'>): Workflow {
  yield* ownCall(() => updateBlockStatusService(data));
}

const mediaEnded = () => SocketActions.updateSendingMedia(false);
const answerFailed = (_: unknown, { data }: Action<'acceptOffer' | 'rejectOffer'>) =>
  SocketActions.answerOfferFail(data.offerId);

export const socketRootSagaWatcher = ownWatcher(
  // Of each photo, video and conversation the user hears when it could not be sent or deleted.
  uncancelled(on(SocketActions.sendConversationMedia, sendMediaConversationSaga, mediaEnded)),
  uncancelled(on(SocketActions.sendConversationMediaVideo, sendVideoMediaConversationSaga, mediaEnded)),
  uncancelled(on(SocketActions.deleteConversation, deleteConversationSaga)),
  on(SocketActions.requestBlockUser, blockUserSaga),
  on(SocketActions.requestUnBlockUser, unBlockUserSaga),
  on(SocketActions.getConversation, getConversationSaga, () => SocketActions.switchMakeOfferLoader(false)),
  // The other party must hear of each answer that the marketplace has taken, also when the next one follows at once.
  uncancelled(on(SocketActions.acceptOffer, acceptOfferSaga, answerFailed)),
  uncancelled(on(SocketActions.rejectOffer, rejectOfferSaga, answerFailed)),
  uncancelled(on(SocketActions.createOffer, createOfferSaga, () => SocketActions.createOfferError())),
  on(SocketActions.setBlockStatus, updateBlockStatusSaga),
  uncancelled(on(SocketActions.requestOfferDetail, requestOfferDetailSaga)),
  on(SocketActions.readConversationMessage, readConversationMessage),
  on(SocketActions.requestConversationList, getConversationListSaga, () =>
    SocketActions.setConversationListFail(),
  ),
  on(SocketActions.getConversationDetail, getConversationDetailSaga, () =>
    SocketActions.setConversationDetailFail(),
  ),
  on(SocketActions.getUnreadMessageCount, getConversationCountSaga),
  on(SocketActions.chatProductDetailRequest, chatProductDetailSaga, () =>
    SocketActions.chatProductDetailRequestFail(),
  ),
  on(SocketActions.connectionAnnounced, catchUp),
  on(SocketActions.connectionAnnounced, sendWaiting),
  on(SocketActions.waitingRestored, catchUp),
  on(SocketActions.sendChatMessage, sendWaiting),
  on(SocketActions.setConversationDetail, markAsRead),
  on(SocketActions.setConversationDetail, sendWaiting),
  on(SocketActions.threadChecked, sendWaiting),
  on(SocketActions.chatMessagesSent, checkSent),
);
