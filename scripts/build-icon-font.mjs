/**
 * Builds the app's icon font from its drawings: `app/assets/fonts/varkoo.ttf`, and beside it the glyph table
 * in the configuration format of Fontello. The same drawings give the same bytes.
 */
import { createHash } from 'node:crypto';
import { readFileSync, writeFileSync } from 'node:fs';
import { Readable } from 'node:stream';
import { text } from 'node:stream/consumers';
import { fileURLToPath } from 'node:url';
import svg2ttf from 'svg2ttf';
import { SVGIcons2SVGFontStream } from 'svgicons2svgfont';

const assets = fileURLToPath(new URL('../app/assets/', import.meta.url));

/** The code of each icon. A code must never move to another icon, as texts may hold it. U+E805 is free. */
const codes = {
  'varkoo-logo': 0xe800,
  bell: 0xe801,
  'shirt-icon': 0xe802,
  fashion: 0xe803,
  audio: 0xe804,
  glasses: 0xe806,
  gym: 0xe807,
};

const font = { name: 'varkoo', units_per_em: 1000, ascent: 850 };

/** Reads a drawing: one filled path, as high as the font's unit square. Its width is the width of the letter. */
function readDrawing(name) {
  const drawing = readFileSync(`${assets}icons/${name}.svg`, 'utf8');
  const [, width] = /viewBox="0 0 (\d+) 1000"/.exec(drawing) ?? [];
  const paths = [...drawing.matchAll(/<path d="([^"]+)"/g)];
  if (!width || paths.length !== 1)
    throw new Error(`${name}.svg needs a height of 1000 and exactly one path`);
  return { drawing, svg: { path: paths[0][1], width: Number(width) } };
}

const icons = Object.entries(codes).map(([name, code]) => ({ name, code, ...readDrawing(name) }));

const stream = new SVGIcons2SVGFontStream({
  fontName: font.name,
  fontHeight: font.units_per_em,
  descent: font.units_per_em - font.ascent,
});
const svgFont = text(stream);
for (const { name, code, drawing } of icons) {
  stream.write(
    Object.assign(Readable.from([drawing]), { metadata: { name, unicode: [String.fromCodePoint(code)] } }),
  );
}
stream.end();
const { buffer } = svg2ttf(await svgFont, { ts: 0, description: 'Icons of Varko' });
writeFileSync(`${assets}fonts/${font.name}.ttf`, buffer);

const table = {
  name: font.name,
  css_prefix_text: 'icon-',
  css_use_suffix: false,
  hinting: true,
  units_per_em: font.units_per_em,
  ascent: font.ascent,
  glyphs: icons.map(({ name, code, svg }) => ({
    uid: createHash('md5').update(`${font.name}/${name}`).digest('hex'),
    css: name,
    code,
    src: 'custom_icons',
    selected: true,
    svg,
    search: [name],
  })),
};
writeFileSync(`${assets}fonts/${font.name}.json`, `${JSON.stringify(table, null, 2)}\n`);
console.log(`${font.name}.ttf: ${icons.length} glyphs, ${buffer.length} bytes`);
