import { Buffer } from 'node:buffer';
import { crc32, deflateSync } from 'node:zlib';

const chunk = (type, data) => {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data]);
  const framed = Buffer.alloc(body.length + 8);
  framed.writeUInt32BE(data.length, 0);
  body.copy(framed, 4);
  framed.writeUInt32BE(crc32(body), body.length + 4);
  return framed;
};

/** How different two colours look, as a squared distance. The hue of a nearly transparent colour hardly counts. */
function distance(a, b) {
  let sum = (a[3] - b[3]) ** 2;
  for (let i = 0; i < 3; i++) sum += ((a[i] * a[3] - b[i] * b[3]) / 255) ** 2;
  return sum;
}

const nearest = (palette, colour) => {
  let best = 0;
  let least = Infinity;
  palette.forEach((entry, index) => {
    const far = distance(entry, colour);
    if (far < least) [best, least] = [index, far];
  });
  return [best, least];
};

/** The most frequent colours that differ enough from one another; the rest are blends along the edges. */
function choosePalette(colours) {
  for (let apart = 0; ; apart = apart * 1.5 + 1) {
    const palette = [];
    for (const colour of colours) {
      if (palette.length > 256) break;
      if (palette.length === 0 || nearest(palette, colour)[1] > apart) palette.push(colour);
    }
    if (palette.length <= 256) return palette;
  }
}

/** Writes RGBA pixels of a flat drawing as a PNG with a palette: a quarter of the size that a canvas gives. */
export function encodePng(width, height, rgba) {
  const pixels = new Uint32Array(rgba.buffer, rgba.byteOffset, width * height);
  const counts = new Map();
  for (const pixel of pixels) counts.set(pixel, (counts.get(pixel) ?? 0) + 1);
  const split = (pixel) => [pixel & 255, (pixel >> 8) & 255, (pixel >> 16) & 255, pixel >>> 24];
  const byCount = [...counts].sort((a, b) => b[1] - a[1] || a[0] - b[0]).map(([pixel]) => pixel);

  // Transparent colours must come first in a palette.
  const palette = choosePalette(byCount.map(split)).sort((a, b) => a[3] - b[3]);
  const clear = palette.filter((colour) => colour[3] < 255).map((colour) => colour[3]);
  const indexes = new Map(byCount.map((pixel) => [pixel, nearest(palette, split(pixel))[0]]));

  const rows = Buffer.alloc((width + 1) * height);
  for (let y = 0, at = 0; y < height; y++) {
    at++; // each row starts with its filter: none
    for (let x = 0; x < width; x++) rows[at++] = indexes.get(pixels[y * width + x]);
  }

  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, 3], 8); // eight bits a pixel, by palette
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    chunk('PLTE', Buffer.from(palette.flatMap((colour) => colour.slice(0, 3)))),
    ...(clear.length > 0 ? [chunk('tRNS', Buffer.from(clear))] : []),
    chunk('IDAT', deflateSync(rows, { level: 9 })),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}
