import type { StyleProp, ViewStyle } from 'react-native';
import { Button } from '#/components/basic';
import { navigate } from '#/core/navigation/navigation-service';
import type { OrderRecord } from '#/core/records';

/** Opens the rating of the seller from whom this order came. */
export const RateSellerButton = ({ order, style }: { order: OrderRecord; style?: StyleProp<ViewStyle> }) => (
  <Button
    title="rate_seller"
    buttonStyle={style}
    // The id makes up the address that a browser shows, and opens the order again after a reload.
    onPress={() => navigate('SellerFeedback', { data: order, orderId: order.id })}
  />
);
