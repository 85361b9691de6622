import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { T, VarkooDivider } from '#/components/basic';
import { PagedList } from '#/components/paged-list';
import { useOpenList } from '#/components/use-open-list';
import { navigate } from '#/core/navigation/navigation-service';
import { useLeaving } from '#/core/navigation/use-leaving';
import type { OrderRecord } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { PhotoRowsSkeleton } from '#/components/photo-rows-skeleton';
import { MyItemsActions } from '#/features/my-items/state/my-items-slice';
import { mySoldItemsRootSelector } from '#/features/my-items/state/my-items-sold-selectors';
import {
  MyItemsSoldActions,
  myItemsSoldReducer,
  soldList,
} from '#/features/my-items/state/my-items-sold-slice';
import { MyItemsSoldCard } from './my-items-sold-card';

const Separator = () => <VarkooDivider noMargin />;

/** What buyers have ordered from the seller. */
export function MyItemsSold() {
  useSlice('mySoldItems', myItemsSoldReducer);
  const dispatch = useDispatch();
  const list = useOpenList({
    slice: mySoldItemsRootSelector,
    paging: soldList,
    isLive: true,
    load: () => dispatch(MyItemsSoldActions.fetchAllOrders()),
  });
  useLeaving(() => dispatch(MyItemsSoldActions.returnOrderPagingToDefault()));

  const open = (order: OrderRecord) => {
    dispatch(MyItemsActions.selectOrder(order));
    navigate('ViewOrderDetails', { orderNumber: order.orderNumber, isPicked: true });
  };
  return (
    <PagedList
      list={list}
      renderItem={(order) => <MyItemsSoldCard item={order} selectItem={open} />}
      separator={Separator}
      endDistance={0.8}
      onNextPage={() => dispatch(MyItemsSoldActions.fetchMoreOrders())}
      onRefresh={() => dispatch(MyItemsSoldActions.ordersRefresh())}
      skeleton={<PhotoRowsSkeleton />}
      empty={<T title="empty_sold" intlType="myitems" size={16} textStyle={styles.empty} />}
    />
  );
}

const styles = StyleSheet.create({ empty: { textAlign: 'center', padding: 24 } });
