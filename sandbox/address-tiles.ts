import type { FastifyInstance } from 'fastify';
import { areasOnMap, blockAt, blockSize, streetDistance } from './address-map';

/** The browser's map: blocks of houses with streets between them, drawn tile by tile. */

const side = 256;
const closeEnough = { blocks: 14, streets: 16, houses: 18 };

/** Places on the flat map of the whole world at one zoom, in pixels. */
const project = (lat: number, lng: number, zoom: number) => {
  const world = side * 2 ** zoom;
  const angle = (lat * Math.PI) / 180;
  return {
    x: ((lng + 180) / 360) * world,
    y: (0.5 - Math.asinh(Math.tan(angle)) / (2 * Math.PI)) * world,
  };
};
const latitudeAt = (y: number, zoom: number) =>
  (Math.atan(Math.sinh(2 * Math.PI * (0.5 - y / (side * 2 ** zoom)))) * 180) / Math.PI;
const longitudeAt = (x: number, zoom: number) => (x / (side * 2 ** zoom)) * 360 - 180;

/** The lines of a grid that lie in a range, and the one before it. */
function lines(from: number, to: number, distance: number) {
  const first = Math.floor(from / distance);
  return Array.from(
    { length: Math.floor(to / distance) - first + 1 },
    (_, index) => (first + index) * distance,
  );
}

function drawTile(zoom: number, column: number, row: number) {
  const [left, top] = [column * side, row * side];
  const at = (lat: number, lng: number) => {
    const { x, y } = project(lat, lng, zoom);
    return { x: x - left, y: y - top };
  };
  const west = longitudeAt(left, zoom);
  const east = longitudeAt(left + side, zoom);
  const north = latitudeAt(top, zoom);
  const south = latitudeAt(top + side, zoom);
  const text = (x: number, y: number, size: number, words: string | number) =>
    `<text x="${x}" y="${y}" font-size="${size}">${words}</text>`;
  const parts: string[] = [];
  if (zoom >= closeEnough.blocks) {
    for (const lat of lines(south, north, blockSize)) {
      for (const lng of lines(west, east, blockSize)) {
        const { x, y } = at(lat + blockSize, lng);
        const end = at(lat, lng + blockSize);
        const block = blockAt(lat + blockSize / 2, lng + blockSize / 2);
        const road = 2 ** (zoom - 15);
        const colour = block === 7 ? '#d7e8cd' : '#eeeae1';
        parts.push(
          `<rect x="${x + road}" y="${y + road}" width="${end.x - x - 2 * road}" height="${end.y - y - 2 * road}" rx="${road}" fill="${colour}"/>`,
          text((x + end.x) / 2, (y + end.y) / 2, 13, block),
        );
      }
    }
  }
  if (zoom >= closeEnough.streets) {
    const streets = [
      ...lines(south, north, streetDistance).map((lat) => `M0 ${at(lat, west).y}h${side}`),
      ...lines(west, east, streetDistance).map((lng) => `M${at(north, lng).x} 0v${side}`),
    ];
    parts.push(`<path d="${streets.join('')}" stroke="#fff" stroke-width="${2 ** (zoom - 16)}"/>`);
  }
  if (zoom >= closeEnough.houses) {
    const plot = streetDistance / 3;
    for (const lat of lines(south, north, plot)) {
      for (const lng of lines(west, east, plot)) {
        const corner = at(lat + plot * 0.82, lng + plot * 0.18);
        const end = at(lat + plot * 0.18, lng + plot * 0.82);
        parts.push(
          `<rect x="${corner.x}" y="${corner.y}" width="${end.x - corner.x}" height="${end.y - corner.y}" rx="3" fill="#ddd6c8"/>`,
        );
      }
    }
  }
  for (const { lat, lng, nameI18n } of areasOnMap) {
    const { x, y } = at(lat, lng);
    if (Math.abs(x - side / 2) < side && Math.abs(y - side / 2) < side)
      parts.push(`<g class="area">${text(x, y, zoom > 12 ? 17 : 12, nameI18n.en)}</g>`);
  }
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${side}" height="${side}" viewBox="0 0 ${side} ${side}">
<style>text{font-family:sans-serif;text-anchor:middle;fill:#8a8577}.area text{font-weight:bold;fill:#4a4a55;stroke:#fff;stroke-width:3px;paint-order:stroke}</style>
<rect width="100%" height="100%" fill="${zoom >= closeEnough.blocks ? '#fff' : '#eeeae1'}"/>${parts.join('')}</svg>`;
}

export function serveTiles(app: FastifyInstance) {
  app.get<{ Params: Record<'zoom' | 'column' | 'row', string> }>(
    '/tiles/:zoom/:column/:row.png',
    (request, reply) => {
      const { zoom, column, row } = request.params;
      return reply
        .type('image/svg+xml')
        .header('cache-control', 'public, max-age=86400')
        .send(drawTile(Number(zoom), Number(column), Number(row)));
    },
  );
}
