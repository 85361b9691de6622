import { useEffect, useEffectEvent } from 'react';
import { useNavigation } from '@react-navigation/native';

/** Runs when the screen is about to go: by a way back, a gesture or a reset. It holds none of them up. */
export function useLeaving(leave: () => void) {
  const navigation = useNavigation();
  const run = useEffectEvent(leave);
  useEffect(() => navigation.addListener('beforeRemove', () => run()), [navigation]);
}
