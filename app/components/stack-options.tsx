import { Suspense, type ReactElement } from 'react';
import type { ViewStyle } from 'react-native';
import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Colors } from '#/theme/colors';
import { SecondTapShield } from './second-tap';

/** A stack with plain headers, which the screens fill with `NavHeaderLeft` and `NavHeaderRight`. */
export const flatHeader: NativeStackNavigationOptions = {
  title: '',
  headerBackVisible: false,
  headerShadowVisible: false,
  headerStyle: { backgroundColor: Colors.background },
  contentStyle: { backgroundColor: Colors.background },
  // From iOS 26 on, a header's parts would stand in glass bubbles, and a swipe from anywhere would go back: one that moves
  // a map or a slider, too.
  headerLeftBackgroundVisible: false,
  headerRightBackgroundVisible: false,
  fullScreenGestureEnabled: false,
};

/** Every page of a stack. While its script is on its way, it stays plain. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <>
    <Suspense>{children}</Suspense>
    <SecondTapShield />
  </>
);

interface TabProps {
  route: { key: string };
  navigation: { getState: () => { index: number; routes: readonly { key: string }[] } };
}

/**
 * Tabs without headers. Browsers draw the others below the open one, where the keyboard would still reach them; a hidden
 * one keeps the place to which it was scrolled.
 */
export function tabOptions({ route, navigation }: TabProps): BottomTabNavigationOptions {
  const { index, routes } = navigation.getState();
  const sceneStyle = routes[index].key === route.key ? openTab : otherTab;
  return { headerShown: false, tabBarHideOnKeyboard: true, sceneStyle };
}

const openTab: ViewStyle = { backgroundColor: Colors.background };
const otherTab = { ...openTab, visibility: 'hidden' } as ViewStyle;
