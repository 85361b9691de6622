import type { MediaFile } from './media-file';

export async function mediaForm(files: MediaFile[]): Promise<FormData> {
  const form = new FormData();
  for (const { uri, type, name } of files) {
    const bytes = await (await fetch(uri)).arrayBuffer();
    form.append('file', new Blob([bytes], { type }), name);
  }
  return form;
}
