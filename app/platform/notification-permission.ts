import { IosAuthorizationStatus, requestPermissionsAsync } from 'expo-notifications';

async function ask(): Promise<'granted' | 'denied' | 'blocked'> {
  // Expo asks, since Firebase's own question never shows on Android.
  const { granted, canAskAgain, ios } = await requestPermissionsAsync();
  if (granted || ios?.status === IosAuthorizationStatus.PROVISIONAL) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

let asked: ReturnType<typeof ask> | undefined;

/**
 * Asks the user, unless they have answered already. Two parts of the app ask during the first start, and share one
 * question: of two at once, Android drops the answer to the first, and whoever waits for it would wait for ever.
 */
export const requestNotificationPermission = () =>
  (asked ??= ask().finally(() => {
    asked = undefined;
  }));
