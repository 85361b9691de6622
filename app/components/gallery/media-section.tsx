import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedLoader } from '#/components/animated-loader';
import { AttachedPhotos } from '#/components/attached-photos';
import { Avatar } from '#/components/avatar';
import { ItemSpecsLoader } from '#/components/content-loader';
import { UImage } from '#/components/image';
import { ImageButton } from '#/components/image-button';
import { ImageButtonWithLoader } from '#/components/image-button-with-loader';
import { ImageWithLoader } from '#/components/image-with-loader';
import { ListCardCheckBox } from '#/components/list-card-check-box';
import { Loader } from '#/components/loader';
import { PhotoRowsSkeleton } from '#/components/photo-rows-skeleton';
import {
  BackArrowSVGIcon,
  FullScreenPlayerSVGIcon,
  PauseVideoSVGIcon,
  PlaybackSpeetSVGIcon,
  PlayVideoSVGIcon,
} from '#/components/player-icons';
import { ProductImageOptimized } from '#/components/product-image-optimized';
import { SingleImageViewer } from '#/components/single-image-viewer';
import { Skeleton } from '#/components/skeleton';
import { Spinner } from '#/components/spinner';
import { StatusAnimation } from '#/components/status-animation';
import { T } from '#/components/text';
import { VideoPlayer } from '#/components/video-player';
import { Colors } from '#/theme/colors';
import { Images } from '#/theme/images';
import { Mixins } from '#/theme/mixins';
import { recordVideo } from './record-video';
import { Sample } from './sample';

const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 30"><rect width="40" height="30" fill="#fc9"/><circle cx="20" cy="15" r="9" fill="#4736BF"/></svg>`;
const photo = `data:image/svg+xml,${encodeURIComponent(drawing)}`;
const broken = '/kit/no-such-photo.jpg';
/** An address at which nobody ever answers, to show what waits. */
const silent = 'http://192.0.2.1/photo.jpg';

function Box({ children }: { children: ReactNode }) {
  return <View style={styles.box}>{children}</View>;
}

function Pictures() {
  return (
    <>
      <Sample name="Image: cover, contain, tinted, broken">
        <View style={styles.row}>
          <UImage source={photo} style={styles.box} alt="A ball" />
          <UImage source={{ uri: photo }} resizeMode="contain" style={styles.box} />
          <UImage source={Images.HomeIcon} tintColor={Colors.primaryColor} style={styles.box} />
          <UImage source={broken} style={styles.box} />
        </View>
      </Sample>
      <Sample name="ProductImageOptimized: no thumbnail, no address">
        <View style={styles.row}>
          <ProductImageOptimized url={photo} isThumb useFallback style={styles.box} />
          <ProductImageOptimized style={styles.box} />
        </View>
      </Sample>
      <Sample name="Avatar: with picture, with name, with neither">
        <View style={styles.row}>
          <Avatar picture={photo} size={60} />
          <Avatar name="نورة" size={60} />
          <Avatar size={60} />
        </View>
      </Sample>
      <Sample name="ImageWithLoader: loaded, loading, broken, no address">
        <View style={styles.row}>
          {[photo, silent, broken, undefined].map((url, index) => (
            <Box key={index}>
              <ImageWithLoader url={url} style={styles.fill} />
            </Box>
          ))}
        </View>
      </Sample>
    </>
  );
}

function Tiles() {
  const [presses, setPresses] = useState({ image: 0, cross: 0 });
  const tile = {
    onImagePress: () => setPresses({ ...presses, image: presses.image + 1 }),
    onCrossPress: () => setPresses({ ...presses, cross: presses.cross + 1 }),
  };
  return (
    <>
      <View style={styles.row}>
        <ImageButton {...tile} source={photo} />
        <ImageButton {...tile} source={photo} video />
        <ImageButton
          {...tile}
          source={photo}
          imageButtonStyle={{ width: 100, height: 100 }}
          crossButtonStyle={Mixins.circle(20, Colors.background)}
          crossSize={18}
        />
        <ImageButtonWithLoader
          {...tile}
          source={photo}
          video
          imageButtonStyle={{ width: 100, height: 100 }}
        />
        <ImageButtonWithLoader {...tile} source={silent} imageButtonStyle={{ width: 100, height: 100 }} />
      </View>
      <T title={`${presses.image} picture, ${presses.cross} cross`} isPlain />
    </>
  );
}

function Loaders() {
  return (
    <>
      <Sample name="Loader: over content, with background">
        <View style={styles.row}>
          {[false, true].map((backgroundVisible) => (
            <View key={String(backgroundVisible)} style={styles.page}>
              <T title="welcome" />
              <Loader isVisible backgroundVisible={backgroundVisible} />
            </View>
          ))}
        </View>
      </Sample>
      <Sample name="Spinner; StatusAnimation: loading, success, failure">
        <View style={styles.row}>
          <Spinner />
          {(['loading', 'success', 'failure'] as const).map((status) => (
            <StatusAnimation key={status} status={status} />
          ))}
        </View>
      </Sample>
      <Sample name="AnimatedLoader">
        <View style={styles.page}>
          <AnimatedLoader size="large" color={Colors.primaryColor} />
        </View>
      </Sample>
      <Sample name="Skeleton, ItemSpecsLoader">
        <Skeleton
          width={340}
          height={120}
          backgroundColor={Colors.mediumGrey}
          foregroundColor={Colors.lightGrey}
          shapes={[
            { x: 0, y: 0, width: 100, height: 100, radius: 50 },
            { x: 120, y: 10, width: 200, height: 12, radius: 6 },
            { x: 120, y: 40, width: 140, height: 12, radius: 6 },
          ]}
        />
        <ItemSpecsLoader width={340} height={90} />
      </Sample>
      <Sample name="PhotoRowsSkeleton">
        <View style={styles.video}>
          <PhotoRowsSkeleton />
        </View>
      </Sample>
      <Sample name="ListCardCheckBox">
        <ListCardCheckBox title="select_category" selected />
        <ListCardCheckBox title="select_category" />
      </Sample>
    </>
  );
}

function Videos() {
  const [uri, setUri] = useState('');
  const [paused, setPaused] = useState(true);
  useEffect(() => {
    void recordVideo().then(setUri);
  }, []);
  return (
    <>
      <View style={styles.video}>
        <VideoPlayer videoURL={uri} source={{ uri }} videoState={paused} playControl={setPaused} />
      </View>
      <View style={styles.video}>
        <VideoPlayer videoURL={silent} source={{ uri: silent }} videoState playControl={() => {}} />
      </View>
      <View style={[styles.row, { backgroundColor: Colors.videoPlayerbackground }]}>
        <PlayVideoSVGIcon />
        <PauseVideoSVGIcon />
        <BackArrowSVGIcon />
        <FullScreenPlayerSVGIcon />
        <PlaybackSpeetSVGIcon />
      </View>
    </>
  );
}

export default function MediaSection() {
  return (
    <>
      <Pictures />
      <Sample name="ImageButton, ImageButtonWithLoader">
        <Tiles />
      </Sample>
      <Sample name="AttachedPhotos">
        <AttachedPhotos photos={[{ uri: photo }, { uri: broken }]} onRemove={() => {}} />
      </Sample>
      <Sample name="SingleImageViewer">
        <View style={styles.video}>
          <SingleImageViewer singleImage={photo} />
        </View>
      </Sample>
      <Loaders />
      <Sample name="VideoPlayer: ready, waiting">
        <Videos />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  box: { width: 80, height: 80, backgroundColor: Colors.lightGrey },
  fill: { width: '100%', height: '100%' },
  page: { width: 160, height: 120, backgroundColor: Colors.lightGrey },
  video: { height: 240, marginBottom: 10, overflow: 'hidden' },
});
