import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { LayoutAnimation, StyleSheet, type LayoutAnimationConfig } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch } from 'react-redux';
import { Loader, ScrolledContainer, SegmentedTab } from '#/components/basic';
import { MyItemsListSection, MyItemsSoldSection } from '#/components/feature';
import type { MyItemsRoutes } from '#/core/navigation/route-params';
import { useSlice } from '#/core/store/use-slice';
import { useSellingRole } from '#/features/my-items/components/use-selling-role';
import { MyItemsActions, myItemsReducer } from '#/features/my-items/state/my-items-slice';
import { orderDetailsReducer } from '#/features/my-items/state/order-details-slice';
import { FirstListing } from '#/features/sell/components/first-listing';

const { easeInEaseOut } = LayoutAnimation.Types;
const switching: LayoutAnimationConfig = {
  duration: 200,
  update: { type: easeInEaseOut },
  delete: { type: easeInEaseOut, property: LayoutAnimation.Properties.opacity, duration: 200 },
};

/** What the seller has listed and sold. Whoever doesn't sell yet can begin right here. */
export default function MyItemsMainScreen() {
  useSlice('myItems', myItemsReducer);
  useSlice('orderDetails', orderDetailsReducer);
  const dispatch = useDispatch();
  const role = useSellingRole();
  // The menu shows how many orders wait, and the seller may have answered some.
  const countOrders = useEffectEvent(() => {
    if (role === 'seller') dispatch(MyItemsActions.paidOrderCount());
  });
  useLayoutEffect(() => () => countOrders(), []);
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      {role === 'seller' && <Desk />}
      {role === 'buyer' && <FirstListing />}
      <Loader isVisible={role === 'unknown'} />
    </ScrolledContainer>
  );
}

function Desk() {
  const { route, showSoldTab } = useRoute<RouteProp<MyItemsRoutes, 'MyItems'>>().params ?? {};
  const [tab, setTab] = useState(route === 'sold' || showSoldTab ? 1 : 0);
  const open = (index: number) => {
    LayoutAnimation.configureNext(switching);
    setTab(index);
  };
  return (
    <>
      <SegmentedTab titles={['list', 'sold']} intlType="myitems" selectedIndex={tab} onTabPress={open} />
      {tab === 0 ? <MyItemsListSection /> : <MyItemsSoldSection />}
    </>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 0 } });
