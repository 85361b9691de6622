import { getThumbnailAsync } from 'expo-video-thumbnails';

/** The address of a still picture of a video, as a JPEG file; `time` is in milliseconds from its start. */
export const videoThumbnail = async (uri: string, time: number) =>
  (await getThumbnailAsync(uri, { time })).uri;
