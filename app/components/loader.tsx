import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

interface LoaderProps {
  isVisible?: boolean;
  /** Hides what is under the spinner, too. */
  backgroundVisible?: boolean;
}

/** Covers its parent, and takes the taps, while something loads. Place it behind the content. */
export function Loader({ isVisible = false, backgroundVisible = false }: LoaderProps) {
  if (!isVisible) return null;
  return (
    <View style={[styles.cover, backgroundVisible && styles.opaque]}>
      <ActivityIndicator size="large" color={Colors.primaryColor} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...Mixins.indicator, zIndex: 1 },
  opaque: { backgroundColor: Colors.background },
});
