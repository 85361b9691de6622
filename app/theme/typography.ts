import { isRTL } from '#/platform/direction';
import type { Face } from './faces';
import { moderateScale } from './scale';

const size = (design: number) => () => ({ fontSize: moderateScale(design) });
const weight = (leftToRight: Face, rightToLeft: Face) => () => ({
  fontFamily: isRTL() ? rightToLeft : leftToRight,
});

const sizes = { xSmall: size(12), smallU: size(14), regularU: size(16), mediumU: size(18), largeU: size(20) };
const weights = {
  lightU: weight('Rubik-Light', 'HelveticaNeueLTArabic-Light'),
  normalU: weight('Rubik-Regular', 'HelveticaNeueLTArabic-Roman'),
  boldU: weight('Rubik-Bold', 'HelveticaNeueLTArabic-Bold'),
};
const preset = (ofSize: keyof typeof sizes, ofWeight: keyof typeof weights) => () => ({
  ...sizes[ofSize](),
  ...weights[ofWeight](),
});

/**
 * The text styles of the app. Each is a function, to be called where the text is drawn, as the font depends on the
 * layout's direction.
 */
export const Typography = {
  size: sizes,
  weights,
  style: {
    header1: preset('largeU', 'boldU'),
    header2: preset('largeU', 'normalU'),
    header3: preset('mediumU', 'normalU'),
    standardU: preset('regularU', 'normalU'),
    standardLight: preset('regularU', 'lightU'),
    standardBold: preset('regularU', 'boldU'),
    subTextU: preset('smallU', 'normalU'),
    subTextBold: preset('smallU', 'boldU'),
    subTextLight: preset('smallU', 'lightU'),
    smallTextU: preset('xSmall', 'normalU'),
    smallTextBold: preset('xSmall', 'boldU'),
    smallTextLight: preset('xSmall', 'lightU'),
  },
  /** The regular font by language, for the server's pages, which don't use these styles. */
  fonts: { en: 'Rubik-Regular', ar: 'HelveticaNeueLTArabic-Roman' },
} as const;
