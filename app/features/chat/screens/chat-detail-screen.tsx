import { useLayoutEffect, useMemo, useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { Button, ScrolledContainer, Spinner, T } from '#/components/basic';
import { FailureNote } from '#/components/composite';
import { useKeyboardShown } from '#/components/use-keyboard-shown';
import type { StoreState } from '#/core/base/selectors';
import { navigate } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import type { Id, UserProfileRecord } from '#/core/records';
import { selectUserProfile } from '#/core/session/root-selectors';
import { useSlice } from '#/core/store/use-slice';
import { ChatDetailProductCard } from '#/features/chat/components/chat-detail-product-card';
import { ChatNavHeader, ConversationMenu } from '#/features/chat/components/chat-nav-header';
import { ChatThread } from '#/features/chat/components/chat-thread';
import { ChatVideoPlayer } from '#/features/chat/components/chat-video-player';
import { otherParty } from '#/features/chat/state/parties';
import { TalkContext, type Talk } from '#/features/chat/components/talk';
import { TextInputSection } from '#/features/chat/components/text-input-section';
import { useConversation } from '#/features/chat/components/use-conversation';
import { selectNamedOffer } from '#/features/chat/state/chat-detail-selectors';
import { chatDetailReducer } from '#/features/chat/state/chat-detail-slice';
import { selectConversationIdDetail } from '#/features/chat/state/socket-selectors';
import { SocketActions } from '#/features/chat/state/socket-slice';
import { blockerOf } from '#/features/chat/state/thread-rules';
import { KeyboardAvoidingView } from '#/platform/keyboard-avoiding-view';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

const profileOf = selectUserProfile();
const latestConversationOf = selectConversationIdDetail();

/** A conversation about a product, for its buyer and its seller. */
export default function ChatDetail() {
  useSlice('chatDetail', chatDetailReducer);
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<MainRoutes, 'ChatDetailScreen'>>();
  const user = useSelector(profileOf);
  // Another conversation that is opened elsewhere must not get what is written here.
  const [latest] = useState(useSelector(latestConversationOf));
  const conversationId = params?.conversationId ?? latest ?? '';

  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: ({ canGoBack }: { canGoBack?: boolean }) => (
        <ChatNavHeader isChatDetail canGoBack={canGoBack} />
      ),
      headerRight: () => <ConversationMenu />,
    });
  }, [navigation]);

  if (!user?.id) return <Waiting />;
  return (
    <Conversation
      key={conversationId}
      conversationId={conversationId}
      user={user}
      isShowDelete={params?.isShowDelete === true}
    />
  );
}

const Waiting = () => (
  <View style={styles.waiting}>
    <Spinner size="small" />
  </View>
);

/** Where a link leads to a conversation that isn't there, or is that of other people. */
const NoConversation = () => (
  <View style={styles.waiting}>
    <T title="conversation_not_found" intlType="chats" textStyle={styles.notice} />
    <Button outline title="chats" buttonStyle={styles.button} onPress={() => navigate('Chat')} />
  </View>
);

const animateLayout = (isTyping: boolean) =>
  LayoutAnimation.configureNext({ duration: 300, update: { type: isTyping ? 'easeIn' : 'easeOut' } });

interface ConversationProps {
  conversationId: Id;
  user: UserProfileRecord;
  /** It was opened when its product was no longer available. */
  isShowDelete: boolean;
}

function Conversation({ conversationId, user, isShowDelete }: ConversationProps) {
  const dispatch = useDispatch();
  const { conversation, offerId, isSeller, isLoading, hasFailed, isFocused, thread, scrollToEnd } =
    useConversation(conversationId, user);
  const offer = useSelector((state: StoreState) => selectNamedOffer(state, offerId));
  const [videoAddress, setVideoAddress] = useState('');
  const stopVideo = () => setVideoAddress('');
  const isTyping = useKeyboardShown(animateLayout);

  const product = conversation?.app_product_id;
  const sellerId = product?.sellerId ?? '';
  const partyName = conversation && otherParty(conversation, user.id)?.displayName;
  const talk = useMemo((): Talk => {
    const asked = new Set<Id>();
    return {
      conversationId,
      userId: user.id,
      partyName,
      isSeller,
      sellerId,
      productNotAvailable: isShowDelete,
      askForOffer(offerId) {
        if (!isFocused || asked.has(offerId)) return;
        asked.add(offerId);
        const reader = isSeller ? sellerId : user.id;
        dispatch(SocketActions.requestOfferDetail({ isSeller, userId: reader, offerId }));
      },
      onVideoClick: setVideoAddress,
    };
  }, [dispatch, isFocused, conversationId, user.id, partyName, isSeller, sellerId, isShowDelete]);

  if (isLoading) return <Waiting />;
  if (hasFailed) {
    const reload = () => dispatch(SocketActions.getConversationDetail(conversationId));
    return <FailureNote onRetry={reload} />;
  }
  if (!conversation) return <NoConversation />;
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <KeyboardAvoidingView style={styles.fill}>
        {!isTyping && <ChatDetailProductCard isSeller={isSeller} product={product} offerDetailData={offer} />}
        <View style={styles.fill}>
          <TalkContext value={talk}>
            <ChatThread ref={thread} offer={offer ?? null} />
          </TalkContext>
        </View>
        {blockerOf(conversation) || isShowDelete ? (
          <T title="conversation_block_message" intlType="chats" textStyle={styles.notice} />
        ) : (
          <TextInputSection
            conversationId={conversationId}
            userId={user.id}
            conversation={conversation}
            isSeller={isSeller}
            scrollToEnd={scrollToEnd}
          />
        )}
      </KeyboardAvoidingView>
      {/* The player would stay above a page that a push opens. */}
      {videoAddress && isFocused ? (
        <ChatVideoPlayer
          source={{ uri: videoAddress }}
          onBack={stopVideo}
          onEnd={stopVideo}
          stopVideo={stopVideo}
        />
      ) : null}
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  waiting: { ...Mixins.columnCenter, flex: 1, backgroundColor: Colors.background },
  page: { paddingTop: 0 },
  fill: { flex: 1 },
  notice: { padding: 20, textAlign: 'center' },
  button: { minWidth: 180 },
});
