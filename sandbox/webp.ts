/**
 * Lays pictures over coloured backgrounds without decoding them. A WebP animation draws each frame over the last one,
 * so backgrounds and pictures become its frames; they follow each other within a blink, and then stand still. That is
 * quick, and needs no image library.
 */

export interface Layer {
  /** Even numbers. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** A colour as [red, green, blue], or the bytes of a WebP picture of this layer's size. */
  fill: readonly number[] | Buffer;
}

const uint24 = (value: number) => Buffer.from([value, value >> 8, value >> 16]);

function chunk(name: string, ...parts: Uint8Array[]) {
  const size = parts.reduce((sum, part) => sum + part.length, 0);
  const head = Buffer.alloc(8);
  head.write(name, 'latin1');
  head.writeUInt32LE(size, 4);
  return Buffer.concat([head, ...parts, Buffer.alloc(size % 2)]);
}

/** The chunks of a WebP file, each with its head. */
function* chunksOf(file: Buffer) {
  for (let at = 12; at < file.length;) {
    const size = 8 + file.readUInt32LE(at + 4);
    yield { name: file.toString('latin1', at, at + 4), bytes: file.subarray(at, at + size + (size % 2)) };
    at += size + (size % 2);
  }
}

export function sizeOf(file: Buffer) {
  for (const { name, bytes } of chunksOf(file)) {
    if (name === 'VP8X') return { width: 1 + bytes.readUIntLE(12, 3), height: 1 + bytes.readUIntLE(15, 3) };
  }
  throw new Error('Not an extended WebP picture');
}

/** A lossless picture of one colour: every code has a single symbol, so the pixels themselves take no bits. */
function plain(width: number, height: number, [red, green, blue]: readonly number[]) {
  const bits: number[] = [];
  const put = (value: number, count: number) => {
    for (let bit = 0; bit < count; bit++) bits.push((value >> bit) & 1);
  };
  put(0x2f, 8);
  put(width - 1, 14);
  put(height - 1, 14);
  put(0, 1 + 3); // no transparency, version 0
  put(0, 1 + 1 + 1); // no transforms, no colour cache, one group of codes
  for (const symbol of [green, red, blue, 255, 0]) {
    put(0b101, 3); // a simple code, of one symbol, written in 8 bits
    put(symbol, 8);
  }
  const bytes = Buffer.alloc(Math.ceil(bits.length / 8));
  bits.forEach((bit, index) => (bytes[index >> 3] |= bit << (index & 7)));
  return chunk('VP8L', bytes);
}

/** Browsers slow frames of 10 ms and less down to 100 ms. */
const frameTime = 11;

function frame({ x, y, width, height, fill }: Layer) {
  const image = Buffer.isBuffer(fill)
    ? [...chunksOf(fill)].filter(({ name }) => /^(ALPH|VP8 |VP8L)$/.test(name)).map(({ bytes }) => bytes)
    : [plain(width, height, fill)];
  return chunk(
    'ANMF',
    ...[x / 2, y / 2, width - 1, height - 1, frameTime].map(uint24),
    Buffer.from([0]),
    ...image,
  );
}

/** Draws the layers in their order. */
export function compose(width: number, height: number, layers: Layer[]): Buffer {
  const animatedWithAlpha = 0x12;
  const playOnce = 1;
  return chunk(
    'RIFF',
    Buffer.from('WEBP'),
    chunk('VP8X', Buffer.from([animatedWithAlpha, 0, 0, 0]), uint24(width - 1), uint24(height - 1)),
    chunk('ANIM', Buffer.from([255, 255, 255, 255, playOnce, 0])),
    ...layers.map(frame),
  );
}
