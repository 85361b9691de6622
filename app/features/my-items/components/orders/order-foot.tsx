import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button, Spinner } from '#/components/basic';
import type { OrderRecord } from '#/core/records';
import { orderDetailsStateSelector } from '#/features/my-items/state/order-details-selectors';
import { OrderDetailsActions } from '#/features/my-items/state/order-details-slice';
import { orderPage } from '#/features/my-items/state/seller-order-rules';
import { moderateScale } from '#/theme/scale';

interface OrderFootProps {
  order: OrderRecord;
  onReject: () => void;
}

/** What the seller does next with an order: to accept or reject it, then to have it collected. */
export function OrderFoot({ order, onReject }: OrderFootProps) {
  const dispatch = useDispatch();
  const { orderActionLoader, pickedUpTimeSelected } = useSelector(orderDetailsStateSelector);
  const { step } = orderPage(order.status);
  if (!step) return null;
  if (step === 'pack') {
    return (
      <View style={styles.foot}>
        <Button
          title="continue"
          disabled={!pickedUpTimeSelected || orderActionLoader}
          loading={orderActionLoader}
          buttonStyle={styles.button}
          onPress={() => dispatch(OrderDetailsActions.orderPacked(order.id))}
        />
      </View>
    );
  }
  return (
    <View style={styles.foot}>
      {orderActionLoader ? (
        <Spinner style={styles.button} />
      ) : (
        <>
          <Button outline title="reject_order" buttonStyle={styles.button} onPress={onReject} />
          <Button
            title="accept_order"
            buttonStyle={styles.button}
            onPress={() => dispatch(OrderDetailsActions.orderAccept(order.id))}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', gap: 12, paddingVertical: 12, paddingHorizontal: 20 },
  button: { flex: 1, height: moderateScale(50) },
});
