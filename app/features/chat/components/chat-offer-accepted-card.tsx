import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button, Spinner, T } from '#/components/basic';
import { adjustEvent } from '#/core/base/constants';
import { navigate } from '#/core/navigation/navigation-service';
import { useAdjust } from '#/device/attribution';
import type { Offer } from '#/features/chat/state/chat-records';
import {
  chatProductDetailSelector,
  isLoadingDetail,
  selectHasProductFailed,
} from '#/features/chat/state/socket-selectors';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

const productOf = chatProductDetailSelector();
const isBusy = isLoadingDetail();
const hasProductFailed = selectHasProductFailed();

/** The buyer's way to the checkout, at the price of this very offer. Until the offer comes, the card keeps its room. */
export function ChatOfferAcceptedCard({ offer }: { offer?: Offer }) {
  const product = useSelector(productOf);
  const isLoading = useSelector(isBusy);
  // The checkout loads the item by itself.
  const hasFailed = useSelector(hasProductFailed);
  const buy = ({ id, price, productId }: Offer) => {
    useAdjust.trackEvent(adjustEvent.buy_now_chat);
    navigate('Checkout', { productId, offerId: id, offerPrice: price });
  };
  return (
    <View style={styles.row}>
      {offer && (product?.id || hasFailed) ? (
        <Button
          title="buy_now"
          buttonStyle={styles.button}
          titleStyle={{ color: Colors.white }}
          onPress={() => buy(offer)}
        />
      ) : !offer || isLoading ? (
        <Spinner />
      ) : (
        <T title="item_is_not_available" intlType="chats" color={Colors.dangerRed} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...Mixins.rowCenter, minHeight: 40, minWidth: 180, marginTop: 10 },
  button: { width: '48%', height: 40 },
});
