import { AppState } from 'react-native';

/** Waits until the app is in front, which it isn't either while the system shows a question of its own. */
export const inFront = () =>
  new Promise<void>((resolve) => {
    if (AppState.currentState === 'active') return resolve();
    const changes = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      changes.remove();
      resolve();
    });
  });
