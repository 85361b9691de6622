import { useEffect, useEffectEvent, useImperativeHandle, type ComponentProps } from 'react';
import { AppState } from 'react-native';
import { useVideoPlayer, VideoView, type VideoPlayerStatus } from 'expo-video';
import type { VideoProps } from './video-props';

/** Plays a video without controls. */
export function Video({
  ref,
  source,
  paused,
  style,
  once = false,
  isStill = false,
  fit = 'contain',
  onBuffer,
  onLoad,
  onProgress,
  onEnd,
  onError,
}: VideoProps) {
  const player = useVideoPlayer(source, (created) => {
    created.loop = !once;
    if (onProgress) created.timeUpdateEventInterval = 1;
    if (isStill) created.bufferOptions = { preferredForwardBufferDuration: 1 };
  });
  useImperativeHandle(ref, () => ({
    seek: (moment) => {
      player.currentTime = moment;
    },
  }));
  useEffect(() => {
    if (paused) player.pause();
    else player.play();
    // Phones pause every video when the app goes to the background, and don't resume it.
    const changes = AppState.addEventListener('change', (state) => {
      if (state === 'active' && !paused) player.play();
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
