import { useImperativeHandle, useRef, useState, type ReactElement, type Ref } from 'react';
import {
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useSelector } from 'react-redux';
import { T } from '#/components/basic';
import { useInFront } from '#/components/use-in-front';
import { localDate } from '#/core/local-date';
import type { DateText } from '#/core/records';
import { acceptance } from '#/features/chat/state/chat-messages';
import type { ConversationMessage, Offer } from '#/features/chat/state/chat-records';
import { selectThread } from '#/features/chat/state/socket-selectors';
import { hasAccepted, noticeOf } from '#/features/chat/state/thread-rules';
import { useTranslation } from '#/i18n/use-translation';
import { useTold } from '#/platform/use-told';
import { quietTextColor } from '#/theme/colors';
import { onSide } from './chat-bubble';
import { ChatMessage, type ChatMessageProps } from './chat-message';
import { AcceptedOfferMessage } from './chat-offer-message';
import { useSpeaker, useTalk, type Talk } from './talk';

export interface ThreadHandle {
  scrollToEnd: () => void;
  /** Whether the user sees the end, and not what was said long ago. */
  isAtEnd: () => boolean;
}

/** Days change at midnight in Kuwait, where the marketplace is. */
const dayOf = (moment: DateText) =>
  localDate(moment, 'en').tz('Asia/Kuwait').format('{month-short} {date}, {year}');

/** How a message is drawn depends on its type, and for offers on who looks at them. */
function propsOf(
  message: ConversationMessage,
  { userId, isSeller }: Talk,
): Omit<ChatMessageProps, 'showDate'> {
  const { type = '', media, payload } = message;
  const isVideo = type.includes('video');
  return {
    isRightMessage: message.user_id === userId,
    message: message.message,
    time: message.createdAt,
    isSoftDeleteByAdmin: Boolean(message.soft_delete_by_admin),
    media: type === 'image' || isVideo ? media : undefined,
    isVideo,
    isOfferRequest: type === 'offer' && isSeller,
    isBuyCard: type === 'offer_accepted' && !isSeller,
    offerId: payload?.id,
  };
}

const nearEnd = 40;
const keyOf = ({ _id }: ConversationMessage, index: number) => _id ?? String(index);
const kindOf = ({ type }: ConversationMessage) => type;

interface ChatThreadProps {
  ref: Ref<ThreadHandle>;
  /** The conversation's own offer. */
  offer: Offer | null;
}

/** Everything that has been said, the newest at the foot. */
export function ChatThread({ ref, offer }: ChatThreadProps) {
  const list = useRef<FlashListRef<ConversationMessage>>(null);
  const thread = useSelector(selectThread);
  const talk = useTalk();
  useToldMessage(thread.at(-1));
  // The keyboard and a longer text below take room from the thread, and texts wrap anew when a phone folds. Whoever sees
  // the thread's end goes on seeing it.
  const isAtEnd = useRef(true);
  useImperativeHandle(ref, () => ({
    scrollToEnd: () => void list.current?.scrollToEnd({ animated: true }),
    isAtEnd: () => isAtEnd.current,
  }));
  const size = useRef({ width: 0, height: 0 });
  /** The first message in view, and how much of it is scrolled out. */
  const place = useRef({ index: 0, viewOffset: 0 });
  /** In browsers, a page under another one has no size, and loses its place. */
  const isHidden = useRef(false);
  /** How many ways back to the end are under way. */
  const returns = useRef(0);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    // A thread scrolls by itself when it has just lost room, before `onLayout` hears of it, and while its texts wrap anew:
    // its user hasn't left the end.
    if (isHidden.current || returns.current > 0 || layoutMeasurement.height < size.current.height - 1) return;
    isAtEnd.current = contentSize.height - layoutMeasurement.height - contentOffset.y < nearEnd;
    const index = list.current?.getFirstVisibleIndex() ?? 0;
    const top = (list.current?.getFirstItemOffset() ?? 0) + (list.current?.getLayout(index)?.y ?? 0);
    place.current = { index, viewOffset: contentOffset.y - top };
  };
  const returnToEnd = async (isRewrapped: boolean) => {
    returns.current += 1;
    try {
      // The list completes this once the texts have their new heights. Before that, it doesn't know where its end will be.
      if (isRewrapped) await list.current?.scrollToIndex({ index: thread.length - 1, animated: false });
    } finally {
      returns.current -= 1;
    }
    await list.current?.scrollToEnd({ animated: false });
  };
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const wasHidden = isHidden.current;
    isHidden.current = nativeEvent.layout.width === 0;
    if (isHidden.current) return;
    const { width } = size.current;
    size.current = nativeEvent.layout;
    if (isAtEnd.current) void returnToEnd(wasHidden || (width > 0 && width !== size.current.width));
    else if (wasHidden) void list.current?.scrollToIndex({ ...place.current, animated: false });
  };
  // The seller's phone sends the message that brings the buyer the way to the checkout. It can have been lost there.
  const isUntold = !talk.isSeller && offer?.status === 'accepted' && !hasAccepted(thread, offer.id);
  const renderMessageHandler = (message: ConversationMessage, position: number): ReactElement => {
    const before = thread[position - 1];
    const showDate = !before || dayOf(before.createdAt) !== dayOf(message.createdAt);
    return <ChatMessage {...propsOf(message, talk)} showDate={showDate} />;
  };
  return (
    <FlashList
      ref={list}
      data={thread}
      keyExtractor={keyOf}
      getItemType={kindOf}
      renderItem={({ item, index }) => renderMessageHandler(item, index)}
      maintainVisibleContentPosition={{ startRenderingFromBottom: true }}
      onScroll={onScroll}
      onLayout={onLayout}
      keyboardShouldPersistTaps="handled"
      ListHeaderComponent={Warning}
      ListFooterComponent={isUntold ? <Untold offer={offer} /> : undefined}
      contentContainerStyle={styles.content}
    />
  );
}

/** Phones say what the other party sends while the thread is open. */
function useToldMessage(newest?: ConversationMessage) {
  const t = useTranslation('chats');
  const { userId } = useTalk();
  const named = useSpeaker(false);
  const [atOpening] = useState(newest?.createdAt);
  const isNews = newest && newest.createdAt !== atOpening && newest.user_id !== userId;
  const text = isNews && (t(noticeOf(newest)) || newest.message);
  useTold(text ? named(text) : undefined, useInFront(), newest?.createdAt);
}

/** The seller's yes to an offer of which no message tells. */
const Untold = ({ offer: { id, price } }: { offer: Offer }) => (
  <View style={[styles.untold, onSide(false)]}>
    <AcceptedOfferMessage isRightMessage={false} offerId={id} message={acceptance(price)} />
  </View>
);

const Warning = () => (
  <View style={styles.warning}>
    <T
      title="detail_warning_text"
      intlType="chats"
      size={12}
      color={quietTextColor}
      textStyle={styles.warningText}
    />
  </View>
);

const styles = StyleSheet.create({
  content: { paddingBottom: 10 },
  untold: { maxWidth: '75%', gap: 4, marginHorizontal: 16, marginVertical: 6 },
  warning: { paddingHorizontal: 28, paddingVertical: 14 },
  warningText: { textAlign: 'center' },
});
