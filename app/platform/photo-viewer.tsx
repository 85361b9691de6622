import { StyleSheet, useWindowDimensions } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Gallery } from 'react-native-zoom-toolkit';
import { isRTL } from './direction';
import type { PhotoViewerProps } from './photo-viewer-props';
import { Picture } from './picture';

/** Whole photos side by side. Two fingers or a double tap zoom them. */
export function PhotoViewer({ photos, initialPage, onPageSelected }: PhotoViewerProps) {
  const { width, height } = useWindowDimensions();
  return (
    <GestureHandlerRootView style={styles.fill}>
      <Gallery
        data={photos}
        initialIndex={initialPage}
        rtl={isRTL()}
        // A tap near an edge would turn the page, which nobody expects of a photo.
        tapOnEdgeToItem={false}
        renderItem={(photo) => <Picture source={photo} resizeMode="contain" style={{ width, height }} />}
        onIndexChange={onPageSelected}
      />
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
