import { useEffect, useEffectEvent, useRef } from 'react';
import { useNavigation } from '@react-navigation/native';

/**
 * Runs `leave` once when the screen closes: by going back, by a gesture or by a reset. It can't stop that. A link that leads
 * to another page of the same stack closes the screen unannounced: `leave` then runs once it is gone.
 */
export function useLeaving(leave: () => void) {
  const navigation = useNavigation();
  const hasLeft = useRef(false);
  const run = useEffectEvent(() => {
    hasLeft.current = true;
    leave();
  });
  useEffect(() => navigation.addListener('beforeRemove', () => run()), [navigation]);
  useEffect(
    () => () => {
      if (!hasLeft.current) run();
    },
    [],
  );
}
