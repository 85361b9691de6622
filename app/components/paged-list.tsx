import type { ComponentType, ReactElement } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { FlashList } from '@shopify/flash-list';
import type { ListView } from '#/core/base/paged-list';
import type { Id } from '#/core/records';
import { Colors } from '#/theme/colors';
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
  /** In place of the items while the first page is on its way. */
  skeleton?: ReactElement;
  /** In place of the items when there are none. */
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
  list: { items, isLoading, isRefreshing, isPaging, isLast },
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
  const isBusy = isLoading || isRefreshing || isPaging;
  const isEmpty = items.length === 0;
  const nearEnd = () => {
    if (!isBusy && !isLast && !isEmpty) onNextPage?.();
  };
  return (
    <FlashList
      // Another number of columns is another layout, which starts at its top.
      key={columns}
      data={items}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => renderItem(item)}
      numColumns={columns}
      CellRendererComponent={ListCell}
      ItemSeparatorComponent={separator}
      showsVerticalScrollIndicator={false}
      onEndReached={nearEnd}
      onEndReachedThreshold={endDistance}
      refreshControl={
        onRefresh && <RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />
      }
      ListHeaderComponent={header}
      ListEmptyComponent={isLoading ? skeleton : isRefreshing ? undefined : empty}
      ListFooterComponent={
        <View style={styles.footer}>
          {isPaging && <ActivityIndicator color={Colors.primaryColor} />}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  // Keeps its height, so that the rows don't jump when a page comes.
  footer: { height: 56, justifyContent: 'center' },
});
