import { blobAddress } from './blob-address.web';
import { drawPhoto } from './draw-photo.web';

export async function videoThumbnail(uri: string, time: number) {
  const video = document.createElement('video');
  const arrival = (event: 'loadeddata' | 'seeked') =>
    new Promise((resolve, reject) => {
      video.addEventListener(event, resolve, { once: true });
      video.addEventListener('error', () => reject(video.error), { once: true });
    });
  video.muted = true;
  video.playsInline = true;
  video.preload = 'auto';
  const loaded = arrival('loadeddata');
  video.src = uri;
  await loaded;
  const sought = arrival('seeked');
  // A shorter video gives its last picture.
  video.currentTime = Math.min(time / 1000, video.duration);
  await sought;
  const size = { width: video.videoWidth, height: video.videoHeight };
  return blobAddress(await drawPhoto(video, { x: 0, y: 0, ...size }, size), 'jpg');
}
