import { moderateScale } from '#/theme/scale';
import { tabs } from './tabs';

/** How much of the system's bottom inset the tab bar itself fills. */
export const tabBarSlack = 29;

/** Each tab's share of the bar. */
export const tabShare = `${100 / tabs.length}%` as const;
export const iconSize = moderateScale(26);
export const barHeight = moderateScale(58);

/** The walkthrough's bubble, and its distance from the window's edge. */
export const bubbleWidth = moderateScale(250);
export const bubbleMargin = moderateScale(5);

/** Where the middle of each icon lies, from the bar's upper edge. */
export const iconMiddle = moderateScale(25);

/** The sell button stands out of the bar. */
export const sellSize = moderateScale(50);
export const sellMiddle = moderateScale(8);
