export const isGalleryPage = globalThis.location?.pathname.startsWith('/kit') ?? false;
