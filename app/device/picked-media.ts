import { Platform } from 'react-native';
import type { PickedMedia } from '#/core/records';
import type { PickerResult } from '#/platform/picker-options';
import { videoThumbnail } from '#/platform/video-thumbnail';

/** An entry of a selection. What the marketplace already holds comes with its address alone. */
export type MediaEntry = Pick<PickedMedia, 'uri'> & Partial<PickedMedia>;
/** One entry, or none yet. */
export type SingleMedia = Partial<PickedMedia>;
export type Selection = MediaEntry[] | SingleMedia;

/** Phones hold videos of other kinds than MP4, too. */
export const isVideo = ({ type }: SingleMedia) => type?.startsWith('video/') ?? false;
const isPhoto = (entry: SingleMedia) => !isVideo(entry);

export const pickedMedia = ({ path, mime, filename }: PickerResult): PickedMedia => ({
  uri: path,
  type: mime,
  name: filename ?? path,
});

/** iOS gives photos as bare paths, which not everything takes for an address. */
export function addressedMedia(result: PickerResult): PickedMedia {
  const isPath = Platform.OS === 'ios' && !result.path.startsWith('file:');
  return { ...pickedMedia(result), uri: isPath ? `file:///${result.path}` : result.path };
}

/** Keeps all that the picker told of a new video. */
export const recordedMedia = (result: PickerResult) => ({
  ...result,
  uri: result.path,
  type: result.mime,
  name: result.name ?? result.path,
});

/** The photos of a pick and behind them its first video, with a still picture from `time` (ms). */
export async function withThumbnail(picked: PickedMedia[], time: number): Promise<PickedMedia[]> {
  const video = picked.find(isVideo);
  if (!video) return picked;
  return [...picked.filter(isPhoto), { ...video, thumbnail: await videoThumbnail(video.uri, time) }];
}

/** Adds a pick to a selection, which holds one video at most: a new one takes the place of the old one. */
export function addMedia(selection: Selection, picked: PickedMedia[]): Selection {
  if (!Array.isArray(selection)) return picked.at(-1) ?? selection;
  return [...(picked.some(isVideo) ? selection.filter(isPhoto) : selection), ...picked];
}
