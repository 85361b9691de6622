import { StyleSheet, View } from 'react-native';
import { createBottomTabNavigator, type BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Image } from '#/components/basic';
import { later } from '#/components/later';
import { PageFrame } from '#/components/page-frame';
import { screenLayout, tabOptions } from '#/components/stack-options';
import { navigate } from '#/core/navigation/navigation-service';
import type { TabRoutes } from '#/core/navigation/route-params';
import { useViewerId } from '#/core/session/use-viewer-id';
import { useTranslation } from '#/i18n/use-translation';
import HomeScreen from '#/features/browse/screens/home-screen';
import { sessionRecording } from '#/platform/session-recording';
import { Colors } from '#/theme/colors';
import { TabBar } from './tab-bar';
import { tabBarSlack } from './tab-bar-layout';
import { tabs } from './tabs';

const Tab = createBottomTabNavigator<TabRoutes>();

/** None of them stands in the first script, so each has a frame for the moment until its own is there. */
export const tabScreens = {
  HomeStack: HomeScreen,
  CategoriesStack: later(
    () => import('./category-stack'),
    () => <PageFrame title="categories" />,
  ),
  Sell: later(() => import('./sell-stack')),
  Chat: later(
    () => import('./chat-stack'),
    () => <PageFrame title={useViewerId() ? 'chats' : 'login'} />,
  ),
  MyAccount: later(
    () => import('./profile-stack'),
    () => <PageFrame title="my_account" />,
  ),
};

const icons = Object.fromEntries(
  tabs.map(({ name, icon }) => [
    name,
    icon === undefined
      ? undefined
      : ({ color, size }) => <Image source={icon} tintColor={color} style={{ width: size, height: size }} />,
  ]),
) as Record<keyof TabRoutes, BottomTabNavigationOptions['tabBarIcon']>;

/** Selling lies over the tabs, so that leaving it returns to where the seller was. */
const openSelling = {
  tabPress: (event: { preventDefault: () => void }) => {
    event.preventDefault();
    sessionRecording.event('Sell Clicked');
    navigate('SellModal');
  },
};

export default function TabNavigator() {
  const t = useTranslation();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingBottom: Math.max(0, bottom - tabBarSlack) }]}>
      <Tab.Navigator
        initialRouteName="HomeStack"
        screenLayout={screenLayout}
        screenOptions={tabOptions}
        tabBar={(props) => <TabBar {...props} />}
      >
        {tabs.map(({ name, label }) => (
          <Tab.Screen
            key={name}
            name={name}
            component={tabScreens[name]}
            options={{ tabBarIcon: icons[name], tabBarAccessibilityLabel: t(label) }}
            listeners={name === 'Sell' ? openSelling : undefined}
          />
        ))}
      </Tab.Navigator>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
});
