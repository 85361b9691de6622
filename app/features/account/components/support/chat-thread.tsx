import { FlatList, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import type { Id, TicketNote } from '#/core/records';
import { ContactUsDetailActions, type UnsentReply } from '#/features/account/state/contact-us-detail-slice';
import { ReplyBar } from './reply-bar';
import { ThreadMessage, type Message } from './thread-message';

interface ChatThreadProps {
  ticketId: Id;
  /** Both the newest first. */
  supportNotes: TicketNote[];
  unsentReplies: UnsentReply[];
  /** Closed tickets can only be read. */
  ticketOpen: boolean;
}

const noteMessage = ({ id, note, createdOn, type }: TicketNote): Message => ({
  id,
  text: note,
  createdOn,
  state: type === 'customer' ? 'sent' : 'received',
});
const replyMessage = ({ id, note, createdOn, hasFailed }: UnsentReply): Message => ({
  id,
  text: note,
  createdOn,
  state: hasFailed ? 'failed' : 'sending',
});

/** The talk with the support staff about one ticket. */
export function ChatThread({ ticketId, supportNotes, unsentReplies, ticketOpen }: ChatThreadProps) {
  const dispatch = useDispatch();
  const reply = (text: string, replyId?: Id) =>
    dispatch(ContactUsDetailActions.sendUserReply(ticketId, text, replyId));
  return (
    <>
      <FlatList
        inverted
        data={[...unsentReplies.map(replyMessage), ...supportNotes.map(noteMessage)]}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <ThreadMessage message={item} onRetry={() => reply(item.text, item.id)} />}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.messages}
      />
      {ticketOpen && <ReplyBar onSend={(text) => reply(text)} />}
    </>
  );
}

const styles = StyleSheet.create({
  // The list stands on its head: few messages begin below the ticket, not above the keyboard.
  messages: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    gap: 14,
    paddingHorizontal: 20,
    paddingVertical: 16,
  },
});
