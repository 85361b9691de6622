import { useEffect, useRef, type CSSProperties } from 'react';
import { StyleSheet } from 'react-native';
import type { VideoProps } from './video-props';

export function Video({ source, paused, style, onBuffer }: VideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    if (paused) video.current?.pause();
    // Refused when a pause follows at once, or where the page may not play by itself.
    else video.current?.play().catch(() => {});
  }, [paused, source.uri]);
  return (
    <video
      ref={video}
      src={source.uri}
      loop
      playsInline
      preload="metadata"
      style={{ ...(StyleSheet.flatten(style) as CSSProperties), objectFit: 'contain' }}
      onLoadStart={() => onBuffer(true)}
      onWaiting={() => onBuffer(true)}
      // Some browsers load no more than this before the first press.
      onLoadedMetadata={() => onBuffer(false)}
      onCanPlay={() => onBuffer(false)}
      onPlaying={() => onBuffer(false)}
      onError={() => onBuffer(false)}
    />
  );
}
