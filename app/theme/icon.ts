import createIconSet from '@expo/vector-icons/createIconSet';
import font from '#/assets/fonts/varkoo.ttf';
import table from '#/assets/fonts/varkoo.json';

const codes = Object.fromEntries(table.glyphs.map((glyph) => [glyph.css, glyph.code]));

/**
 * Icons of the app's own font, by glyph name. The package's builder for Fontello tables never loads the font
 * itself, so the general one gets the table's names and code points.
 */
export const Icon = createIconSet(codes, table.name, font);
