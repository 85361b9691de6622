import { StyleSheet, View } from 'react-native';
import { Mixins } from '#/theme/mixins';
import { UButton } from './button';
import { ToldText } from './told-text';

interface FailureNoteProps {
  onRetry: () => void;
  /** A key of "validation", to say more than that something went wrong. */
  title?: string;
}

/** Says that something failed to load, in its place, and offers to try again. */
export const FailureNote = ({ onRetry, title = 'error' }: FailureNoteProps) => (
  <View style={styles.note}>
    <ToldText role="alert" title={title} intlType="validation" size={16} textStyle={styles.text} />
    <UButton outline title="try_again" buttonStyle={styles.button} onPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  note: { ...Mixins.columnCenter, flex: 1, gap: 20, paddingVertical: 24, paddingHorizontal: 12 },
  text: { textAlign: 'center' },
  button: { minWidth: 180 },
});
