import { KeyboardAvoidingView as AvoidingView } from 'react-native-keyboard-controller';
import type { ViewProps } from 'react-native';

/** Ends above the keyboard, wherever on the screen it begins. For a page with a field at its foot. */
export const KeyboardAvoidingView = (props: ViewProps) => (
  <AvoidingView behavior="padding" automaticOffset {...props} />
);
