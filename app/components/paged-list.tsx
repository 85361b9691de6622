import { useEffect, useRef, type ComponentType, type ReactElement } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import type { ListView } from '#/core/base/paged-list';
import type { Id } from '#/core/records';
import { windowSize } from '#/platform/window-size';
import { Colors } from '#/theme/colors';
import { FailureNote } from './failure-note';
import { ListCell } from './list-cell';
import { RefreshControl } from './refresh-control';

interface PagedListProps<Item> {
  /** What `useOpenList` hands back, or the same made by hand. */
  list: ListView<Item>;
  renderItem: (item: Item) => ReactElement;
  columns?: number;
  /** Asks for the next page. It is called near the end, never while a page is on its way or after the last. */
  onNextPage?: () => void;
  /** How near, in heights of the list. */
  endDistance?: number;
  onRefresh?: () => void;
  header?: ReactElement;
  /** In place of the items while a first page is on its way. */
  skeleton?: ReactElement;
  /** In place of the items when there are none. A first page that did not come is told of by the list itself. */
  empty?: ReactElement;
  separator?: ComponentType;
}

/**
 * Every list that loads page by page: products, orders, transactions.
 *
 *   const list = useOpenList({ slice: rootSelector, paging: ordersList, load, reset });
 *   <PagedList list={list} renderItem={(order) => <OrderRow data={order} />} onNextPage={more} onRefresh={pull} />
 *
 * 1. In the slice, `pagedList` (core/base/paged-list) names the list's fields and gives its update functions.
 * 2. In the workflows, `endPage` says how a page went, and `pageWorkers` voids the pages that came too late.
 * 3. In the screen, `useOpenList` loads the list while the screen is in front, and this view draws it.
 *
 * Rows are recycled: a row that keeps state of its own needs the item's id as `key`. Product lists use `ProductList`.
 */
export function PagedList<Item extends { id: Id }>({
  list: { items, isLoading, isRefreshing, isPaging, isLast, hasFailed, reload },
  renderItem,
  columns = 1,
  onNextPage,
  endDistance = 0.5,
  onRefresh,
  header,
  skeleton,
  empty,
  separator,
}: PagedListProps<Item>) {
  const isStarting = isLoading || isRefreshing;
  const shown = isStarting ? [] : items;
  const isFocused = useIsFocused();
  // Another number of columns is another layout, which starts at its top. So are the first items: a list that was
  // emptied behind another screen had no size there, and would go on without one.
  const layout = `${columns} ${shown.length > 0}`;
  const place = useKeptPlace<Item>(layout);
  const nearEnd = () => {
    // Behind another screen a list has no height, and its end is always near.
    if (isFocused && !isPaging && !isLast && shown.length > 0) onNextPage?.();
  };
  return (
    <FlashList
      key={layout}
      {...place}
      data={shown}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => renderItem(item)}
      numColumns={columns}
      CellRendererComponent={ListCell}
      ItemSeparatorComponent={separator}
      // A new first page shows from its top, also where it holds an item that was in view.
      maintainVisibleContentPosition={{ disabled: true }}
      showsVerticalScrollIndicator={false}
      onEndReached={nearEnd}
      onEndReachedThreshold={endDistance}
      refreshControl={onRefresh && <RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />}
      ListHeaderComponent={header}
      ListEmptyComponent={
        isStarting ? (
          skeleton
        ) : (
          <View style={styles.empty}>{hasFailed && reload ? <FailureNote onRetry={reload} /> : empty}</View>
        )
      }
      ListFooterComponent={
        <View style={styles.footer}>{isPaging && <ActivityIndicator color={Colors.primaryColor} />}</View>
      }
    />
  );
}

/** A browser takes the size from a list that lies behind another screen, and its place with it. */
function useKeptPlace<Item>(layout: string) {
  const list = useRef<FlashListRef<Item>>(null);
  const place = useRef({ offset: 0, isLost: false });
  useEffect(() => {
    place.current = { offset: 0, isLost: false };
  }, [layout]);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (!place.current.isLost) place.current.offset = nativeEvent.contentOffset.y;
  };
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { offset, isLost } = place.current;
    place.current.isLost = nativeEvent.layout.height === 0;
    if (isLost && !place.current.isLost) list.current?.scrollToOffset({ offset, animated: false });
  };
  return { ref: list, onScroll, onLayout };
}

const styles = StyleSheet.create({
  empty: { justifyContent: 'center', minHeight: windowSize.height * 0.6 },
  // Keeps its height, so that the rows don't jump when a page comes.
  footer: { height: 56, justifyContent: 'center' },
});
