/**
 * What the plugins beside this file change native sources with. It is written in JavaScript, since Expo compiles no module
 * that a plugin imports.
 */

/**
 * Puts each text in the place of another piece of a source, once. Where a source is no longer as expected, no project is
 * generated: a new version may need another change, or none.
 *
 * @param {...[piece: string | RegExp, by: string]} changes
 * @returns {(source: string) => string}
 */
exports.change =
  (...changes) =>
  (source) =>
    changes.reduce((text, [piece, by]) => {
      if (text.includes(by)) return text;
      const changed = text.replace(piece, () => by);
      if (changed === text) throw new Error(`The native source has changed: ${piece}`);
      return changed;
    }, source);

/**
 * The change that adds lines below others.
 *
 * @param {string} lines
 * @param {string} added
 * @returns {[piece: string, by: string]}
 */
exports.below = (lines, added) => [lines, lines + added];

/**
 * The change that adds lines above others.
 *
 * @param {string} lines
 * @param {string} added
 * @returns {[piece: string, by: string]}
 */
exports.above = (lines, added) => [lines, added + lines];
