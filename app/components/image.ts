/** The kit's image view. */
export { Picture as UImage } from '#/platform/picture';
