import { useEffect, useEffectEvent, useImperativeHandle, type ComponentProps } from 'react';
import { AppState, Platform } from 'react-native';
import {
  setVideoCacheSizeAsync,
  useVideoPlayer,
  VideoView,
  type VideoPlayer,
  type VideoPlayerStatus,
} from 'expo-video';
import type { VideoProps } from './video-props';

/**
 * Android loads a video anew for each of its rounds, unless it is kept on the disk. iPhones go back in what they have loaded.
 * From the disk, they would refuse to play what the media server doesn't call a video.
 */
const isKept = (uri: string) => Platform.OS === 'android' && uri.startsWith('http');

/** How much of the disk videos may take, in bytes. The package would take five times as much. */
const mostKept = 200_000_000;
let hasLimit = Platform.OS !== 'android';
async function limitDisk() {
  if (hasLimit) return;
  try {
    await setVideoCacheSizeAsync(mostKept);
    hasLimit = true;
  } catch {
    // Another player is open, so this has to wait until that one closes.
  }
}

/** Until somebody plays a video, its first picture is enough. Then the phone loads ahead as it sees fit. */
const firstPicture = { preferredForwardBufferDuration: 1 };
function play(player: VideoPlayer) {
  player.bufferOptions = {};
  player.play();
}

/** Plays a video without controls. */
export function Video({
  ref,
  source,
  paused,
  style,
  once = false,
  fit = 'contain',
  onBuffer,
  onLoad,
  onProgress,
  onEnd,
  onError,
}: VideoProps) {
  const player = useVideoPlayer({ ...source, useCaching: isKept(source.uri) }, (created) => {
    created.loop = !once;
    if (onProgress) created.timeUpdateEventInterval = 1;
    created.bufferOptions = firstPicture;
  });
  useEffect(() => () => void setTimeout(limitDisk, 1000), []);
  useImperativeHandle(ref, () => ({
    seek: (moment) => {
      player.currentTime = moment;
    },
  }));
  useEffect(() => {
    if (paused) player.pause();
    else play(player);
    // Phones pause every video when the app goes to the background, and don't resume it.
    const changes = AppState.addEventListener('change', (state) => {
      if (state === 'active' && !paused) play(player);
    });
    return () => changes.remove();
  }, [player, paused]);

  const report = useEffectEvent((status: VideoPlayerStatus) => {
    onBuffer?.(status === 'idle' || status === 'loading');
    if (status === 'readyToPlay') onLoad?.(player.duration);
    if (status === 'error') onError?.();
  });
  const progress = useEffectEvent((moment: number) => onProgress?.(moment));
  const end = useEffectEvent(() => onEnd?.());
  useEffect(() => {
    report(player.status);
    const listeners = [
      player.addListener('statusChange', ({ status }) => report(status)),
      player.addListener('timeUpdate', ({ currentTime }) => progress(currentTime)),
      player.addListener('playToEnd', () => end()),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, [player]);
  return (
    <VideoView
      // The package's types for phones and for browsers differ here.
      player={player as ComponentProps<typeof VideoView>['player']}
      style={style}
      contentFit={fit}
      nativeControls={false}
      fullscreenOptions={{ enable: true, orientation: 'portrait' }}
    />
  );
}
