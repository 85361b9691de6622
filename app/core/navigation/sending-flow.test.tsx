import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { expect, it } from 'vitest';
import { navigate, navigateBack, navigationRef } from './navigation-service';
import { sendingFlow } from './sending-flow';

const Root = createNativeStackNavigator();
const Selling = createNativeStackNavigator();
const Page = () => null;
const SellPages = () => (
  <Selling.Navigator>
    <Selling.Screen name="CameraSellScreen" component={Page} />
    <Selling.Screen name="SelectCategoryScreen" component={Page} />
  </Selling.Navigator>
);
const go = (step: () => void) => act(async () => step());

it.each([
  ['in front', () => undefined, ['MainTab']],
  ['under another page', () => navigate('ProfileScreen', { userId: 'u' }), ['MainTab', 'ProfileScreen']],
  [
    'that its user has closed and opened anew',
    () => [navigateBack(), navigateBack(), navigate('SellModal')],
    ['MainTab', 'SellModal'],
  ],
])('closes a flow %s, and nothing else', async (_, leave, left) => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Root.Navigator>
        <Root.Screen name="MainTab" component={Page} />
        <Root.Screen name="SellModal" component={SellPages} />
        <Root.Screen name="ProfileScreen" component={Page} />
      </Root.Navigator>
    </NavigationContainer>,
  );
  await go(() => navigate('SellModal'));
  await go(() => navigate('SelectCategoryScreen'));
  const flow = sendingFlow();
  await go(leave);
  await go(flow.close);
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual(left);
  expect(flow.isOpen()).toBe(false);
});
