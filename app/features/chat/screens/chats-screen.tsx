import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsFocused, useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer, T, TabButton } from '#/components/basic';
import { CountBadge } from '#/components/count-badge';
import { shortAbsence, useRenewal } from '#/components/use-renewal';
import type { Id } from '#/core/records';
import { useViewerId } from '#/core/session/use-viewer-id';
import { ConversationList } from '#/features/chat/components/conversation-list';
import { DeleteChatModal } from '#/features/chat/components/delete-chat-modal';
import { selectHasChatListFailed, socketStateSelector } from '#/features/chat/state/socket-selectors';
import { SocketActions, type ConversationTab } from '#/features/chat/state/socket-slice';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

type ChatsRoutes = { ChatsScreen: { offer?: boolean; tab?: ConversationTab } | undefined };

const hasFailed = selectHasChatListFailed();
const tabs = ['buying', 'selling'] as const;

/** The user's conversations: those as a buyer, and those as a seller. */
export default function Chats() {
  const dispatch = useDispatch();
  const t = useTranslation();
  const userId = useViewerId();
  const { params } = useRoute<RouteProp<ChatsRoutes, 'ChatsScreen'>>();
  const { conversations, chatListLoading, conversationCount, isChatBlocked } =
    useSelector(socketStateSelector);
  const hasListFailed = useSelector(hasFailed);
  const [tab, setTab] = useState<ConversationTab>(params?.tab ?? (params?.offer ? 'selling' : 'buying'));
  const [toDelete, setToDelete] = useState<Id>();

  const load = (type: ConversationTab, isRenewal = false) => {
    if (userId) dispatch(SocketActions.requestConversationList({ userId, type }, isRenewal));
  };
  const isFocused = useIsFocused();
  const loadOpenTab = useEffectEvent(() => load(tab));
  useEffect(() => {
    if (isFocused) loadOpenTab();
  }, [isFocused, userId]);
  // Whoever comes back to the app keeps their place in the list.
  useRenewal(shortAbsence, () => isFocused && load(tab, true));

  const counts = conversationCount || {};
  const unread = { buying: counts.buyingConversationCount, selling: counts.sellingConversationCount };
  const closeSheet = () => setToDelete(undefined);
  const deleteConversationHandler = () => {
    if (toDelete) {
      dispatch(SocketActions.deleteConversation(toDelete, tab === 'buying' ? 'buyer' : 'seller'));
    }
  };

  if (isChatBlocked) {
    return (
      <ScrolledContainer containerStyle={styles.blocked}>
        <T
          title="your_account_has_been_deactivated_suspended"
          intlType="chats"
          textStyle={styles.blockedText}
        />
      </ScrolledContainer>
    );
  }
  return (
    <ScrolledContainer containerStyle={styles.page}>
      <View role="tablist" style={styles.tabs}>
        {tabs.map((type) => (
          <View key={type} style={styles.half}>
            <TabButton
              name={type}
              intlType="chats"
              isActive={tab === type}
              activeColor={Colors.primaryColor}
              containerStyle={styles.tab}
              click={() => {
                load(type);
                setTab(type);
              }}
            >
              <CountBadge
                aria-label={t('unread_count', { value: unread[type] })}
                count={unread[type]}
                size={20}
                color={Colors.primaryColor}
                style={styles.badge}
              />
            </TabButton>
          </View>
        ))}
      </View>
      <ConversationList
        conversations={conversations}
        type={tab}
        chatListLoading={chatListLoading}
        modalVisible={setToDelete}
        onRetry={hasListFailed ? () => load(tab) : undefined}
      />
      <DeleteChatModal
        visible={toDelete !== undefined}
        visibleFun={closeSheet}
        deleteConversationHandler={deleteConversationHandler}
      />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 4 },
  blocked: { ...Mixins.columnCenter, padding: 30 },
  blockedText: { textAlign: 'center' },
  tabs: { flexDirection: 'row' },
  half: { flex: 1 },
  tab: { alignItems: 'center', paddingTop: 8 },
  badge: { top: 6, end: 14 },
});
