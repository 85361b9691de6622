/** The local marketplace serves the browser build from its own origin; a page with hot reload comes from elsewhere. */
export const localMarketplace = __DEV__
  ? 'http://localhost:4000/'
  : `${globalThis.location?.origin ?? 'http://localhost:4000'}/`;
