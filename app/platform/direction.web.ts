import { I18nManager } from 'react-native';

const key = 'layout-direction';

function storedDirection(): 'rtl' | 'ltr' {
  try {
    return localStorage.getItem(key) === 'rtl' ? 'rtl' : 'ltr';
  } catch {
    return 'ltr';
  }
}

const direction = storedDirection();
export const isRTL = () => direction === 'rtl';
export const directionProps: { dir?: 'rtl' | 'ltr' } = { dir: direction };
export const textStart: { textAlign?: 'left' | 'right' } = { textAlign: isRTL() ? 'right' : 'left' };

// react-native-web takes the direction from the document, and leaves the flag that libraries read undefined.
document.documentElement.dir = direction;
Object.assign(I18nManager, { isRTL: isRTL() });

export function forceRTL(rightToLeft: boolean) {
  localStorage.setItem(key, rightToLeft ? 'rtl' : 'ltr');
}
