import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import { useLocalDate } from '#/core/local-date';
import type { DateText, Id } from '#/core/records';
import { quietTextColor } from '#/theme/colors';
import { BubbleText, ChatBubble, onSide } from './chat-bubble';
import { ChatMediaMessage } from './chat-media-message';
import { AcceptedOfferMessage, OfferMessage } from './chat-offer-message';

export interface ChatMessageProps {
  time: DateText;
  /** The first message of a day tells the day. */
  showDate: boolean;
  /** The signed-in user has written it. Own messages stand on the right in every language. */
  isRightMessage: boolean;
  message?: string;
  media?: string | null;
  isVideo?: boolean;
  isSoftDeleteByAdmin?: boolean;
  /** An offer as its seller sees it. */
  isOfferRequest?: boolean;
  /** The acceptance of an offer as its buyer sees it. */
  isBuyCard?: boolean;
  offerId?: Id;
}

/** One message of a conversation. It is only drawn again when it changes itself. */
export const ChatMessage = memo(function ChatMessage(props: ChatMessageProps) {
  const { time, showDate, isRightMessage } = props;
  return (
    <View style={styles.row}>
      {showDate && <ChatMessageDate time={time} />}
      <View style={[styles.body, onSide(isRightMessage)]}>
        <Body {...props} />
        <ChatMessageTime time={time} />
      </View>
    </View>
  );
});

function Body(props: ChatMessageProps) {
  const { isRightMessage, message = '', media, isVideo = false, offerId } = props;
  const side = { isRightMessage };
  if (props.isSoftDeleteByAdmin) return <ChatAdminMessage {...side} />;
  if (media) return <ChatMediaMessage {...side} media={media} isVideo={isVideo} />;
  if (props.isOfferRequest && offerId) return <OfferMessage {...side} offerId={offerId} message={message} />;
  if (props.isBuyCard && offerId) {
    return <AcceptedOfferMessage {...side} offerId={offerId} message={message} />;
  }
  return <ChatTextMessage {...side} message={message} />;
}

export function ChatMessageDate({ time }: { time: DateText }) {
  const localDate = useLocalDate();
  return (
    <T
      isDate
      title={localDate(time).tz('Asia/Kuwait').format('{month-short} {date}, {year}')}
      size={12}
      color={quietTextColor}
      textStyle={styles.date}
    />
  );
}

export function ChatMessageTime({ time }: { time: DateText }) {
  const localDate = useLocalDate();
  return (
    <T
      isTime
      title={localDate(time).tz('Asia/Kuwait').format('{hour}:{minute-pad} {ampm}')}
      size={11}
      color={quietTextColor}
      textStyle={styles.time}
    />
  );
}

export const ChatTextMessage = ({
  isRightMessage,
  message,
}: {
  isRightMessage: boolean;
  message: string;
}) => (
  <ChatBubble isRightMessage={isRightMessage}>
    <BubbleText isPlain isRightMessage={isRightMessage} title={message} />
  </ChatBubble>
);

/** An administrator has withdrawn the message. Its author also reads why. */
export const ChatAdminMessage = ({ isRightMessage }: { isRightMessage: boolean }) => (
  <ChatBubble isRightMessage={isRightMessage}>
    <BubbleText
      isRightMessage={isRightMessage}
      title={`this_message_was_deleted_by_varko_admin${isRightMessage ? '_full' : ''}`}
      intlType="chats"
    />
  </ChatBubble>
);

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, paddingVertical: 6 },
  date: { alignSelf: 'center', marginTop: 8, marginBottom: 14 },
  body: { maxWidth: '75%', gap: 4 },
  time: { textTransform: 'uppercase' },
});
