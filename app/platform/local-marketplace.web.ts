/**
 * The local marketplace also serves the browser build, so calls go to the page's own site. The page of `npm run dev`
 * comes from another server.
 */
export const localMarketplace = __DEV__
  ? 'http://localhost:4000/'
  : `${globalThis.location?.origin ?? 'http://localhost:4000'}/`;
