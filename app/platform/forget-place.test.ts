import type { File, FileHandle } from 'expo-file-system';
import { expect, it } from 'vitest';
import { forgetPlace } from './forget-place';

const box = (name: string, ...content: (string | Buffer)[]) => {
  const inside = Buffer.concat(content.map((part) => Buffer.from(part as string, 'latin1')));
  const head = Buffer.alloc(8);
  head.writeUInt32BE(inside.length + 8);
  head.write(name, 4, 'latin1');
  return Buffer.concat([head, inside]);
};
/** A box whose length is a number of 64 bits, as of the pictures of a long video. */
const long = (name: string, content: string) => {
  const head = Buffer.alloc(16);
  head.writeUInt32BE(1);
  head.write(name, 4, 'latin1');
  head.writeUInt32BE(content.length + 16, 12);
  return Buffer.concat([head, Buffer.from(content)]);
};

/** A file of the phone's disk. */
function fileOf(content: Buffer) {
  const handle: Pick<FileHandle, 'offset' | 'size' | 'readBytes' | 'writeBytes' | 'close'> = {
    offset: 0,
    size: content.length,
    readBytes: async (length) => new Uint8Array(content.subarray(handle.offset!, handle.offset! + length)),
    writeBytes: async (bytes) => void content.set(bytes, handle.offset!),
    close: () => undefined,
  };
  return { open: () => handle } as unknown as File;
}

it('takes the place out of a video, and leaves all else where it is', async () => {
  const place = '+29.3759+047.9774/';
  const film = (...notes: Buffer[]) =>
    Buffer.concat([
      box('ftyp', 'isom'),
      long('mdat', 'pictures called udta'),
      box('moov', box('mvhd', 'length'), ...notes, box('trak', box('tkhd', 'upright'))),
    ]);
  const notes = [box('udta', box('\xa9xyz', place)), box('meta', box('ilst', place))];
  const content = film(...notes);
  await forgetPlace(fileOf(content));
  expect(content).toEqual(film(...notes.map(({ length }) => box('free', Buffer.alloc(length - 8)))));
});

it.each([
  ['is no MP4 file', '\x1aE\xdf\xa3 matroska'],
  ['ends too early', box('moov', box('udta', 'place')).subarray(0, 20)],
  ['is empty', ''],
])('leaves a file alone that %s', async (_, source) => {
  const content = Buffer.from(source as string, 'latin1');
  await forgetPlace(fileOf(content));
  expect(content).toEqual(Buffer.from(source as string, 'latin1'));
});
