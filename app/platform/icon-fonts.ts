/** Phones load an icon's font with the first icon of it. */
export const declareIconFonts = (_fonts: Record<string, string | number>) => undefined;
