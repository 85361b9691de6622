import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useDispatch, useSelector } from 'react-redux';
import { Input, ScrolledContainer, T, ToldText, VarkooDivider } from '#/components/basic';
import { MyPurchasesProduct } from '#/components/composite';
import { PagedList } from '#/components/paged-list';
import { useOpenList } from '#/components/use-open-list';
import { navigate } from '#/core/navigation/navigation-service';
import { useViewerId } from '#/core/session/use-viewer-id';
import { useSlice } from '#/core/store/use-slice';
import { PhotoRowsSkeleton } from '#/components/photo-rows-skeleton';
import { myPurchasesRootSelector } from '#/features/purchases/state/my-purchases-selectors';
import {
  MyPurchasesActions,
  myPurchasesReducer,
  purchasesList,
} from '#/features/purchases/state/my-purchases-slice';
import { orderFilterStateSelector } from '#/features/purchases/state/order-filter-selectors';
import { narrowedOrders } from '#/features/purchases/state/order-rules';
import { Colors } from '#/theme/colors';

const Separator = () => <VarkooDivider noMargin />;

/** What the user has bought. */
export default function MyPurchasesScreen() {
  useSlice('myPurchases', myPurchasesReducer);
  const dispatch = useDispatch();
  const viewerId = useViewerId();
  const { selectedFilterData } = useSelector(orderFilterStateSelector);
  const [searchText, setSearchText] = useState('');
  const load = () => viewerId && dispatch(MyPurchasesActions.myPurchasesRequest(viewerId));
  const loadMore = () => viewerId && dispatch(MyPurchasesActions.myPurchasesPaginatedRequest(viewerId));
  const list = useOpenList({
    slice: myPurchasesRootSelector,
    paging: purchasesList,
    isLive: true,
    load,
    reset: () => dispatch(MyPurchasesActions.myPurchasesReset()),
  });

  const items = narrowedOrders(list.items, searchText, selectedFilterData.order);
  // What is looked for may be on a page that isn't there yet, and a short list has no end to scroll to.
  const goOn = useEffectEvent(() => {
    const isNarrowed = items.length < list.items.length;
    if (isNarrowed && !list.isLoading && !list.isPaging && !list.isLast) loadMore();
  });
  useEffect(() => goOn(), [searchText, selectedFilterData, list.items]);

  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <Input
        placeholder="search_purchases"
        value={searchText}
        onChangeText={setSearchText}
        autoCorrect={false}
        returnKeyType="search"
        leftIcon={<Ionicons aria-hidden name="search" size={20} color={Colors.textColor} />}
        containerStyle={styles.search}
      />
      <PagedList
        // Where only a further page has failed, that one is asked for again.
        list={{ ...list, items, reload: list.items.length > 0 ? loadMore : list.reload }}
        renderItem={(order) => (
          <MyPurchasesProduct data={order} onPress={() => navigate('OrderDetail', { orderId: order.id })} />
        )}
        separator={Separator}
        endDistance={0.8}
        onNextPage={loadMore}
        onRefresh={load}
        skeleton={<PhotoRowsSkeleton />}
        empty={
          list.isPaging ? undefined : (
            <View style={styles.empty}>
              {list.items.length > 0 ? (
                <ToldText role="status" title="no_items" size={16} />
              ) : (
                <T title="empty_purchases" intlType="product" size={16} textStyle={styles.note} />
              )}
            </View>
          )
        }
      />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  search: { marginHorizontal: 16, marginBottom: 8 },
  empty: { alignItems: 'center', padding: 24 },
  note: { textAlign: 'center' },
});
