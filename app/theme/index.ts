export { Colors } from './colors';
export { Icon } from './icon';
export { Images } from './images';
export { Mixins } from './mixins';
export * as Scale from './scale';
export { Typography } from './typography';
