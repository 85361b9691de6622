import { deleteToken, getMessaging, getToken } from '@react-native-firebase/messaging';

/** The token under which push messages reach this device; none where messaging is not set up. */
export const readPushToken = (): Promise<string | null> => getToken(getMessaging());

export const deletePushToken = (): Promise<void> => deleteToken(getMessaging());
