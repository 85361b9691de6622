/** The local marketplace serves the browser build from its own origin. */
export const localMarketplace = `${globalThis.location?.origin ?? 'http://localhost:4000'}/`;
