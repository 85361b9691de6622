import createIconSet from '@expo/vector-icons/createIconSet';
import font from '#/assets/fonts/varkoo.ttf';
import table from '#/assets/fonts/varkoo.json';

const codes = Object.fromEntries(table.glyphs.map((glyph) => [glyph.css, glyph.code]));

/**
 * Icons of the app's own font, by name. The package has a builder for tables of this kind, but it never loads the font,
 * so the general builder gets the table's names and codes.
 */
export const Icon = createIconSet(codes, table.name, font);
