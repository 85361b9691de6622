import type { ReactNode } from 'react';
import Animated, { LinearTransition, SlideInRight, SlideOutRight } from 'react-native-reanimated';

/** Slides in after the card before it and out when it leaves the list, in which the others then move up. */
export const AnimatedAddress = ({ index, children }: { index: number; children: ReactNode }) => (
  <Animated.View
    entering={SlideInRight.delay(index * 100)}
    exiting={SlideOutRight}
    layout={LinearTransition.springify()}
  >
    {children}
  </Animated.View>
);
