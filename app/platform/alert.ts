import { Alert, type AlertButton } from 'react-native';

/** The device's own alert. With `cancelable` it can also be left unanswered, where the device has that. */
export const showAlert = (
  title: string,
  message: string,
  buttons: AlertButton[],
  options?: { cancelable?: boolean },
) => Alert.alert(title, message, buttons, options);
