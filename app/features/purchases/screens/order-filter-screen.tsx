import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button, ScrolledContainer, VarkooDivider } from '#/components/basic';
import { OrderTypeSection } from '#/components/feature';
import { navigateBack } from '#/core/navigation/navigation-service';
import { useSlice } from '#/core/store/use-slice';
import { orderFilterStateSelector } from '#/features/purchases/state/order-filter-selectors';
import { OrderFilterActions, orderFilterReducer } from '#/features/purchases/state/order-filter-slice';

/** Narrows the list of purchases. Nothing changes until the user applies the choice. */
export default function OrderFilterScreen() {
  useSlice('orderFilter', orderFilterReducer);
  const dispatch = useDispatch();
  const { orderType, selectedFilterData } = useSelector(orderFilterStateSelector);
  const markApplied = useEffectEvent(() =>
    dispatch(OrderFilterActions.setOrderType(selectedFilterData.order ?? null)),
  );
  useEffect(() => void markApplied(), []);

  const resetAll = () => {
    dispatch(OrderFilterActions.resetAll());
    navigateBack();
  };
  const apply = () => {
    dispatch(OrderFilterActions.applyFilter(orderType ? { order: orderType } : {}));
    navigateBack();
  };
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <ScrollView>
        <OrderTypeSection />
        <VarkooDivider noMargin />
      </ScrollView>
      <View style={styles.buttons}>
        <Button outline title="reset_all" buttonStyle={styles.button} onPress={resetAll} />
        <Button title="apply" buttonStyle={styles.button} onPress={apply} />
      </View>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  buttons: { flexDirection: 'row', gap: 12, padding: 16 },
  button: { flex: 1 },
});
