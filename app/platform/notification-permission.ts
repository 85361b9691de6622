import { IosAuthorizationStatus, requestPermissionsAsync } from 'expo-notifications';

async function ask(): Promise<'granted' | 'denied' | 'blocked'> {
  // Firebase's own question never shows on Android.
  const { granted, canAskAgain, ios } = await requestPermissionsAsync();
  if (granted || ios?.status === IosAuthorizationStatus.PROVISIONAL) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

let asked: ReturnType<typeof ask> | undefined;

/**
 * Asks where the user has not answered yet. Two parts of the first start ask at once: Android drops the answer to the
 * earlier one of two questions, and would leave it waiting, with every later question behind it.
 */
export const requestNotificationPermission = () =>
  (asked ??= ask().finally(() => {
    asked = undefined;
  }));
