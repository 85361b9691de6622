/** The kit's own page exists in browsers only. */
export const isGalleryPage = false;
