import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useIsFocused } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { shortAbsence, useRenewal } from '#/components/use-renewal';
import type { StoreState } from '#/core/base/selectors';
import type { Id, UserProfileRecord } from '#/core/records';
import { ChatDetailActions } from '#/features/chat/state/chat-detail-slice';
import { sideOf } from '#/features/chat/state/parties';
import {
  selectHasThreadFailed,
  selectLastOffer,
  selectOfferNews,
  selectOpenConversationId,
  socketStateSelector,
} from '#/features/chat/state/socket-selectors';
import { SocketActions } from '#/features/chat/state/socket-slice';
import type { ThreadHandle } from './chat-thread';
import { useRealtime } from './use-realtime';

const openConversationOf = selectOpenConversationId();
const hasThreadFailed = selectHasThreadFailed();

/** The thread is laid out by then. */
const afterLoading = 1000;
const afterMessage = 200;

/**
 * Scrolls the thread to its end after a while, and gives the way to call that off. Each message has a timer of its own:
 * a newer one must not put off the scrolling while messages come quickly.
 */
function useScrollToEnd() {
  const thread = useRef<ThreadHandle>(null);
  const [scrollToEnd] = useState(() => (delay = 0) => {
    // A screen that has closed by then has no thread any more.
    const timer = setTimeout(() => thread.current?.scrollToEnd(), delay);
    return () => clearTimeout(timer);
  });
  return { thread, scrollToEnd };
}

/** Opens a conversation, keeps it up to date while its screen is open, and leaves it afterwards. */
export function useConversation(conversationId: Id, user: UserProfileRecord) {
  const dispatch = useDispatch();
  const state = useSelector(socketStateSelector);
  const isOpen = useSelector(openConversationOf) === conversationId;
  const hasFailed = useSelector(hasThreadFailed);
  const { thread, scrollToEnd } = useScrollToEnd();

  useEffect(() => {
    dispatch(SocketActions.setCurrentConversation(conversationId));
    dispatch(SocketActions.getConversationDetail(conversationId));
    return () => {
      dispatch(SocketActions.leaveConversation(conversationId));
    };
  }, [dispatch, conversationId]);

  const { conversationDetail } = state;
  const conversation = isOpen ? conversationDetail.conversation : undefined;
  const isLoading = !isOpen || state.chatThreadLoading;
  // What is said while the thread loads is kept for it. It is only shown once the service has let the user in.
  const mayListen = isLoading || hasFailed || conversation !== undefined;
  useRealtime(mayListen ? conversationId : null, user.id, () => scrollToEnd(afterMessage));
  const isSeller = conversation !== undefined && sideOf(conversation, user.id) === 'seller';
  const hasMessages = isOpen && conversationDetail.messages.length > 0;
  useEffect(() => {
    return hasMessages ? scrollToEnd(afterLoading) : undefined;
  }, [hasMessages, scrollToEnd]);
  // The thread loads again after each lost connection, as when its user comes back to the app. Whoever reads what was said
  // long ago stays there.
  useEffect(() => {
    return thread.current?.isAtEnd() ? scrollToEnd(afterLoading) : undefined;
  }, [conversationDetail, scrollToEnd, thread]);
  // An offer comes later than its message, which then grows by the card or the way to the checkout. It comes again whenever
  // the user is back from another page, and then changes nothing.
  const lastOffer = useSelector((state: StoreState) => selectLastOffer(state, user.id)?.status);
  useEffect(() => {
    return lastOffer ? scrollToEnd(afterMessage) : undefined;
  }, [lastOffer, scrollToEnd]);

  const news = useSelector(selectOfferNews);
  const offerId = conversation && (news?.payload?.id ?? conversation.offer_id);
  const offerReader = isSeller ? user.seller?.id : user.id;
  // Whoever comes back may have paid. Then the offer is no longer open, and the item may be sold.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused || !offerId || !offerReader) return;
    dispatch(ChatDetailActions.getOfferDetail(isSeller, offerReader, offerId));
  }, [dispatch, isFocused, conversationDetail, news, isSeller, offerReader, offerId]);

  // Before the first drawing, or the strip would say for a moment that there is no product.
  const productId = conversation?.app_product_id?._id;
  useLayoutEffect(() => () => void dispatch(SocketActions.resetChatProductData()), [dispatch, productId]);
  useLayoutEffect(() => {
    if (isFocused && productId) dispatch(SocketActions.chatProductDetailRequest(productId));
  }, [dispatch, isFocused, productId]);

  // Meanwhile somebody else may have bought the item, or the offer has run out.
  useRenewal(shortAbsence, () => {
    if (!isFocused) return;
    if (offerId && offerReader) dispatch(ChatDetailActions.getOfferDetail(isSeller, offerReader, offerId));
    if (productId) dispatch(SocketActions.chatProductDetailRequest(productId));
  });

  return {
    conversation,
    offerId,
    isSeller,
    isLoading,
    hasFailed,
    isFocused,
    thread,
    scrollToEnd,
  };
}
