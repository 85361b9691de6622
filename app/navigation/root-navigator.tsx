import { useEffect, useRef } from 'react';
import { NavigationContainer } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useSelector } from 'react-redux';
import { NavHeaderLeft, NavHeaderRight } from '#/components/basic';
import { flatHeader, screenLayout } from '#/components/stack-options';
import { useStatusBarStyle } from '#/components/status-bar';
import { navigationRef } from '#/core/navigation/navigation-service';
import { selectOnBoarding, selectSignOutIndicator } from '#/core/session/root-selectors';
import { analytics } from '#/platform/analytics';
import { pushMessages } from '#/platform/push-messages';
import { sessionRecording } from '#/platform/session-recording';
import { linking, openPush } from './links';
import { onboardingScreens } from './onboarding-screens';
import { pageFor } from './page-visitors';
import { routeTable, type RouteEntry } from './route-table';

const Stack = createNativeStackNavigator();
const isOnBoarded = selectOnBoarding();
const isSignedOut = selectSignOutIndicator();

function headerOf({ title, ns, upperCase, back, info, close }: RouteEntry): NativeStackNavigationOptions {
  if (title === false) return { headerShown: false };
  return {
    headerLeft: ({ canGoBack }) => (
      <NavHeaderLeft
        canGoBack={back ? back === 'always' : canGoBack}
        title={title}
        intlType={ns}
        titleStyle={upperCase && { textTransform: 'uppercase' }}
        infoButton={info}
      />
    ),
    headerRight: close ? () => <NavHeaderRight icon="close" size={30} /> : undefined,
  };
}

const mainScreens = Object.entries(routeTable as Record<string, RouteEntry>).map(([name, entry]) => ({
  name,
  component: entry.screen,
  layout: pageFor(entry.who),
  options: headerOf(entry),
}));

/** The routes that only hold tabs, or a stack. Until those are drawn, they pass for the screen in front. */
const holders = new Set<string | undefined>([
  'MainTab',
  'MyAccountLogin',
  'SellModal',
  'MyItemsStack',
  'WalletKYCScreen',
  'CategoriesStack',
  'Chat',
  'MyAccount',
  'chatAccountAuth',
  'sellAccountAuth',
]);

/** Tells analytics each time another screen comes to the front. The first one is not a change. */
function useScreenViews() {
  const known = useRef<string | undefined>(undefined);
  const current = () => {
    const name = (navigationRef.getCurrentRoute() as { name: string } | undefined)?.name;
    return holders.has(name) ? undefined : name;
  };
  return {
    onReady: () => {
      known.current = current();
    },
    onStateChange: async () => {
      const name = current();
      if (!name || name === known.current) return;
      const before = known.current;
      known.current = name;
      if (!before) return;
      try {
        await analytics.screenView(name);
        sessionRecording.tagScreen(name);
      } catch {
        // Not logged, so a return to it must count as new.
        if (known.current === name) known.current = before;
      }
    },
  };
}

/** The first run, or the app with its tabs: finishing the first run drops one group for the other. */
export function RootNavigator() {
  const onBoarded = useSelector(isOnBoarded);
  const signedOut = useSelector(isSignedOut);
  const statusBarStyle = useStatusBarStyle();
  const screenViews = useScreenViews();
  useEffect(() => pushMessages.onOpened((message) => void openPush(message)), []);
  return (
    <NavigationContainer
      ref={navigationRef}
      linking={linking}
      documentTitle={{ formatter: () => 'Varko' }}
      {...screenViews}
    >
      <Stack.Navigator screenOptions={{ ...flatHeader, statusBarStyle }} screenLayout={screenLayout}>
        {onBoarded ? (
          <Stack.Group>
            {mainScreens.map((screen) => (
              <Stack.Screen key={screen.name} {...screen} />
            ))}
          </Stack.Group>
        ) : (
          <Stack.Group
            screenOptions={{ headerShown: false, animationTypeForReplace: signedOut ? 'pop' : 'push' }}
          >
            {onboardingScreens.map((screen) => (
              <Stack.Screen key={screen.name} {...screen} />
            ))}
          </Stack.Group>
        )}
      </Stack.Navigator>
    </NavigationContainer>
  );
}
