import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useDispatch, useSelector } from 'react-redux';
import { Avatar } from '#/components/avatar';
import { Button, T } from '#/components/basic';
import { RatingStars } from '#/components/rating-stars';
import { adjustEvent } from '#/core/base/constants';
import { navigateToLogin } from '#/core/navigation/navigate-to-login';
import { navigate } from '#/core/navigation/navigation-service';
import type { Id, ProductRecord } from '#/core/records';
import { selectUserProfile } from '#/core/session/root-selectors';
import { useViewerId } from '#/core/session/use-viewer-id';
import { useAdjust } from '#/device/attribution';
import { FacebookEvent, webEngageLogEvent } from '#/device/marketing';
import { SocketActions } from '#/features/chat/state/socket-slice';
import { conversationAbout } from '#/features/product/state/conversation-about';
import { isSoldOut } from '#/features/product/state/stock';
import { useLanguage } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';

interface SellerSectionProps {
  data: ProductRecord;
  productId: Id;
}

function handleProfilePress({ userId, sellerId, seller, user }: ProductRecord) {
  useAdjust.trackEvent(adjustEvent.seller_detail);
  navigate('ProfileScreen', { userId, sellerId });
  FacebookEvent('Seller Profile');
  webEngageLogEvent('Seller Profile', {
    'user ID': userId,
    'seller ID': sellerId,
    name: seller?.name,
    'display name': user?.displayName,
    'total reviews': seller?.feedbacksCount,
    // The report that reads this event knows the attribute by this spelling.
    'number of follwers': seller?.followersCount,
    rating: seller?.rating,
    'total ratings': seller?.ratingsCount,
    'total sales': seller?.totalSales,
    'total listings': seller?.totalListings,
  });
}

const profileOf = selectUserProfile();

function useConversation(product: ProductRecord, productId: Id) {
  const dispatch = useDispatch();
  const viewerId = useViewerId();
  const userProfile = useSelector(profileOf);
  return function navigateToConversation() {
    if (!viewerId) {
      navigateToLogin();
      return;
    }
    useAdjust.trackEvent(adjustEvent.message_seller);
    if (viewerId !== product.userId) {
      dispatch(SocketActions.getConversation(conversationAbout(product, viewerId)));
    }
    FacebookEvent('Chat with Seller Initiated');
    webEngageLogEvent('Chat with Seller Initiated', {
      'Buyer ID': viewerId,
      'Seller ID': product.sellerId,
      'Buyer Name': userProfile?.displayName,
      'Seller Name': product.user?.displayName,
      'Product ID': productId,
      date: new Date(),
    });
  };
}

/** Who sells the item: the way to their profile and to a conversation with them. */
export function ProductDetailSellerSection({ data, productId }: SellerSectionProps) {
  const { user, seller } = data;
  const isArabic = useLanguage() === 'ar';
  const navigateToConversation = useConversation(data, productId);
  return (
    <View style={styles.block}>
      <T
        role="heading"
        title="seller_profile"
        intlType="product"
        size={16}
        textStyle={Typography.weights.boldU()}
      />
      <View style={styles.row}>
        <Pressable role="button" style={styles.profile} onPress={() => handleProfilePress(data)}>
          {/* A seller without a name has an empty disc. */}
          <Avatar picture={user?.profileImage} name={user?.displayName || ' '} size={60} />
          <View style={styles.seller}>
            <T title={user?.displayName} isPlain numberOfLines={1} textStyle={Typography.weights.boldU()} />
            {seller?.rating ? <RatingStars rating={seller.rating} size={19} /> : null}
            <View style={styles.sales}>
              <T title="items_sold" intlType="product" size={13} />
              <T title={seller?.totalSales} isPlain size={13} textStyle={Typography.weights.boldU()} />
            </View>
          </View>
        </Pressable>
        {!isSoldOut(data) && (
          <Button
            outline
            iconRight
            title="chat"
            intlType="product"
            icon={<Ionicons name="chatbubble-ellipses-outline" size={25} color={Colors.primaryColor} />}
            buttonStyle={[styles.chat, isArabic && styles.arabicChat]}
            onPress={navigateToConversation}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12, padding: 16 },
  row: { ...Mixins.rowBetween, flexWrap: 'wrap', gap: 12 },
  profile: { ...Mixins.rowStart, flex: 1, gap: 12, minWidth: 175 },
  seller: { flex: 1, gap: 4 },
  sales: { flexDirection: 'row', gap: 4 },
  chat: { width: moderateScale(100) },
  arabicChat: { width: moderateScale(150) },
});
