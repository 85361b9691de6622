import { useEffect, useEffectEvent } from 'react';
import { useNavigation } from '@react-navigation/native';

/** Runs `leave` when the screen is about to close: by going back, by a gesture or by a reset. It can't stop that. */
export function useLeaving(leave: () => void) {
  const navigation = useNavigation();
  const run = useEffectEvent(leave);
  useEffect(() => navigation.addListener('beforeRemove', () => run()), [navigation]);
}
