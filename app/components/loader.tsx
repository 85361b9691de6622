import { StyleSheet, View } from 'react-native';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Spinner } from './spinner';

interface LoaderProps {
  isVisible?: boolean;
  /** Also hides what is under the spinner. */
  backgroundVisible?: boolean;
}

/** Covers its parent while something loads, so that no tap gets through. Put it after the content. */
export function Loader({ isVisible = false, backgroundVisible = false }: LoaderProps) {
  if (!isVisible) return null;
  return (
    <View style={[styles.cover, backgroundVisible && styles.opaque]}>
      <Spinner size="large" />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...Mixins.indicator, zIndex: 1 },
  opaque: { backgroundColor: Colors.background },
});
