import { useEffect, useEffectEvent } from 'react';
import { useSelector, useStore } from 'react-redux';
import type { AnyAction } from '#/core/base/reducer';
import type { StoreState } from '#/core/base/selectors';
import { navigate } from '#/core/navigation/navigation-service';
import type { Id } from '#/core/records';
import { endRefusedSession } from '#/core/session/sign-out';
import type { ConversationMessage } from '#/features/chat/state/chat-records';
import { openOwnConnection } from '#/features/chat/state/connection';
import { selectAnnouncedId, selectSocketDetail } from '#/features/chat/state/socket-selectors';
import { SocketActions } from '#/features/chat/state/socket-slice';

const socketOf = selectSocketDetail();
const announcedIdOf = selectAnnouncedId();

/** What a message does to the conversation's current offer; undefined: nothing. */
const currentOfferAfter = ({ type, payload }: ConversationMessage) =>
  type === 'offer' ? (payload?.id ?? null) : /^offer_(accepted|rejected)$/.test(type) ? null : undefined;

/**
 * Makes a conversation the user's active one while its screen is open, and receives what is said in it. It follows the
 * connection that connected last.
 */
export function useRealtime(conversationId: Id, userId: Id, onMessage: () => void) {
  const store = useStore<StoreState, AnyAction>();
  const socket = useSelector(socketOf);
  const announcedId = useSelector(announcedIdOf);
  useEffect(() => {
    if (!socketOf(store.getState())) openOwnConnection(store);
  }, [store]);

  const receive = useEffectEvent((message: ConversationMessage | null) => {
    // The name of the event comes from a link: the connection's own events can have the same.
    if (typeof message !== 'object' || !message?.user_id) return;
    const offerId = currentOfferAfter(message);
    if (offerId !== undefined) store.dispatch(SocketActions.setConversationOfferId(offerId));
    store.dispatch(SocketActions.chatMessageArrived(conversationId, message));
    onMessage();
  });
  const hear = useEffectEvent((event?: { type?: string } | null) => {
    if (event?.type !== 'Unauthorized') return;
    endRefusedSession(store);
    navigate('MyAccount');
  });
  useEffect(() => {
    if (!socket || !announcedId) return;
    const announce = (active: Id | null) => {
      // What is sent without a connection would go out before everything else once there is one.
      if (socket.id === announcedId) socket.emit('active_conversation', { conversationId: active, userId });
    };
    announce(conversationId);
    return () => announce(null);
  }, [socket, announcedId, conversationId, userId]);
  useEffect(() => {
    if (!socket) return;
    const onReceived = (message: ConversationMessage) => receive(message);
    const onAccount = (event: { type?: string }) => hear(event);
    socket.on(conversationId, onReceived);
    socket.on(userId, onAccount);
    return () => {
      socket.off(conversationId, onReceived);
      socket.off(userId, onAccount);
    };
  }, [socket, conversationId, userId]);
}
