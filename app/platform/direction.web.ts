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
export const inOwnOrder = (text: string) => text;

// react-native-web takes the direction from the document, and leaves the flag that libraries read undefined.
document.documentElement.dir = direction;
// Each of the app's two languages has its own direction.
document.documentElement.lang = isRTL() ? 'ar' : 'en';
// A sheet that is swiped away sideways must not take the whole page along.
for (const { style } of [document.documentElement, document.body]) style.overscrollBehavior = 'none';
Object.assign(I18nManager, { isRTL: isRTL() });

export function forceRTL(rightToLeft: boolean) {
  localStorage.setItem(key, rightToLeft ? 'rtl' : 'ltr');
}
