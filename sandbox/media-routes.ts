import { readFileSync } from 'node:fs';
import type { FastifyInstance } from 'fastify';
import { newId, type Marketplace, type Upload } from './marketplace';
import { drawBanner, drawPicture } from './pictures';

/** Keeps a file that a user sent and returns its address. */
export function keepUpload(market: Marketplace, upload: Upload): string {
  const name = `${newId()}.${upload.type.split('/')[1]}`;
  market.uploads.set(name, upload);
  return `/media/${name}`;
}

const video = (name: string): Upload | undefined =>
  name === 'parcel.mp4'
    ? { type: 'video/mp4', data: readFileSync(new URL('./data/parcel.mp4', import.meta.url)) }
    : undefined;

function draw(name: string): Upload | undefined {
  const banner = drawBanner(name);
  if (banner) return { type: 'image/svg+xml', data: Buffer.from(banner) };
  const data = drawPicture(name);
  return data && { type: 'image/webp', data };
}

const drawn = new Map<string, Upload | undefined>();

export function serveMedia(app: FastifyInstance, market: Marketplace) {
  app.get<{ Params: { name: string } }>('/media/:name', (request, reply) => {
    // Every picture also has a thumbnail and a resized copy. The pictures here are so small that they serve as both.
    const name = request.params.name.replace(/_(thumb|resize)(?=\.)/, '');
    if (!drawn.has(name) && !market.uploads.has(name)) drawn.set(name, video(name) ?? draw(name));
    const file = market.uploads.get(name) ?? drawn.get(name);
    if (!file) return reply.callNotFound();

    reply
      .header('cache-control', 'public, max-age=31536000, immutable')
      .header('accept-ranges', 'bytes')
      .type(file.type);
    // Safari plays a video only from a server that answers with the asked part of it.
    const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
    if (from === undefined || Number(from) >= file.data.length) return reply.send(file.data);
    const end = Math.min(to ? Number(to) : Infinity, file.data.length - 1);
    return reply
      .code(206)
      .header('content-range', `bytes ${from}-${end}/${file.data.length}`)
      .send(file.data.subarray(Number(from), end + 1));
  });
}
