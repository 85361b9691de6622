import { useEffect, useEffectEvent } from 'react';
import { useSelector, useStore } from 'react-redux';
import type { AnyAction } from '#/core/base/reducer';
import type { StoreState } from '#/core/base/selectors';
import { navigate } from '#/core/navigation/navigation-service';
import type { Id } from '#/core/records';
import { selectAccessToken } from '#/core/session/root-selectors';
import { endRefusedSession } from '#/core/session/sign-out';
import type { ConversationMessage } from '#/features/chat/state/chat-records';
import { connect } from '#/features/chat/state/connection';
import { selectAnnouncedId, selectSocketDetail } from '#/features/chat/state/socket-selectors';
import { SocketActions } from '#/features/chat/state/socket-slice';

const socketOf = selectSocketDetail();
const announcedIdOf = selectAnnouncedId();
const accessTokenOf = selectAccessToken();

/** Listens to one event of the connection, whose listener can change. Without a name it listens to none. */
function useEvent<Data>(name: Id | null, listener: (data?: Data | null) => void) {
  const socket = useSelector(socketOf);
  const hear = useEffectEvent(listener);
  useEffect(() => {
    if (!socket || !name) return;
    const onEvent = (data?: Data | null) => hear(data);
    socket.on(name, onEvent);
    return () => void socket.off(name, onEvent);
  }, [socket, name]);
}

/**
 * Makes a conversation the user's active one while its screen is open, and receives what is said in it. `null` stands for
 * one that isn't the user's, to which nobody may listen.
 */
export function useRealtime(conversationId: Id | null, userId: Id, onMessage: () => void) {
  const store = useStore<StoreState, AnyAction>();
  const socket = useSelector(socketOf);
  const announcedId = useSelector(announcedIdOf);
  useEffect(() => connect(store, accessTokenOf(store.getState())), [store]);

  useEffect(() => {
    if (!socket || !announcedId || !conversationId) return;
    const announce = (active: Id | null) => {
      // What is sent without a connection would go out before everything else once there is one.
      if (socket.id === announcedId) socket.emit('active_conversation', { conversationId: active, userId });
    };
    announce(conversationId);
    return () => announce(null);
  }, [socket, announcedId, conversationId, userId]);

  useEvent<ConversationMessage>(conversationId, (message) => {
    // The name of the event comes from a link: the connection's own events can have the same.
    if (!conversationId || typeof message !== 'object' || !message?.user_id) return;
    store.dispatch(SocketActions.chatMessageArrived(conversationId, message));
    onMessage();
  });
  useEvent<{ type?: string }>(userId, (event) => {
    if (event?.type !== 'Unauthorized') return;
    void endRefusedSession(store).then(() => navigate('MyAccount'));
  });
}
