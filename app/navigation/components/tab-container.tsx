import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { sellMiddle, sellSize } from '#/navigation/tab-bar-layout';

interface TabContainerProps {
  children: ReactNode;
  /** The bar's ground is left out then. */
  walkthroughShown: boolean;
}

/** Lies over the bottom of the tabs: a white bar that swells around the sell button, and on it whatever is given. */
export function TabContainer({ children, walkthroughShown }: TabContainerProps) {
  return (
    <View style={styles.container}>
      {!walkthroughShown && (
        <View style={StyleSheet.absoluteFill}>
          <View style={[styles.swell, styles.shadow]} />
          <View style={[styles.bar, styles.shadow]} />
          {/* Once more over the bar's edge, whose shadow would cut the shape in two. */}
          <View style={styles.swell} />
        </View>
      )}
      {children}
    </View>
  );
}

const swellSize = sellSize + moderateScale(16);
const styles = StyleSheet.create({
  container: { position: 'absolute', bottom: 0, start: 0, end: 0 },
  bar: {
    ...StyleSheet.absoluteFill,
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
    backgroundColor: Colors.background,
  },
  swell: {
    ...Mixins.circle(swellSize, Colors.background),
    position: 'absolute',
    top: sellMiddle - swellSize / 2,
    alignSelf: 'center',
  },
  shadow: { boxShadow: '0 -2px 14px rgba(6, 40, 69, 0.09)' },
});
