import { StyleSheet, View } from 'react-native';
import { Mixins } from '#/theme/mixins';
import { UButton } from './button';
import { T } from './text';

interface RetryProps {
  onRetry: () => void;
}

/** Stands where something should have loaded. */
export const FailureNote = (retry: RetryProps) => (
  <View style={styles.note}>
    <T title="error" intlType="validation" size={16} textStyle={styles.text} />
    <RetryButton {...retry} />
  </View>
);

export const RetryButton = ({ onRetry }: RetryProps) => (
  <UButton outline title="try_again" buttonStyle={styles.button} onPress={onRetry} />
);

const styles = StyleSheet.create({
  note: { ...Mixins.columnCenter, flex: 1, gap: 20, padding: 24 },
  text: { textAlign: 'center' },
  button: { alignSelf: 'center', minWidth: 180 },
});
