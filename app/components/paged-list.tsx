import { useEffect, useRef, type ComponentType, type ReactElement } from 'react';
import {
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import type { ListView } from '#/core/base/paged-list';
import { showFlashMessage } from '#/core/flash-messages';
import type { Id } from '#/core/records';
import { useWindowSize } from '#/platform/window-size';
import { UButton } from './button';
import { FailureNote } from './failure-note';
import { ListCell } from './list-cell';
import { RefreshControl } from './refresh-control';
import { Spinner } from './spinner';

interface PagedListProps<Item> {
  /** What `useOpenList` hands back, or the same made by hand. */
  list: ListView<Item>;
  renderItem: (item: Item) => ReactElement;
  columns?: number;
  /** Asks for the next page. It is called near the end, never while a page is on its way or after the last. */
  onNextPage?: () => void;
  /** How near the end that is, in heights of the list. */
  endDistance?: number;
  onRefresh?: () => void;
  header?: ReactElement;
  /** Shown instead of the items while the first page is loading. */
  skeleton?: ReactElement;
  /** Shown when there are no items. If the first page failed, the list itself says so. */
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
  const hasOldItems = hasFailed && items.length > 0;
  const pull = useToldPull(isStarting || isPaging, hasOldItems, onRefresh);
  const shown = isStarting ? [] : items;
  const isFocused = useIsFocused();
  const { height } = useWindowSize();
  // The list is drawn anew, from its top, for another number of columns, and when its first items come. A list that was
  // emptied behind another screen would otherwise keep a height of 0.
  const layout = `${columns} ${shown.length > 0}`;
  const place = useKeptPlace<Item>(layout);
  const nearEnd = () => {
    // Behind another screen a list has no height, so its end always seems near. And it stays near when a page has failed:
    // the list would ask for that page without end.
    if (isFocused && !isPaging && !isLast && !hasFailed && shown.length > 0) onNextPage?.();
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
      // A new first page shows from its top. The list would otherwise scroll to an item that was in view before.
      maintainVisibleContentPosition={{ disabled: true }}
      showsVerticalScrollIndicator={false}
      onEndReached={nearEnd}
      onEndReachedThreshold={endDistance}
      refreshControl={pull && <RefreshControl refreshing={isRefreshing} onRefresh={pull} />}
      ListHeaderComponent={header}
      ListEmptyComponent={
        isStarting ? (
          skeleton
        ) : (
          <View style={[styles.empty, { minHeight: height * 0.6 }]}>
            {hasFailed && reload ? <FailureNote onRetry={reload} /> : empty}
          </View>
        )
      }
      ListFooterComponent={
        <View style={styles.footer}>
          {isPaging && <Spinner />}
          {hasOldItems && !isPaging && !isLast && onNextPage && (
            <UButton outline title="try_again" buttonStyle={styles.again} onPress={onNextPage} />
          )}
        </View>
      }
    />
  );
}

/** The items of before stay when a pulled list can't be loaded, so a message tells whoever has pulled it. */
function useToldPull(isBusy: boolean, hasOldItems: boolean, onRefresh?: () => void) {
  const isPulled = useRef(false);
  useEffect(() => {
    if (isBusy || !isPulled.current) return;
    isPulled.current = false;
    if (hasOldItems) showFlashMessage({ type: 'danger', message: 'error', ns: 'validation' });
  }, [isBusy, hasOldItems]);
  return (
    onRefresh &&
    (() => {
      isPulled.current = true;
      onRefresh();
    })
  );
}

/**
 * Scrolls a list back to where it was. Behind another screen it has no size in a browser, and loses its place. In a window
 * of another width its rows have other heights.
 */
function useKeptPlace<Item>(layout: string) {
  const list = useRef<FlashListRef<Item>>(null);
  const place = useRef({ offset: 0, first: 0, width: 0, isLost: false });
  useEffect(() => {
    Object.assign(place.current, { offset: 0, first: 0, isLost: false });
  }, [layout]);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (place.current.isLost) return;
    place.current.offset = nativeEvent.contentOffset.y;
    place.current.first = list.current?.getFirstVisibleIndex() ?? 0;
  };
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height, width } = nativeEvent.layout;
    const { offset, first, isLost, width: before } = place.current;
    place.current.isLost = height === 0;
    if (height === 0) return;
    place.current.width = width;
    if (first > 0 && width !== before) {
      const view = list.current;
      const back = () => view?.scrollToIndex({ index: first, animated: false });
      // Once it is there, the rows above it take their new heights and push it away.
      void back()?.then(back);
    } else if (isLost) list.current?.scrollToOffset({ offset, animated: false });
  };
  return { ref: list, onScroll, onLayout };
}

const styles = StyleSheet.create({
  empty: { justifyContent: 'center' },
  // The footer always has this height, so that the rows don't jump when a page comes.
  footer: { height: 56, justifyContent: 'center' },
  again: { alignSelf: 'center', minWidth: 180, height: 44 },
});
