import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { act, render } from '@testing-library/react';
import { beforeEach, describe, expect, it } from 'vitest';
import * as service from './navigation-service';

const Root = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
const Auth = createNativeStackNavigator();
const Page = () => null;
const TabPages = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="HomeStack" component={Page} />
    <Tabs.Screen name="MyAccount" component={Page} />
  </Tabs.Navigator>
);
const Selling = createNativeStackNavigator();
const SellPages = () => (
  <Selling.Navigator>
    <Selling.Screen name="ShippingOptionsScreen" component={Page} />
    <Selling.Screen name="PickupAddressScreen" component={Page} />
  </Selling.Navigator>
);
const AuthPages = () => (
  <Auth.Navigator>
    <Auth.Screen name="Login" component={Page} />
    <Auth.Screen name="Forgetpassword" component={Page} />
  </Auth.Navigator>
);

/** The routes that lie on each other, from the tabs up, with the tab or nested screen in focus. */
function open() {
  const { navigationRef } = service;
  const names = navigationRef.getRootState()?.routes.map(({ name }) => name) ?? [];
  const focused = navigationRef.getCurrentRoute() as { name: string } | undefined;
  return `${names.join(' ')}: ${focused?.name}`;
}
const go = (step: () => void) => act(async () => step());

beforeEach(() => {
  render(
    <NavigationContainer ref={service.navigationRef}>
      <Root.Navigator>
        <Root.Screen name="MainTab" component={TabPages} />
        <Root.Screen name="MyAccountLogin" component={AuthPages} />
        <Root.Screen name="ProductDetail" component={Page} />
        <Root.Screen name="Search" component={Page} />
        <Root.Screen name="SellModal" component={SellPages} />
        <Root.Screen name="AddressMapScreen" component={Page} />
        <Root.Screen name="AddAddressScreen" component={Page} />
      </Root.Navigator>
    </NavigationContainer>,
  );
});

describe('the navigation service', () => {
  it('returns to an open route, but lays products on each other', async () => {
    await go(() => service.navigate('Search'));
    await go(() => service.navigate('ProductDetail', { productId: 'a' }));
    await go(() => service.navigate('ProductDetail', { productId: 'b' }));
    await go(() => service.navigate('ProductDetail', { productId: 'b' }));
    expect(open()).toBe('MainTab Search ProductDetail ProductDetail: ProductDetail');
    await go(() => service.navigate('MyAccountLogin'));
    await go(() => service.navigateBackTo('ProductDetail'));
    expect(open()).toBe('MainTab Search ProductDetail ProductDetail: ProductDetail');
    await go(() => service.navigate('Search'));
    expect(open()).toBe('MainTab Search: Search');
  });

  it('goes back to a step of a stack that lies below, and opens one above another of its kind', async () => {
    await go(() => service.navigate('SellModal'));
    await go(() => service.navigate('PickupAddressScreen'));
    await go(() => service.navigate('AddressMapScreen'));
    await go(() => service.navigate('AddAddressScreen', { from: 'Checkout' }));
    await go(() => service.navigateAbove('AddressMapScreen', { from: 'Checkout' }));
    await go(() => service.navigateAbove('AddressMapScreen', { from: 'Checkout' }));
    expect(open()).toBe(
      'MainTab SellModal AddressMapScreen AddAddressScreen AddressMapScreen: AddressMapScreen',
    );
    await go(() => service.navigateBackTo('AddAddressScreen'));
    expect(service.navigationRef.getCurrentRoute()).toMatchObject({ params: { from: 'Checkout' } });
    await go(() => service.navigateBackTo('ShippingOptionsScreen'));
    expect(open()).toBe('MainTab SellModal: ShippingOptionsScreen');
  });

  it('reaches a tab from anywhere', async () => {
    await go(() => service.navigate('Search'));
    await go(() => service.navigate('MyAccount'));
    expect(open()).toBe('MainTab: MyAccount');
  });

  it('leaves a nested stack at once, also from its first screen', async () => {
    for (const deeper of [true, false]) {
      await go(() => service.navigate('MyAccountLogin'));
      if (deeper) await go(() => service.navigate('Forgetpassword'));
      await go(service.navigateToPreviousStack);
      expect(open()).toBe('MainTab: HomeStack');
    }
  });

  it('resets the navigator that knows the route', async () => {
    await go(() => service.navigate('MyAccountLogin'));
    await go(() => service.navigate('Forgetpassword'));
    await go(() => service.resetNavigation('MainTab', 0));
    expect(open()).toBe('MainTab: HomeStack');
  });

  it('does nothing for a route that no navigator holds', async () => {
    await go(() => service.navigate('Setup'));
    await go(service.navigateBack);
    expect(open()).toBe('MainTab: HomeStack');
  });
});
