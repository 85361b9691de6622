import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { Container, T } from '#/components/basic';
import { SingleImageViewer } from '#/components/composite';
import { LightStatusBar } from '#/components/status-bar';
import { navigateBack } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import { useTranslation } from '#/i18n/use-translation';
import { PhotoViewer } from '#/platform/photo-viewer';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

/** Pictures on the whole screen. */
export default function ImageViewerScreen() {
  const t = useTranslation();
  const {
    images = [],
    index = 0,
    singleImage,
  } = useRoute<RouteProp<MainRoutes, 'ImageViewerScreen'>>().params;
  const [page, setPage] = useState(index);
  return (
    <Container safeEdgesTop safeEdgesBottom containerStyle={styles.page}>
      <LightStatusBar />
      {images.length > 0 && (
        <>
          <PhotoViewer photos={images} initialPage={index} onPageSelected={setPage} />
          <View style={styles.counter}>
            <T
              isPlain
              title={`${page + 1} / ${images.length}`}
              color={Colors.white}
              textStyle={styles.count}
            />
          </View>
        </>
      )}
      {singleImage ? <SingleImageViewer singleImage={singleImage} /> : null}
      <Pressable role="button" aria-label={t('close')} style={styles.close} onPress={navigateBack}>
        <Ionicons name="close" size={30} color={Colors.white} />
      </Pressable>
    </Container>
  );
}

/** Readable on black, and on a bright photo that fills the screen. */
const ground = '#00000080';
const styles = StyleSheet.create({
  page: { paddingTop: 0, paddingBottom: 0, backgroundColor: Colors.black },
  // As high as the close button beside it.
  counter: {
    ...Mixins.columnCenter,
    position: 'absolute',
    top: 13,
    start: 0,
    end: 0,
    height: 44,
    pointerEvents: 'none',
  },
  count: { paddingVertical: 4, paddingHorizontal: 12, borderRadius: 14, backgroundColor: ground },
  close: { position: 'absolute', top: 13, end: 13, padding: 7, borderRadius: 22, backgroundColor: ground },
});
