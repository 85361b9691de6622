import { expect, it } from 'vitest';
import { highestPhotoNumber, photoName, thumbnailName, videoName } from './media-names';

it('names stored files so that their order can be read from them', () => {
  expect(photoName('file:///cache/a1b2.jpg', 2)).toBe('a1b2_2.jpg');
  expect(photoName('/cache/a.b.jpg', 1)).toBe('a_1.b');
  expect(videoName('file:///cache/clip.mp4')).toBe('clip.mp4');
  expect(thumbnailName('file:///cache/frame.jpg')).toBe('frame_0.jpeg');
});

it.each([
  [['https://m/a_3.jpg', 'https://m/b_x_7.jpg', 'https://m/c_5th.jpg'], 7],
  [['https://m_9/plain.jpg', 'https://m/a_8', 'https://m/a_b4.jpg'], 0],
  [[], 0],
])('numbers new photos on from %j', (addresses, highest) =>
  expect(highestPhotoNumber(addresses)).toBe(highest),
);
