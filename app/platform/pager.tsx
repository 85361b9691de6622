import { Children, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import PagerView from 'react-native-pager-view';
import type { PagerProps } from './pager-props';

/** Pages that lie side by side, in reading order, and are swiped one at a time. */
export function Pager({ ref, children, initialPage = 0, onPageSelected, style }: PagerProps) {
  const pager = useRef<PagerView>(null);
  useImperativeHandle(ref, () => ({ turnTo: (page) => pager.current?.setPage(page) }), []);
  return (
    <PagerView
      ref={pager}
      initialPage={initialPage}
      style={style}
      onPageSelected={({ nativeEvent }) => onPageSelected?.(nativeEvent.position)}
    >
      {Children.toArray(children).map((page, index) => (
        <View key={index}>{page}</View>
      ))}
    </PagerView>
  );
}
