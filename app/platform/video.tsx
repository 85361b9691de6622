import { useEffect, type ComponentProps } from 'react';
import { AppState } from 'react-native';
import { useVideoPlayer, VideoView, type VideoPlayerStatus } from 'expo-video';
import type { VideoProps } from './video-props';

/** Plays a video over and over, without controls. */
export function Video({ source, paused, style, onBuffer }: VideoProps) {
  const player = useVideoPlayer(source, (created) => {
    created.loop = true;
  });
  useEffect(() => {
    if (paused) player.pause();
    else player.play();
    // Phones pause every video when the app goes to the background, and leave it so.
    const changes = AppState.addEventListener('change', (state) => {
      if (state === 'active' && !paused) player.play();
    });
    return () => changes.remove();
  }, [player, paused]);
  useEffect(() => {
    const report = (status: VideoPlayerStatus) => onBuffer(status === 'idle' || status === 'loading');
    report(player.status);
    const changes = player.addListener('statusChange', ({ status }) => report(status));
    return () => changes.remove();
  }, [player, onBuffer]);
  return (
    <VideoView
      // The package's types for phones and for browsers differ here.
      player={player as ComponentProps<typeof VideoView>['player']}
      style={style}
      contentFit="contain"
      nativeControls={false}
      fullscreenOptions={{ enable: true, orientation: 'portrait' }}
    />
  );
}
