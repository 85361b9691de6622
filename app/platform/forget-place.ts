import type { File, FileHandle } from 'expo-file-system';

/** Where an MP4 file tells where, when and with which phone it was made. Nothing that plays it needs them. */
const notes = ['udta', 'meta'];

/** An MP4 file is made of boxes: a length, a name of four letters, and the content, which may be boxes again. */
async function clear(handle: FileHandle, from: number, end: number) {
  for (let start = from; start + 8 <= end;) {
    handle.offset = start;
    const head = await handle.readBytes(16);
    if (head.length < 8) return;
    const { buffer, byteOffset } = head;
    const numbers = new DataView(buffer, byteOffset);
    const name = String.fromCharCode(...head.subarray(4, 8));
    // The length 0 stands for the rest of the file, and 1 for a longer number behind the name.
    const short = numbers.getUint32(0);
    const isLong = short === 1 && head.length === 16;
    const length = isLong ? numbers.getUint32(8) * 2 ** 32 + numbers.getUint32(12) : short || end - start;
    if (length < 8 || start + length > end) return;
    if (name === 'moov') await clear(handle, start + (isLong ? 16 : 8), start + length);
    if (notes.includes(name) && !isLong) {
      // Players skip a box called "free".
      const empty = new Uint8Array(length - 4);
      empty.set([...'free'].map((letter) => letter.charCodeAt(0)));
      handle.offset = start + 4;
      await handle.writeBytes(empty);
    }
    start += length;
  }
}

/** Takes out of a video where it was filmed. Buyers can save it, and most sellers film at home. */
export async function forgetPlace(video: File) {
  const handle = video.open();
  try {
    await clear(handle, 0, handle.size ?? 0);
  } finally {
    handle.close();
  }
}
