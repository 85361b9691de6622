import { IosAuthorizationStatus, requestPermissionsAsync } from 'expo-notifications';
import { sharedQuestion } from './shared-question';

async function ask(): Promise<'granted' | 'denied' | 'blocked'> {
  // Expo asks, since Firebase's own question never shows on Android.
  const { granted, canAskAgain, ios } = await requestPermissionsAsync();
  if (granted || ios?.status === IosAuthorizationStatus.PROVISIONAL) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

/**
 * Asks the user, unless they have answered already. Two parts of the app ask during the first start: of two questions at
 * once, Android drops the answer to the first, and whoever waits for it would wait for ever.
 */
export const requestNotificationPermission = sharedQuestion(ask);
