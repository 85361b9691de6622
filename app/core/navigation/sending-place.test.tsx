import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import type { OrderRecord } from '#/core/records';
import { navigate, navigateBack, navigateToPreviousStack, navigationRef } from './navigation-service';
import { sendingFlow, sendingScreen, type SendingPlace } from './sending-place';

const Root = createNativeStackNavigator();
const Items = createNativeStackNavigator();
const Page = () => null;
const steps = [
  'MyItems',
  'EditItem',
  'EditSelectCategoryScreen',
  'EditItemSpecsScreen',
  'ViewOrderDetails',
] as const;
const ItemPages = () => (
  <Items.Navigator>
    {steps.map((name) => (
      <Items.Screen key={name} name={name} component={Page} />
    ))}
  </Items.Navigator>
);

const go = (step: () => void) => act(async () => step());
/** The open screens of the seller's stack, and whatever lies above it. */
function open() {
  const [, items, ...above] = navigationRef.getRootState()?.routes ?? [];
  return [...(items?.state?.routes ?? []), ...above].map(({ name }) => name).join(' ');
}

let step: SendingPlace;
let flow: SendingPlace;
beforeEach(async () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Root.Navigator>
        <Root.Screen name="MainTab" component={Page} />
        <Root.Screen name="MyItemsStack" component={ItemPages} />
        <Root.Screen name="ProductDetail" component={Page} />
        <Root.Screen name="AddressMapScreen" component={Page} />
        <Root.Screen name="SellerFeedback" component={Page} />
        <Root.Screen name="Checkout" component={Page} />
      </Root.Navigator>
    </NavigationContainer>,
  );
  await go(() => navigate('MyItemsStack'));
  for (const name of steps.slice(1, 4)) await go(() => navigate(name));
  step = sendingScreen();
  flow = sendingFlow();
});

it.each([
  ['in front', () => undefined, 'MyItems EditItem'],
  ['under an order', () => navigate('ViewOrderDetails'), 'MyItems EditItem ViewOrderDetails'],
  ['under a product', () => navigate('ProductDetail', { productId: 'p' }), 'MyItems EditItem ProductDetail'],
  ['that its user has left', navigateBack, 'MyItems EditItem EditSelectCategoryScreen'],
])('closes a step %s, and nothing that was opened since', async (_, leave, left) => {
  await go(leave);
  await go(() => step.close('EditItem'));
  expect(open()).toBe(left);
});

it('leads back to the screen below, where no other is named', async () => {
  await go(() => navigate('ViewOrderDetails'));
  await go(() => step.close());
  expect(open()).toBe('MyItems EditItem EditSelectCategoryScreen ViewOrderDetails');
});

it('leads back to a screen in a stack of its own', async () => {
  await go(() => navigate('AddressMapScreen'));
  await go(() => navigate('SellerFeedback', { orderId: 'a' }));
  const form = sendingScreen();
  await go(() => navigate('ProductDetail', { productId: 'p' }));
  await go(() => form.close('EditItemSpecsScreen'));
  expect(open()).toBe('MyItems EditItem EditSelectCategoryScreen EditItemSpecsScreen ProductDetail');
});

// What a tap hands over besides, no link can: a whole record, or that the page needn't load it.
const order = { id: 'a' } as OrderRecord;
it.each([
  ['the same rating', 'SellerFeedback', { data: order, orderId: 'a' }, { orderId: 'a' }, true],
  ['another rating', 'SellerFeedback', { data: order, orderId: 'a' }, { orderId: 'b' }, false],
  [
    'the same checkout',
    'Checkout',
    { productId: 'p', offerPrice: 9 },
    { offerPrice: '9', productId: 'p' },
    true,
  ],
  ['the same sale', 'ViewOrderDetails', { orderNumber: '7', isPicked: true }, { orderNumber: '7' }, true],
] as const)('knows a screen to which a link has brought %s', async (_, name, tapped, linked, isSame) => {
  const openPage = navigate as (page: string, params: object) => void;
  await go(() => openPage(name, tapped));
  const form = sendingScreen();
  await go(() => openPage(name, linked));
  expect(form.isOpen()).toBe(isSame);
  await go(() => form.close());
  expect(open()).toBe(
    `MyItems EditItem EditSelectCategoryScreen EditItemSpecsScreen${isSame ? '' : ` ${name}`}`,
  );
});

it.each([
  ['in front', () => undefined, ['MainTab']],
  ['under another page', () => navigate('ProductDetail', { productId: 'p' }), ['MainTab', 'ProductDetail']],
  [
    'that its user has closed and opened anew',
    () => [navigateToPreviousStack(), navigate('MyItemsStack')],
    ['MainTab', 'MyItemsStack'],
  ],
])('closes a flow %s, with all its steps and nothing else', async (_, leave, left) => {
  await go(leave);
  await go(() => flow.close());
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual(left);
  expect(flow.isOpen()).toBe(false);
});
