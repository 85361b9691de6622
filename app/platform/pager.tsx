import { Children } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import PagerView from 'react-native-pager-view';
import type { PagerProps } from './pager-props';

/** Pages that lie side by side, in reading order, and are swiped one at a time. */
export function Pager({ children, initialPage = 0, onPageSelected, style }: PagerProps) {
  return (
    // Around the pager, so that it stands back from a pinch on one of its pages.
    <GestureHandlerRootView style={style}>
      <PagerView
        initialPage={initialPage}
        style={styles.fill}
        onPageSelected={({ nativeEvent }) => onPageSelected?.(nativeEvent.position)}
      >
        {Children.toArray(children).map((page, index) => (
          <View key={index}>{page}</View>
        ))}
      </PagerView>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
