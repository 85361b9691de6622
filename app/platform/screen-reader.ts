import { AccessibilityInfo } from 'react-native';

let isOn = false;
const note = (enabled: boolean) => {
  isOn = enabled;
};
void AccessibilityInfo.isScreenReaderEnabled().then(note);
AccessibilityInfo.addEventListener('screenReaderChanged', note);

/** Whether the phone reads the screen to its user. */
export const hasScreenReader = () => isOn;
