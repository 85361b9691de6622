import { useState } from 'react';
import { StyleSheet, type LayoutRectangle } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Gallery } from 'react-native-zoom-toolkit';
import { isRTL } from './direction';
import type { PhotoViewerProps } from './photo-viewer-props';
import { Picture } from './picture';

/** Whole photos side by side. Two fingers or a double tap zoom them. */
export function PhotoViewer({ photos, initialPage, onPageSelected }: PhotoViewerProps) {
  // The gallery needs photos of its own size. It would let the user move a larger one about before it is zoomed.
  const [size, setSize] = useState<Pick<LayoutRectangle, 'width' | 'height'>>();
  return (
    <GestureHandlerRootView
      style={styles.fill}
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
    >
      {size && (
        <Gallery
          data={photos}
          initialIndex={initialPage}
          rtl={isRTL()}
          // A double tap goes all the way. The package's six times would show little more than single points.
          maxScale={3}
          // A tap near an edge would turn the page, which nobody expects of a photo.
          tapOnEdgeToItem={false}
          renderItem={(photo) => <Picture source={photo} resizeMode="contain" style={size} />}
          onIndexChange={onPageSelected}
        />
      )}
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
