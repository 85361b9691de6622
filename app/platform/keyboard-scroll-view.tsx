/** Keeps the focused field above the keyboard. `KeyboardProvider` stands once around the app. */
export { KeyboardAwareScrollView, KeyboardProvider } from 'react-native-keyboard-controller';
