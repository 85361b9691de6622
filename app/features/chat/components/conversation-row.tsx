import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useSelector } from 'react-redux';
import { Avatar } from '#/components/avatar';
import { Button, ProductImageOptimized, Spinner, T } from '#/components/basic';
import { CountBadge } from '#/components/count-badge';
import { navigate } from '#/core/navigation/navigation-service';
import { useViewerId } from '#/core/session/use-viewer-id';
import type { ChatUser, Conversation, ConversationMessage } from '#/features/chat/state/chat-records';
import { selectProductTitles } from '#/features/chat/state/socket-selectors';
import type { ConversationTab } from '#/features/chat/state/socket-slice';
import { noticeOf } from '#/features/chat/state/thread-rules';
import { isSoldOut } from '#/features/product/state/stock';
import { useTranslation } from '#/i18n/use-translation';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

interface ConversationRowProps {
  conversation: Conversation;
  type: ConversationTab;
  /** It has been tapped, and the chat service has yet to answer. */
  isOpening: boolean;
  onPress: () => void;
  onDelete: () => void;
}

const titlesOf = selectProductTitles();

/** Who the other party is, what was said last, and about what. */
export function ConversationRow({ conversation, type, isOpening, onPress, onDelete }: ConversationRowProps) {
  const isBuying = type === 'buying';
  const party = isBuying ? conversation.seller_id : conversation.buyer_id;
  const unread = isBuying ? conversation.buyer_unread_count : conversation.seller_unread_count;
  const { app_product_id: product, last_message } = conversation;
  const isGone = isSoldOut(product);
  const cover = product?.images?.[0];
  const t = useTranslation('product');
  const title = useSelector(titlesOf)[product?._id ?? ''];
  if (typeof party !== 'object' || !party) return null;
  return (
    <View style={styles.frame}>
      <Pressable
        role="button"
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        onPress={onPress}
        onLongPress={onDelete}
      >
        <Person party={party} unread={unread} />
        <View style={styles.texts}>
          <T
            isPlain
            title={party.displayName}
            numberOfLines={1}
            textStyle={[Typography.weights.boldU(), styles.name]}
          />
          {isGone ? (
            // The notice stands here, above the grey layer.
            <View style={styles.noticeRoom} />
          ) : (
            <>
              {last_message && <Preview message={last_message} />}
              {(conversation.active_offer || conversation.offer_accepted) && (
                <OfferTag conversation={conversation} />
              )}
            </>
          )}
        </View>
        {/* It keeps its place for the picture, which can be pressed by itself. */}
        <View style={styles.thumb} />
      </Pressable>
      <Pressable
        role="button"
        aria-label={[t('view_item'), title].filter(Boolean).join(': ')}
        style={[styles.thumb, styles.product]}
        onPress={() => product && navigate('ProductDetail', { productId: product._id })}
      >
        <ProductImageOptimized key={cover} url={cover} isResize useFallback style={styles.picture} />
      </Pressable>
      {isGone && <Unavailable onDelete={onDelete} />}
      {isOpening && (
        <View style={styles.opening}>
          <Spinner />
        </View>
      )}
    </View>
  );
}

function Person({ party, unread }: { party: ChatUser; unread?: number }) {
  const t = useTranslation();
  return (
    <View>
      {/* Without a name, the disc stays empty. */}
      <Avatar picture={party.profileImage} name={party.displayName || ' '} size={52} />
      <CountBadge
        aria-label={t('unread_count', { value: unread })}
        count={unread}
        size={24}
        color={Colors.primaryColor}
        style={styles.badge}
      />
    </View>
  );
}

function Preview({ message }: { message: ConversationMessage }) {
  const notice = noticeOf(message);
  if (!notice && !message.message) return null;
  return (
    <T
      isPlain={!notice}
      title={notice ?? message.message}
      intlType="chats"
      numberOfLines={2}
      ellipsizeMode="tail"
      size={13}
      color={quietTextColor}
    />
  );
}

/** Lists give the buyer's own side as a bare id. */
function OfferTag({ conversation: { buyer_id } }: { conversation: Conversation }) {
  const isBuyer = buyer_id === useViewerId();
  return (
    <View style={styles.tag}>
      <Ionicons aria-hidden name="pricetag-outline" size={18} color={Colors.dangerRed} />
      <T
        title={isBuyer ? 'you_have_an_approved_offer' : 'you_have_an_active_offer'}
        intlType="chats"
        size={12}
        color={Colors.dangerRed}
      />
    </View>
  );
}

/** Lies over the row, and lets presses through to it. */
const Unavailable = ({ onDelete }: { onDelete: () => void }) => (
  <View style={styles.cover}>
    <View style={styles.veil} />
    <View style={styles.notice}>
      <T
        title="the_product_is_unavailable"
        intlType="chats"
        size={13}
        textStyle={Typography.weights.boldU()}
      />
    </View>
    <Button title="delete" buttonStyle={styles.delete} titleStyle={styles.deleteTitle} onPress={onDelete} />
  </View>
);

const styles = StyleSheet.create({
  frame: { borderBottomWidth: 1, borderColor: Colors.borderListColor },
  row: { ...Mixins.rowStart, gap: 14, minHeight: 94, paddingHorizontal: 16, paddingVertical: 12 },
  pressed: { backgroundColor: Colors.dropOptionGrey },
  // The ring sets it off from an avatar of the same colour.
  badge: { top: -6, end: -6, borderWidth: 2, borderColor: Colors.background },
  texts: { flex: 1, gap: 3 },
  name: { fontSize: 15 },
  tag: { ...Mixins.rowStart, gap: 5, marginTop: 2 },
  thumb: { width: 55, height: 70 },
  product: { position: 'absolute', top: 12, end: 16 },
  picture: { width: 55, height: 70, borderRadius: 6 },
  noticeRoom: { height: 22 },
  // The spinner stands in the place of the picture.
  opening: {
    ...Mixins.indicator,
    alignItems: 'flex-end',
    paddingEnd: 33,
    pointerEvents: 'none',
    backgroundColor: Colors.dropOptionGrey,
    opacity: 0.8,
  },
  cover: {
    ...Mixins.rowStart,
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    end: 0,
    gap: 10,
    paddingStart: 82,
    paddingEnd: 8,
    pointerEvents: 'box-none',
  },
  notice: { flex: 1, marginTop: 26, pointerEvents: 'none' },
  veil: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    end: 0,
    opacity: 0.8,
    backgroundColor: Colors.mediumGrey,
    pointerEvents: 'none',
  },
  delete: { height: 44, paddingHorizontal: 18, borderRadius: 22, backgroundColor: Colors.dangerRed },
  deleteTitle: { fontSize: 14 },
});
