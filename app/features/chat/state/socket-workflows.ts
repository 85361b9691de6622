import { call, put } from 'typed-redux-saga';
import { itemsOf } from '#/core/base/items-of';
import { on, ownWatcher, uncancelled, type Workflow } from '#/core/base/workflows';
import { recordAnswer, recordWith, type ApiResponse } from '#/core/http/response';
import { oneAfterAnother } from '#/core/one-after-another';
import { languageQuery } from '#/core/services/list-query';
import { getProductDetailService } from '#/core/services/products';
import { blockUserService, unBlockUserService } from '#/core/services/users';
import { ownCall } from '#/core/session/own-call';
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
import { acceptOfferSaga, createOfferSaga, rejectOfferSaga, requestOfferDetailSaga } from './offer-workers';
import { getConversationSaga } from './open-conversation';
import { catchUp, loadThread, refreshThread, sendWaiting } from './sending';
import { SocketActions, type BlockRequest } from './socket-slice';

type Action<Name extends keyof typeof SocketActions> = ReturnType<(typeof SocketActions)[Name]>;

/** Whether there is no such record, so that asking again is no use. The chat service says so by the status alone. */
const isMissing = ({ status }: ApiResponse) => status === 404;

// Conversations

function* getConversationDetailSaga({ conversationId }: Action<'getConversationDetail'>): Workflow {
  const answer = yield* loadThread(conversationId);
  yield* put(
    answer.ok
      ? SocketActions.setConversationDetail(answer.data)
      : SocketActions.setConversationDetailFail(isMissing(answer)),
  );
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
  yield* ownCall(() => deleteCoversationService(id, userScope));
}

function* chatProductDetailSaga({ productId }: Action<'chatProductDetailRequest'>): Workflow {
  const answer = recordWith('id')(yield* call(getProductDetailService, productId, languageQuery()));
  yield* put(
    answer.ok
      ? SocketActions.chatProductDetailRequestSuccess(answer.data)
      : SocketActions.chatProductDetailRequestFail(isMissing(answer)),
  );
}

// Photos and videos. One that fails to arrive is never shown.

function* sendMediaConversationSaga({ data }: Action<'sendConversationMedia'>): Workflow {
  yield* ownCall(() => sendConversationMediaService(data));
  yield* put(SocketActions.updateSendingMedia(false));
}

function* sendVideoMediaConversationSaga(action: Action<'sendConversationMediaVideo'>): Workflow {
  const { data, userId, conversationId } = action;
  yield* ownCall(() => sendVideoConversationMediaService(data, userId, conversationId));
  yield* put(SocketActions.updateSendingMedia(false));
}

// Blocking. The thread tells who has blocked whom.

function* changeBlock(service: typeof blockUserService, { fk, conversationId }: BlockRequest): Workflow {
  yield* oneAfterAnother(`block ${fk}`, (id) => service({ id, fk }));
  yield* refreshThread(conversationId);
}
const blockUserSaga = ({ data }: Action<'requestBlockUser'>) => changeBlock(blockUserService, data);
const unBlockUserSaga = ({ data }: Action<'requestUnBlockUser'>) => changeBlock(unBlockUserService, data);

function* updateBlockStatusSaga({ data }: Action<'setBlockStatus'>): Workflow {
  yield* ownCall(() => updateBlockStatusService(data));
}

const mediaEnded = () => SocketActions.updateSendingMedia(false);
const answerEnded = () => SocketActions.setIsLoading(false);

export const socketRootSagaWatcher = ownWatcher(
  on(SocketActions.sendConversationMedia, sendMediaConversationSaga, mediaEnded),
  on(SocketActions.sendConversationMediaVideo, sendVideoMediaConversationSaga, mediaEnded),
  on(SocketActions.requestBlockUser, blockUserSaga),
  on(SocketActions.requestUnBlockUser, unBlockUserSaga),
  on(SocketActions.getConversation, getConversationSaga, () => SocketActions.switchMakeOfferLoader(false)),
  // The other party must hear of each answer that the marketplace has taken, also when the next one follows at once.
  uncancelled(on(SocketActions.acceptOffer, acceptOfferSaga, answerEnded)),
  uncancelled(on(SocketActions.rejectOffer, rejectOfferSaga, answerEnded)),
  uncancelled(on(SocketActions.createOffer, createOfferSaga, () => SocketActions.createOfferError())),
  on(SocketActions.setBlockStatus, updateBlockStatusSaga),
  on(SocketActions.deleteConversation, deleteConversationSaga),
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
  on(SocketActions.connectionAnnounced, catchUp, () => SocketActions.caughtUp()),
  on(SocketActions.sendChatMessage, sendWaiting),
  on(SocketActions.setConversationDetail, sendWaiting),
  on(SocketActions.threadChecked, sendWaiting),
  on(SocketActions.caughtUp, sendWaiting),
);
