import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, T } from '#/components/basic';
import { navigate } from '#/core/navigation/navigation-service';
import type { ProductRecord, UserProfileRecord } from '#/core/records';
import { priceToPay } from '#/features/product/state/price-to-pay';
import { useEvents } from '#/features/product/state/product-events';
import { isInStock } from '#/features/product/state/stock';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';

interface BottomSectionProps {
  productDetail: ProductRecord;
  /** Absent, or without an id, for a guest. */
  userProfile?: Pick<UserProfileRecord, 'id'> | null;
  toggleMakeOfferModal: () => void;
  navigateToLogin: () => void;
}

/** The bar under the page: the ways to buy, or that it is too late. */
export function BottomSection({
  productDetail,
  userProfile,
  toggleMakeOfferModal,
  navigateToLogin,
}: BottomSectionProps) {
  const { id, userId, sold, acceptOffers, salePrice } = productDetail;
  const { buyNowEvent, makeOfferEvent } = useEvents(productDetail);
  const { bottom } = useSafeAreaInsets();
  const viewerId = userProfile?.id;
  const isForSale = isInStock(productDetail) && (!viewerId || viewerId !== userId);
  // The page still ends above the phone's own bar.
  if (!isForSale && !sold) return <View style={{ height: bottom }} />;

  const makeOffer = () => {
    makeOfferEvent();
    toggleMakeOfferModal();
  };
  const buy = () => {
    buyNowEvent();
    navigate('Checkout', { productId: id });
  };
  return (
    <View style={[styles.bar, { paddingBottom: 12 + bottom }]}>
      {isForSale ? (
        <>
          {acceptOffers && salePrice === priceToPay(productDetail) && (
            <Button
              outline
              title="make_an_Offer"
              buttonStyle={styles.button}
              onPress={viewerId ? makeOffer : navigateToLogin}
            />
          )}
          <Button title="buy_now" buttonStyle={styles.button} onPress={viewerId ? buy : navigateToLogin} />
        </>
      ) : (
        <T
          title="sold_out"
          intlType="product"
          size={18}
          color={Colors.dangerRed}
          textStyle={[Typography.weights.boldU(), styles.sold]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: 16,
    paddingTop: 12,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderColor: Colors.borderListColor,
    backgroundColor: Colors.productDetailCardColor,
  },
  button: { flex: 1 },
  sold: { flex: 1, paddingVertical: 8, textAlign: 'center' },
});
