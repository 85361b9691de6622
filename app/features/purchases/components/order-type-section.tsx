import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { T, VarkooDivider } from '#/components/basic';
import { ChoiceRow } from '#/features/checkout/components/choice-row';
import { orderFilterStateSelector } from '#/features/purchases/state/order-filter-selectors';
import { OrderFilterActions, type OrderType } from '#/features/purchases/state/order-filter-slice';
import { Typography } from '#/theme/typography';

const types: { title: string; value: OrderType }[] = [
  { title: 'orders', value: 'order' },
  { title: 'cancelled_orders', value: 'cancel order' },
];

/** Which of the purchases to show. A second press takes the choice back. */
export function OrderTypeSection() {
  const dispatch = useDispatch();
  const { orderType } = useSelector(orderFilterStateSelector);
  return (
    <View style={styles.section}>
      <T role="heading" title="order_type" intlType="product" textStyle={Typography.style.standardBold()} />
      {types.map(({ title, value }) => (
        <View key={value}>
          <VarkooDivider small noMargin marginStyle={styles.divider} />
          <ChoiceRow
            role="checkbox"
            isChosen={orderType === value}
            onPress={() => dispatch(OrderFilterActions.setOrderType(orderType === value ? '' : value))}
          >
            <T title={title} intlType="product" />
          </ChoiceRow>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ section: { padding: 20 }, divider: { marginTop: 10 } });
