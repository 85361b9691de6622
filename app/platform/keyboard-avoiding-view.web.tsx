/** Browsers make room for their keyboard by themselves. */
export { View as KeyboardAvoidingPage, View as KeyboardAvoidingView } from 'react-native';
