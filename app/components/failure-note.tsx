import { StyleSheet, View } from 'react-native';
import { Mixins } from '#/theme/mixins';
import { UButton } from './button';
import { ToldText } from './told-text';

interface FailureNoteProps {
  onRetry: () => void;
  /** A key of "validation", to say more than that something went wrong. */
  title?: string;
  /** Puts the button beside the text, where there is little height. */
  isLow?: boolean;
}

/** Says that something failed to load, in its place, and offers to try again. */
export const FailureNote = ({ onRetry, title = 'error', isLow = false }: FailureNoteProps) => (
  <View style={[styles.note, isLow && styles.lowNote]}>
    <ToldText
      role="alert"
      title={title}
      intlType="validation"
      size={16}
      textStyle={[styles.text, isLow && styles.lowText]}
    />
    <UButton
      outline
      title="try_again"
      buttonStyle={[styles.button, isLow && styles.lowButton]}
      onPress={onRetry}
    />
  </View>
);

const styles = StyleSheet.create({
  note: { ...Mixins.columnCenter, flex: 1, gap: 20, paddingVertical: 24, paddingHorizontal: 12 },
  lowNote: { flexDirection: 'row', gap: 12, paddingVertical: 0 },
  text: { textAlign: 'center' },
  lowText: { flexShrink: 1 },
  button: { minWidth: 180 },
  lowButton: { minWidth: 110 },
});
