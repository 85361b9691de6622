import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Spinner, T } from '#/components/basic';
import { FailureNote } from '#/components/composite';
import type { Id } from '#/core/records';
import type { Conversation } from '#/features/chat/state/chat-records';
import { idOfUser } from '#/features/chat/state/parties';
import { selectIsMakeOfferLoading } from '#/features/chat/state/socket-selectors';
import { SocketActions, type ConversationTab } from '#/features/chat/state/socket-slice';
import { isSoldOut } from '#/features/product/state/stock';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { ConversationRow } from './conversation-row';

interface ConversationListProps {
  conversations: Conversation[];
  type: ConversationTab;
  chatListLoading: boolean;
  /** Opens the delete sheet for a conversation. */
  modalVisible: (id: Id) => void;
  /** Loads the list again. Given after a failure. */
  onRetry?: () => void;
}

const isOpening = selectIsMakeOfferLoading();

/** The conversations in which the user buys, or those in which the user sells. */
export function ConversationList({
  conversations,
  type,
  chatListLoading,
  modalVisible,
  onRetry,
}: ConversationListProps) {
  const dispatch = useDispatch();
  const isAsking = useSelector(isOpening);
  const [tapped, setTapped] = useState<Id>();
  const open = (conversation: Conversation) => {
    setTapped(conversation._id);
    const request = {
      seller_id: idOfUser(conversation.seller_id),
      buyer_id: idOfUser(conversation.buyer_id),
      app_product_id: conversation.app_product_id?._id ?? '',
      payload: { isShowDelete: isSoldOut(conversation.app_product_id) },
    };
    dispatch(SocketActions.getConversation(request));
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
          isOpening={isAsking && tapped === item._id}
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
