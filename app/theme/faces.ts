import { Rubik_300Light } from '@expo-google-fonts/rubik/300Light';
import { Rubik_400Regular } from '@expo-google-fonts/rubik/400Regular';
import { Rubik_700Bold } from '@expo-google-fonts/rubik/700Bold';

/**
 * The font file behind each family name. Rubik's own Arabic letters fill the right-to-left families: put the
 * licensed files of that face here, and set `arabicLift` anew by eye.
 */
export const faces = {
  'Rubik-Light': Rubik_300Light,
  'Rubik-Regular': Rubik_400Regular,
  'Rubik-Bold': Rubik_700Bold,
  'HelveticaNeueLTArabic-Light': Rubik_300Light,
  'HelveticaNeueLTArabic-Roman': Rubik_400Regular,
  'HelveticaNeueLTArabic-Bold': Rubik_700Bold,
};
export type Face = keyof typeof faces;

/** How far Arabic titles are raised, to stand in the middle of a button. */
export const arabicLift = 0;

/** How far Arabic letters reach below the height that the font declares, as a part of the text's size. */
export const overhang = 0.2;

/** The same for the marks above and below letters, as in "شكراً" and "جارٍ". */
export const marksOverhang = { above: 0.11, below: 0.28 };
