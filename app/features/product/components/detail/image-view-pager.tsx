import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ProductImageOptimized, VideoPlayer } from '#/components/basic';
import { ViewPagerIndicator } from '#/components/composite';
import { navigate } from '#/core/navigation/navigation-service';
import { useTranslation } from '#/i18n/use-translation';
import { Pager } from '#/platform/pager';
import { PinchArea, PinchView } from '#/platform/pinch-view';
import { useWindowSize } from '#/platform/window-size';

interface ImageViewPagerProps {
  images: string[];
  /** The page shown first. */
  imageIndex?: number;
  pagerContainerStyle?: StyleProp<ViewStyle>;
  /** Shows whole photos, and opens none of them. */
  imageScreen?: boolean;
  /** Adds a page behind the photos. */
  videoURL?: string | null;
  /** Asks the owner for a pause with true, for playback with false. */
  playControl?: (pause: boolean) => void;
  /** True while the video is paused. */
  videoState?: boolean;
  activePinching?: boolean;
}

/** A product's photos, and behind them its video. */
export function ImageViewPager({
  images,
  imageIndex = 0,
  pagerContainerStyle,
  imageScreen = false,
  videoURL,
  playControl = () => undefined,
  videoState = true,
  activePinching,
}: ImageViewPagerProps) {
  const t = useTranslation();
  const [page, setPage] = useState(imageIndex);
  const { width, height } = useWindowSize();
  // In a window that isn't as slim as a phone, photos of their full height would leave no room for the price.
  const mostHeight = height < width * 1.7 ? height * 0.6 : Infinity;
  // Phones load a video as soon as its player is there, so it waits until the user comes near.
  const [nearsVideo, setNearsVideo] = useState(false);
  if (!nearsVideo && page >= images.length - 1) setNearsVideo(true);

  const onImagePress = (index: number) => {
    navigate('ImageViewerScreen', { images, index, videoURL: videoURL ?? undefined });
  };
  return (
    <PinchArea style={{ height: Math.min((width * 529) / 441, mostHeight) }}>
      <Pager initialPage={imageIndex} style={[styles.fill, pagerContainerStyle]} onPageSelected={setPage}>
        {images.map((image, index) => (
          <PinchView
            key={index}
            keepsBrokenPinch
            enabled={activePinching}
            label={`${t('view')} ${index + 1} / ${images.length}`}
            onPress={imageScreen ? undefined : () => onImagePress(index)}
          >
            <ProductImageOptimized
              url={image}
              isResize
              useFallback
              resizeMode={imageScreen ? 'contain' : 'cover'}
              style={styles.fill}
            />
          </PinchView>
        ))}
        {videoURL ? (
          <View key="video" style={styles.fill}>
            {nearsVideo && (
              <VideoPlayer
                videoURL={videoURL}
                source={{ uri: videoURL }}
                videoState={videoState}
                playControl={playControl}
              />
            )}
          </View>
        ) : null}
      </Pager>
      <ViewPagerIndicator count={images.length + (videoURL ? 1 : 0)} currentImageIndex={page} />
    </PinchArea>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
