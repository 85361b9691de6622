import { put } from 'typed-redux-saga';
import { on, watcher, type Workflow } from '#/core/base/workflows';
import { showFlashMessage } from '#/core/flash-messages';
import { i18n } from '#/i18n/i18n';
import { SocketActions } from './socket-slice';

const notYet = { message: 'not_available_yet', ns: 'chats' };

/**
 * The app doesn't reach the chat service yet, through which offers go out, too. Whoever asks for a conversation is told
 * so, and no button waits for it.
 */
function* getConversationSaga({ payload }: ReturnType<typeof SocketActions.getConversation>): Workflow {
  if (payload) {
    yield* put(SocketActions.createOfferError(i18n.t(notYet.message, notYet)));
  } else {
    yield* put(SocketActions.switchMakeOfferLoader(false));
    showFlashMessage({ type: 'warning', ...notYet });
  }
}

export const socketRootSagaWatcher = watcher(on(SocketActions.getConversation, getConversationSaga));
