import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useDispatch } from 'react-redux';
import { Avatar } from '#/components/avatar';
import { Button, T } from '#/components/basic';
import { adjustEvent } from '#/core/base/constants';
import { navigateToLogin } from '#/core/navigation/navigate-to-login';
import { navigate } from '#/core/navigation/navigation-service';
import type { Id, ProductRecord } from '#/core/records';
import { useViewerId } from '#/core/session/use-viewer-id';
import { useAdjust } from '#/device/attribution';
import { FacebookEvent, webEngageLogEvent } from '#/device/marketing';
import { SocketActions } from '#/features/chat/state/socket-slice';
import { conversationAbout } from '#/features/product/state/conversation-about';
import { FavouriteActions } from '#/features/product/state/favourite-slice';
import {
  favouriteEvent,
  logFavouriteToggle,
  productAttributes,
} from '#/features/product/state/product-events';
import { isSoldOut } from '#/features/product/state/stock';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { FavouriteHeart } from './favourite-heart';
import { ListedDate, ProductCard, OpeningPart, type CardProps } from './product-card';
import { ProductPicture, usePictureName } from './product-picture';
import { ProductPrice } from './product-price';

interface ProductProps extends CardProps {
  data: ProductRecord;
  /** One product in the width of the list, with its date, its seller and a button to buy it. */
  showFull?: boolean;
  /** On the list of favourites the heart takes the product off it. */
  isWishlistProduct?: boolean;
}

/** The card with everything a buyer decides by. */
export function Product({ data, showFull = false, isWishlistProduct = false, ...card }: ProductProps) {
  const dispatch = useDispatch();
  const removeFromList = (viewerId: Id) => {
    const event = favouriteEvent(true);
    webEngageLogEvent(event, productAttributes(data, 'favouritesList'));
    dispatch(FavouriteActions.removeFromFavouriteRequest(viewerId, data.id));
    FacebookEvent(event);
  };
  return (
    <ProductCard product={data} isTracked {...card}>
      <View style={showFull && styles.row}>
        <OpeningPart label={usePictureName(data)} style={showFull && styles.side}>
          <ProductPicture product={data} />
        </OpeningPart>
        <View style={[styles.texts, showFull && styles.wideTexts]}>
          <View style={styles.line}>
            <OpeningPart style={styles.start}>
              <T title={data.brand?.name} isPlain numberOfLines={1} />
            </OpeningPart>
            <FavouriteHeart
              product={data}
              log={(wasFavourite) => logFavouriteToggle(data, wasFavourite, false)}
              onPress={isWishlistProduct ? removeFromList : undefined}
            />
          </View>
          <OpeningPart style={showFull && styles.facts}>
            <ProductPrice product={data} inRow size={showFull ? 18 : 16} />
            {showFull && <ListedDate date={data.modifiedOn} />}
          </OpeningPart>
          {(showFull || isWishlistProduct) && <BuyNow product={data} />}
        </View>
      </View>
      {showFull && <SellerLine product={data} />}
    </ProductCard>
  );
}

function BuyNow({ product: { id, userId, sold } }: { product: ProductRecord }) {
  const viewerId = useViewerId();
  const buy = () => {
    useAdjust.trackEvent(adjustEvent.list_view_buy_now);
    if (viewerId) navigate('Checkout', { productId: id });
    else navigateToLogin();
  };
  return (
    <Button
      title="buy_now"
      disabled={sold || (viewerId !== undefined && viewerId === userId)}
      buttonStyle={styles.button}
      titleStyle={Typography.style.subTextBold()}
      onPress={buy}
    />
  );
}

/** Who sells it: their profile, and a conversation about the product. */
function SellerLine({ product }: { product: ProductRecord }) {
  const { userId, sellerId, user } = product;
  const dispatch = useDispatch();
  const viewerId = useViewerId();
  const name = user?.displayName;
  const navigateToConversation = () => {
    if (!viewerId) {
      navigateToLogin();
    } else if (userId && viewerId !== userId) {
      dispatch(SocketActions.getConversation(conversationAbout(product, viewerId)));
    }
  };
  return (
    <View style={styles.seller}>
      <Pressable
        role="button"
        aria-label={name}
        style={styles.avatarTarget}
        onPress={() => navigate('ProfileScreen', { userId, sellerId })}
      >
        <Avatar picture={user?.profileImage} name={name} size={36} />
      </Pressable>
      <OpeningPart style={styles.name}>
        <T title={name} isPlain numberOfLines={1} textStyle={Typography.weights.boldU()} />
      </OpeningPart>
      {!isSoldOut(product) && (
        <Pressable role="button" style={styles.message} onPress={navigateToConversation}>
          <Ionicons aria-hidden name="chatbubble-outline" size={18} color={Colors.primaryColor} />
          <T title="Message" color={Colors.primaryColor} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 14 },
  side: { width: '38%' },
  texts: { gap: 6, paddingTop: 8, paddingBottom: 4, paddingHorizontal: 2 },
  wideTexts: { flex: 1 },
  line: { ...Mixins.rowBetween, gap: 8, minHeight: 20 },
  start: { flex: 1 },
  facts: { flex: 1, gap: 6 },
  button: { height: 44, marginTop: 4 },
  seller: { ...Mixins.rowStart, gap: 8, marginTop: 8 },
  avatarTarget: { width: 44, height: 44, justifyContent: 'center' },
  name: { flex: 1 },
  message: { ...Mixins.rowCenter, gap: 6, minHeight: 44, paddingHorizontal: 4 },
});
