import { FlatList, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { T } from '#/components/basic';
import { FailureNote } from '#/components/failure-note';
import { Spinner } from '#/components/spinner';
import type { Id } from '#/core/records';
import type { Conversation } from '#/features/chat/state/chat-records';
import { idOfUser } from '#/features/chat/state/parties';
import { SocketActions, type ConversationTab } from '#/features/chat/state/socket-slice';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { ConversationRow, isUnavailable } from './conversation-row';

interface ConversationListProps {
  conversations: Conversation[];
  type: ConversationTab;
  chatListLoading: boolean;
  /** Opens the delete sheet for a conversation. */
  modalVisible: (id: Id) => void;
  /** Loads the list again. Given after a failure. */
  onRetry?: () => void;
}

/** The conversations in which the user buys, or those in which the user sells. */
export function ConversationList({
  conversations,
  type,
  chatListLoading,
  modalVisible,
  onRetry,
}: ConversationListProps) {
  const dispatch = useDispatch();
  const open = (conversation: Conversation) => {
    const request = {
      seller_id: idOfUser(conversation.seller_id),
      buyer_id: idOfUser(conversation.buyer_id),
      app_product_id: conversation.app_product_id?._id ?? '',
      payload: { isShowDelete: isUnavailable(conversation) },
    };
    dispatch(SocketActions.getConversation(request));
    const { reference_id } = conversation;
    dispatch(SocketActions.readConversationMessage({ reference_id, userType: type }));
  };
  if (chatListLoading) {
    return (
      <View style={styles.middle}>
        <Spinner size="small" />
      </View>
    );
  }
  if (onRetry) return <FailureNote onRetry={onRetry} />;
  return (
    <FlatList
      data={conversations}
      keyExtractor={({ _id }) => _id}
      contentContainerStyle={styles.list}
      ListEmptyComponent={
        <View style={styles.middle}>
          <T title="no_conversation_found" intlType="chats" />
        </View>
      }
      renderItem={({ item }) => (
        <ConversationRow
          conversation={item}
          type={type}
          onPress={() => open(item)}
          onDelete={() => modalVisible(item._id)}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  middle: { ...Mixins.columnCenter, flex: 1 },
  // The tab bar lies over the foot of the list, and the sell button stands out of it.
  list: { flexGrow: 1, paddingBottom: moderateScale(90) },
});
