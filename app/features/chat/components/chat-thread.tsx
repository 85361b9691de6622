import { useImperativeHandle, useRef, type ReactElement, type Ref } from 'react';
import { StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useDispatch, useSelector } from 'react-redux';
import { T } from '#/components/basic';
import { FailureNote } from '#/components/failure-note';
import { localDate } from '#/core/local-date';
import type { DateText } from '#/core/records';
import type { ConversationMessage } from '#/features/chat/state/chat-records';
import { selectHasThreadFailed, selectThread } from '#/features/chat/state/socket-selectors';
import { SocketActions } from '#/features/chat/state/socket-slice';
import { quietTextColor } from '#/theme/colors';
import { ChatMessage, type ChatMessageProps } from './chat-message';
import { useTalk, type Talk } from './talk';

export interface ThreadHandle {
  scrollToEnd: () => void;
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

const hasThreadFailed = selectHasThreadFailed();
const nearEnd = 40;
const keyOf = ({ _id }: ConversationMessage, index: number) => _id ?? String(index);
const kindOf = ({ type }: ConversationMessage) => type;

/** Everything that has been said, the newest at the foot. */
export function ChatThread({ ref }: { ref: Ref<ThreadHandle> }) {
  const list = useRef<FlashListRef<ConversationMessage>>(null);
  const thread = useSelector(selectThread);
  const talk = useTalk();
  const dispatch = useDispatch();
  const hasFailed = useSelector(hasThreadFailed);
  const reload = () => dispatch(SocketActions.getConversationDetail(talk.conversationId));
  useImperativeHandle(ref, () => ({
    scrollToEnd: () => void list.current?.scrollToEnd({ animated: true }),
  }));
  // The keyboard and a longer text below take room from the thread. Whoever sees its end goes on seeing it.
  const isAtEnd = useRef(true);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    isAtEnd.current = contentSize.height - layoutMeasurement.height - contentOffset.y < nearEnd;
  };
  const onLayout = () => {
    if (isAtEnd.current) void list.current?.scrollToEnd({ animated: false });
  };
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
      ListEmptyComponent={hasFailed ? <FailureNote onRetry={reload} /> : undefined}
      contentContainerStyle={styles.content}
    />
  );
}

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
  warning: { paddingHorizontal: 28, paddingVertical: 14 },
  warningText: { textAlign: 'center' },
});
