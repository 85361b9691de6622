import type { ReactNode } from 'react';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';

/** Fades in and out with its list, and springs to its new place. */
export const AnimatedCard = ({ children }: { children: ReactNode }) => (
  <Animated.View entering={FadeIn} exiting={FadeOut} layout={LinearTransition.springify()}>
    {children}
  </Animated.View>
);
