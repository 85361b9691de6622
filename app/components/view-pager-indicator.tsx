import { StyleSheet, View } from 'react-native';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

interface ViewPagerIndicatorProps {
  count: number;
  currentImageIndex: number;
}

/** A dot for each page, over the bottom of the pager. */
export function ViewPagerIndicator({ count, currentImageIndex }: ViewPagerIndicatorProps) {
  return (
    <View style={styles.row}>
      {Array.from({ length: count }, (_, index) => (
        <View key={index} style={[styles.dot, index === currentImageIndex && styles.currentDot]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    ...Mixins.rowCenter,
    position: 'absolute',
    bottom: 10,
    start: 0,
    end: 0,
    padding: 20,
    // The pictures below the dots can be swiped and pressed.
    pointerEvents: 'none',
  },
  dot: {
    ...Mixins.circle(8, Colors.disabledGrey),
    marginEnd: 8,
    // The shadow keeps the dots visible on bright pictures.
    boxShadow: '0 0 3px rgba(0, 0, 0, 0.5)',
  },
  currentDot: Mixins.circle(10, Colors.primaryColor),
});
