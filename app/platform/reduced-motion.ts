import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const note = (reduced: boolean) => {
  isReduced = reduced;
};
void AccessibilityInfo.isReduceMotionEnabled().then(note);
AccessibilityInfo.addEventListener('reduceMotionChanged', note);

/** Whether the user has asked the phone for less motion. */
export const prefersLessMotion = () => isReduced;
