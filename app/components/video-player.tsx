import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslation } from '#/i18n/use-translation';
import { Video } from '#/platform/video';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { PlayVideoSVGIcon } from './player-icons';
import { Spinner } from './spinner';

interface VideoPlayerProps {
  /** The address of the video. Without one, nothing shows. */
  videoURL?: string | null;
  source: { uri: string };
  /** Whether the video is paused. The caller keeps this. */
  videoState: boolean;
  /** Called with true to pause the video, with false to play it. */
  playControl: (pause: boolean) => void;
}

/** Plays a video over and over. A tap pauses it, and a tap on the mark above it resumes it. */
export function VideoPlayer({ videoURL, ...rest }: VideoPlayerProps) {
  return videoURL ? <Player {...rest} /> : null;
}

/** The spinner waits so many milliseconds: at each new round the player reports a short moment of loading. */
const spinnerDelay = 300;

function useLoading() {
  const [loading, setLoading] = useState(true);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const onBuffer = (waiting: boolean) => {
    clearTimeout(timer.current);
    if (waiting) timer.current = setTimeout(() => setLoading(true), spinnerDelay);
    else setLoading(false);
  };
  return { loading, onBuffer };
}

function Player({ source, videoState: paused, playControl }: Omit<VideoPlayerProps, 'videoURL'>) {
  const t = useTranslation();
  const { loading, onBuffer } = useLoading();
  return (
    <View style={styles.player}>
      <Video source={source} paused={paused} style={styles.video} onBuffer={onBuffer} />
      {(loading || paused) && (
        <View style={styles.cover}>
          {loading && <Spinner size="large" color="#0000ff" style={paused && styles.underPlayMark} />}
        </View>
      )}
      {/* One button for both, so that the keyboard's focus stays on it. */}
      <Pressable
        role="button"
        aria-label={t(paused ? 'play_video' : 'pause_video')}
        disabled={loading && !paused}
        style={paused ? styles.playArea : styles.pauseArea}
        onPress={() => playControl(!paused)}
      >
        {paused && <PlayVideoSVGIcon width={30} height={30} />}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  player: { ...Mixins.columnCenter, width: '100%', height: '100%', backgroundColor: Colors.black },
  video: { width: '100%', height: '100%' },
  cover: { ...Mixins.indicator, backgroundColor: '#00000098' },
  underPlayMark: { marginTop: 80 },
  pauseArea: { position: 'absolute', top: 0, bottom: 0, start: 0, end: 0 },
  // The button reaches 60 points beyond its mark on every side.
  playArea: { position: 'absolute', padding: 60 },
});
