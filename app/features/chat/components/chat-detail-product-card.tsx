import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { useCurrency } from '#/components/amount';
import { Button, ProductImageOptimized, Spinner, T } from '#/components/basic';
import { FailureNote } from '#/components/composite';
import { adjustEvent } from '#/core/base/constants';
import { navigate } from '#/core/navigation/navigation-service';
import { useAdjust } from '#/device/attribution';
import type { ChatProduct, Offer } from '#/features/chat/state/chat-records';
import {
  chatProductDetailSelector,
  isLoadingDetail,
  offersDetail,
  selectHasProductFailed,
} from '#/features/chat/state/socket-selectors';
import { SocketActions } from '#/features/chat/state/socket-slice';
import { ProductDetailActions } from '#/features/product/state/product-detail-slice';
import { isSoldOut } from '#/features/product/state/stock';
import { useWindowSize } from '#/platform/window-size';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { useRemainingTime } from './use-remaining-time';

interface ChatDetailProductCardProps {
  product?: ChatProduct;
  isSeller: boolean;
  /** The conversation's own offer, as `selectNamedOffer` gives it. */
  offerDetailData: Offer | null | undefined;
}

const productOf = chatProductDetailSelector();
const isBusy = isLoadingDetail();
const hasProductFailed = selectHasProductFailed();
const offersOf = offersDetail();

/** Until when the buyer can pay an accepted offer. It stays payable though the buyer has made another one since. */
const lastDeadline = (offers: (Offer | null | undefined)[]) =>
  offers
    .flatMap((offer) => (offer?.status === 'accepted' && offer.checkoutValidTill) || [])
    .sort()
    .at(-1);

/** What the conversation is about. */
export function ChatDetailProductCard({ product, isSeller, offerDetailData }: ChatDetailProductCardProps) {
  const dispatch = useDispatch();
  const detail = useSelector(productOf);
  const isLoading = useSelector(isBusy);
  const hasFailed = useSelector(hasProductFailed);
  const currency = useCurrency(detail?.currency);
  const known = useSelector(offersOf);
  const isLow = useIsLow();
  const timeToPay = useRemainingTime(lastDeadline([offerDetailData, ...Object.values(known)]));
  if (isLoading) {
    return (
      <Frame>
        <Spinner size="small" />
      </Frame>
    );
  }
  if (!detail && hasFailed && product) {
    return (
      <Frame>
        <FailureNote
          isLow={isLow}
          onRetry={() => dispatch(SocketActions.chatProductDetailRequest(product._id))}
        />
      </Frame>
    );
  }
  if (!detail) {
    return (
      <Frame>
        <T isPlain title="Seller may have removed this product" color={Colors.dangerRed} />
      </Frame>
    );
  }
  const open = () => {
    dispatch(ProductDetailActions.productDetailLocalPush(detail));
    navigate('ProductDetail');
  };
  const buy = () => {
    useAdjust.trackEvent(adjustEvent.buy_now_chat);
    navigate('Checkout', { productId: detail.id });
  };
  const price = detail.discountedPrice || detail.salePrice;
  const isGone = isSoldOut(product, detail);
  // An accepted offer is paid from its own card, for as long as it can be paid.
  const hasOwnPrice = timeToPay !== null;
  // Nor is its price known before it has come.
  const isForSale = !isGone && !hasOwnPrice && offerDetailData !== undefined;
  return (
    <Frame>
      <Pressable role="button" style={styles.product} onPress={open}>
        <ProductImageOptimized
          url={product?.images?.[0]}
          isResize
          useFallback
          style={[styles.picture, isLow && styles.smallPicture]}
        />
        <View style={styles.texts}>
          <T isPlain title={detail.title} numberOfLines={2} ellipsizeMode="tail" size={15} />
          {price ? (
            <T
              title="money_dynamic"
              value={price}
              value2={currency?.symbol}
              textStyle={Typography.weights.boldU()}
            />
          ) : null}
        </View>
      </Pressable>
      {!isSeller && isForSale && (
        <Button title="buy_now" buttonStyle={styles.button} titleStyle={styles.buttonTitle} onPress={buy} />
      )}
      {isGone && !hasOwnPrice && <T title="sold_out" intlType="product" size={13} color={Colors.dangerRed} />}
    </Frame>
  );
}

/** In half a phone's height, a strip of its full height would leave no room for what is said. */
const useIsLow = () => useWindowSize().height < 480;

function Frame({ children }: { children: ReactNode }) {
  return <View style={[styles.strip, useIsLow() && styles.lowStrip]}>{children}</View>;
}

const styles = StyleSheet.create({
  strip: {
    ...Mixins.rowCenter,
    gap: 12,
    minHeight: 134,
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderTopWidth: 6,
    borderBottomWidth: 6,
    borderColor: Colors.lightGrey,
  },
  lowStrip: { minHeight: 72 },
  product: { ...Mixins.rowStart, flex: 1, gap: 14 },
  picture: { width: 90, height: 110, borderRadius: 8 },
  smallPicture: { width: 40, height: 48 },
  texts: { flex: 1, gap: 6 },
  button: { width: '28%', height: 44 },
  buttonTitle: { ...Typography.size.smallU() },
});
