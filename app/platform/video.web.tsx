import { useEffect, useImperativeHandle, useRef, type CSSProperties } from 'react';
import { StyleSheet } from 'react-native';
import type { VideoProps } from './video-props';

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
  const video = useRef<HTMLVideoElement>(null);
  useImperativeHandle(ref, () => ({
    seek: (moment) => {
      if (video.current) video.current.currentTime = moment;
    },
  }));
  useEffect(() => {
    if (paused) video.current?.pause();
    // The browser refuses when a pause follows at once, or when pages may not start videos by themselves.
    else video.current?.play().catch(() => {});
  }, [paused, source.uri]);
  return (
    <video
      ref={video}
      // Safari only draws a first picture that it is asked for.
      src={isStill ? `${source.uri}#t=0.001` : source.uri}
      loop={!once}
      playsInline
      preload="metadata"
      style={{ ...(StyleSheet.flatten(style) as CSSProperties), objectFit: fit }}
      onLoadStart={() => onBuffer?.(true)}
      onWaiting={() => onBuffer?.(true)}
      // Before the first press, some browsers load nothing of a video but its size and length.
      onLoadedMetadata={({ currentTarget }) => {
        onBuffer?.(false);
        onLoad?.(currentTarget.duration);
      }}
      onCanPlay={() => onBuffer?.(false)}
      onPlaying={() => onBuffer?.(false)}
      onTimeUpdate={({ currentTarget }) => onProgress?.(currentTarget.currentTime)}
      onEnded={onEnd}
      onError={() => {
        onBuffer?.(false);
        onError?.();
      }}
    />
  );
}
