import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useSelector } from 'react-redux';
import { Spinner, T } from '#/components/basic';
import type { Id } from '#/core/records';
import {
  conversationOfferIdDetail,
  offersDetail,
  selectConversationDetail,
} from '#/features/chat/state/socket-selectors';
import { isSoldOut } from '#/features/product/state/stock';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { BubbleText, ChatBubble } from './chat-bubble';
import { ChatOfferAcceptedCard } from './chat-offer-accepted-card';
import { ChatOfferCard, hasCard } from './chat-offer-card';
import { useTalk } from './talk';
import { useRemainingTime } from './use-remaining-time';

interface OfferMessageProps {
  isRightMessage: boolean;
  offerId: Id;
  message: string;
}

const offersOf = offersDetail();
const currentOfferOf = conversationOfferIdDetail();
const conversationOf = selectConversationDetail();

/** The offer that a message names: undefined until it has come, null where it can't be read. */
function useOffer(offerId: Id) {
  const { askForOffer } = useTalk();
  useEffect(() => askForOffer(offerId), [askForOffer, offerId]);
  return useSelector((state: Parameters<typeof offersOf>[0]) => offersOf(state)[offerId]);
}

/** An offer as its seller sees it: what it would bring, the time to answer it, and the answer. */
export const OfferMessage = (props: OfferMessageProps) => <SellersView key={props.offerId} {...props} />;

function SellersView({ isRightMessage, offerId, message }: OfferMessageProps) {
  const offer = useOffer(offerId);
  const time = useRemainingTime(offer?.validTill);
  const isCurrent = useSelector(currentOfferOf) === offerId;
  const isUnanswered = offer?.status === 'active';
  const isComing = offer === undefined;
  return (
    <>
      <ChatBubble isRightMessage={isRightMessage}>
        {isComing && !isCurrent ? (
          <Spinner />
        ) : isComing || hasCard(offer) ? (
          <ChatOfferCard offer={offer} />
        ) : (
          <BubbleText isPlain isRightMessage={isRightMessage} title={message} />
        )}
      </ChatBubble>
      {isUnanswered && !time && <ChatOfferExpiredView />}
      {isUnanswered && time && isCurrent && <ChatOfferWillExpireView currentTime={time} />}
      {isComing && isCurrent && <ComingDeadline />}
    </>
  );
}

/** The seller's yes as the buyer sees it: the time to pay, and the way to the checkout. */
export const AcceptedOfferMessage = (props: OfferMessageProps) => (
  <BuyersView key={props.offerId} {...props} />
);

function BuyersView({ isRightMessage, offerId, message }: OfferMessageProps) {
  const offer = useOffer(offerId);
  const time = useRemainingTime(offer?.checkoutValidTill);
  const isUnpaid = offer?.status === 'accepted';
  // Until the offer comes, its message keeps the room of the way to the checkout: the thread would jump up otherwise. An
  // item that is sold needs no room, since its offer has been paid or never will be.
  const { conversation } = useSelector(conversationOf);
  const isComing = offer === undefined && !isSoldOut(conversation?.app_product_id);
  return (
    <>
      <ChatBubble isRightMessage={isRightMessage}>
        <BubbleText isPlain isRightMessage={isRightMessage} title={message} textStyle={styles.centred} />
        {(isComing || (isUnpaid && time)) && <ChatOfferAcceptedCard offer={offer} />}
      </ChatBubble>
      {isComing && <ComingDeadline />}
      {isUnpaid && (time ? <ChatOfferWillExpireView currentTime={time} /> : <ChatOfferExpiredView />)}
    </>
  );
}

/** Keeps the room of the line below an offer that hasn't come yet. */
const ComingDeadline = () => (
  <View aria-hidden style={styles.coming}>
    <ChatOfferWillExpireView currentTime="0D 00H 00M" />
  </View>
);

export const ChatOfferExpiredView = () => (
  <View style={styles.line}>
    <Ionicons aria-hidden name="timer-outline" size={16} color={Colors.dangerRed} />
    <T title="offer_expired" intlType="chats" size={12} color={Colors.dangerRed} />
  </View>
);

export const ChatOfferWillExpireView = ({ currentTime }: { currentTime: string }) => (
  <View style={styles.line}>
    <Ionicons aria-hidden name="timer-outline" size={17} color={Colors.dangerRed} />
    <T title="offer_will_expire" intlType="chats" value={currentTime} size={12} color={Colors.dangerRed} />
  </View>
);

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  coming: { opacity: 0 },
  line: { ...Mixins.rowStart, gap: 4 },
});
