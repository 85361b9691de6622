import type { ReactNode } from 'react';
import Animated, { FadeInUp, FadeOutUp } from 'react-native-reanimated';

/** Fades in from above, and out again when the content is there. */
export const AnimatedSkeleton = ({ children }: { children: ReactNode }) => (
  <Animated.View entering={FadeInUp} exiting={FadeOutUp}>
    {children}
  </Animated.View>
);
