import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { phaseFourSaved } from '#/core/session/walkthrough';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { LightStatusBar } from './status-bar';
import { T } from './text';

interface OverlayProps {
  phase: number;
  /** Shows the next step. */
  buttonNext: () => void;
  hideWalkThrough: () => void;
}

/** Darkens a screen during the walkthrough. A press anywhere shows the next step, "skip" ends the tour. */
export function Overlay({ phase, buttonNext, hideWalkThrough }: OverlayProps) {
  const t = useTranslation();
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.layer}>
      <LightStatusBar />
      <Pressable
        role="button"
        aria-label={t('next')}
        style={styles.shade}
        onPress={() => phaseFourSaved(phase, buttonNext)}
      />
      {/* Beside the shade, not in it, so that its press is its own. */}
      <Pressable
        role="button"
        hitSlop={12}
        style={[styles.skip, { top: top + 16 }]}
        onPress={hideWalkThrough}
      >
        <T title="skip" size={16} color={Colors.white} textStyle={styles.skipText} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  // The layer is twice as high as the screen, to cover the tab bar too.
  layer: { position: 'absolute', zIndex: 10, top: 0, start: 0, width: '100%', height: '200%' },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: Colors.black, opacity: 0.72 },
  skip: { position: 'absolute', end: 8, justifyContent: 'center', minHeight: 44, paddingHorizontal: 12 },
  skipText: { textTransform: 'capitalize' },
});
