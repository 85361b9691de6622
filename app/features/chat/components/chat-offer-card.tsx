import type { ReactNode } from 'react';
import { StyleSheet, View, type ColorValue } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button, Spinner, T } from '#/components/basic';
import { useCurrency } from '#/components/amount';
import { adjustEvent } from '#/core/base/constants';
import { useAdjust } from '#/device/attribution';
import { FacebookEvent, webEngageLogEvent } from '#/device/marketing';
import type { Offer } from '#/features/chat/state/chat-records';
import {
  chatProductDetailSelector,
  conversationOfferIdDetail,
  isLoadingDetail,
  selectAnsweredOffers,
} from '#/features/chat/state/socket-selectors';
import { SocketActions } from '#/features/chat/state/socket-slice';
import { useTranslation } from '#/i18n/use-translation';
import { isRTL } from '#/platform/direction';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { useTalk } from './talk';

const currentOfferOf = conversationOfferIdDetail();
const productOf = chatProductDetailSelector();
const isBusy = isLoadingDetail();
const answeredOffersOf = selectAnsweredOffers();

/** Whether an offer has a card. An amount of 0 is one, too: delivery can be free. */
export const hasCard = (offer: Offer | null): offer is Offer =>
  offer !== null &&
  (offer.status === 'active' || offer.status === 'accepted') &&
  [offer.price, offer.commission, offer.shippingPrice, offer.sellerEarning].every(Number.isFinite);

/**
 * What an offer would bring the seller. The conversation's current one can be accepted or rejected. Until its amounts
 * come, the card keeps their room: the thread would jump up otherwise.
 */
export function ChatOfferCard({ offer }: { offer?: Offer }) {
  const { productNotAvailable } = useTalk();
  const isCurrent = useSelector(currentOfferOf) === offer?.id;
  const canAnswer = isCurrent && offer?.status === 'active' && !productNotAvailable;
  return (
    <View style={styles.card}>
      <Row title="offer_from_buyer" value={offer && String(offer.price)} />
      <Row title="delivery" intlType="product" deducted value={offer?.shippingPrice} />
      <Row title="service_fee_advertising_cost" deducted value={offer?.commission} />
      <View style={styles.earning}>
        <Row title="you_make" color={Colors.darkBlue} value={offer?.sellerEarning} isTotal />
      </View>
      {canAnswer && <ChatOfferCardButtons offer={offer} />}
      {!offer && !productNotAvailable && <Answering />}
    </View>
  );
}

/** Stands in the place of the buttons. */
const Answering = () => (
  <View style={styles.buttons}>
    <Spinner style={styles.answered} />
  </View>
);

interface RowProps {
  title: string;
  intlType?: string;
  /** A text stands as it is; a number gets the currency's decimals. Without a value, its place stays empty. */
  value?: number | string;
  deducted?: boolean;
  isTotal?: boolean;
  color?: ColorValue;
}

function Row({
  title,
  intlType = 'chats',
  value,
  deducted = false,
  isTotal = false,
  color,
}: RowProps): ReactNode {
  const currency = useCurrency(useSelector(productOf)?.currency);
  const isComing = value === undefined;
  const amount = typeof value === 'string' ? value : (value ?? 0).toFixed(currency?.digitsAfterDecimal);
  // The minus sign stands where the reader starts.
  const signed = isRTL() ? `${amount} -` : ` -${amount}`;
  const look = {
    size: 13,
    color: deducted ? Colors.dangerRed : (color ?? Colors.textColor),
    textStyle: isTotal && Typography.style.standardU(),
  };
  return (
    <View style={styles.row}>
      <T {...look} title={title} intlType={intlType} textStyle={[styles.label, look.textStyle]} />
      <T
        {...look}
        title="money_dynamic"
        aria-hidden={isComing}
        textStyle={[styles.amount, look.textStyle, isComing && styles.coming]}
        value={deducted ? signed : amount}
        value2={currency?.symbol}
      />
    </View>
  );
}

/** The seller's yes or no. */
export function ChatOfferCardButtons({ offer }: { offer: Offer }) {
  const dispatch = useDispatch();
  const t = useTranslation('chats');
  const { conversationId, sellerId, userId } = useTalk();
  const product = useSelector(productOf);
  const isLoading = useSelector(isBusy);
  const isAnswered = useSelector(answeredOffersOf).includes(offer.id);
  const answer = { sellerId, offerId: offer.id, conversationId };

  const logAnswer = (name: string) => {
    FacebookEvent(name);
    webEngageLogEvent(name, {
      'Offer ID': offer.id,
      'Product ID': product?.id,
      productId: product?.id,
      'Product Name': product?.title,
      'Product Price': product?.sellerPrice && Number(product.sellerPrice),
      'Seller Id': sellerId,
      'Buyers Id': userId,
      'Offered Price': Number(offer.price).toFixed(3),
      'Offer Date': new Date().toLocaleString(),
    });
  };
  const accept = () => {
    useAdjust.trackEvent(adjustEvent.accept_offer);
    dispatch(SocketActions.acceptOffer({ ...answer, offerPrice: offer.price }));
    logAnswer('Offer Accepted');
  };
  const reject = () => {
    const reason = t('price_is_low');
    useAdjust.trackEvent(adjustEvent.reject_offer);
    dispatch(SocketActions.rejectOffer({ ...answer, body: { reason } }));
    logAnswer('Offer Rejected');
  };
  if (isLoading || isAnswered) return <Answering />;
  return (
    <View style={styles.buttons}>
      <Button title="accept" buttonStyle={styles.button} onPress={accept} />
      <Button title="reject" buttonStyle={[styles.button, styles.reject]} onPress={reject} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, minWidth: 180 },
  row: { ...Mixins.rowBetween, gap: 12 },
  label: { flexShrink: 1 },
  amount: { flexShrink: 0 },
  coming: { opacity: 0 },
  earning: { paddingVertical: 8, borderTopWidth: 1, borderBottomWidth: 1, borderColor: Colors.black },
  buttons: { ...Mixins.rowCenter, justifyContent: 'space-between', minHeight: 40, marginTop: 4 },
  answered: { flex: 1 },
  button: { width: '48%', height: 40 },
  reject: { backgroundColor: Colors.dangerRed },
});
