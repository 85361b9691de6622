import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import { navigate, navigateBack, navigationRef } from '#/core/navigation/navigation-service';
import { RootScreenActions } from '#/core/session/root-slice';
import { checkoutRootSelector } from '#/features/checkout/state/checkout-selectors';
import { checkoutReducer } from '#/features/checkout/state/checkout-slice';
import { openPaymentsOf } from '#/features/checkout/state/open-payments';
import { translate } from '#/i18n/translate';
import type { EmbeddedPageProps } from '#/platform/embedded-page-props';
import { startApp } from '#/testing/app';
import PaymentWebviewScreen from './payment-webview-screen';

/** The page of the bank, as far as the app hears of it. */
let bank: EmbeddedPageProps | undefined;
vi.mock('#/platform/embedded-page', () => ({
  EmbeddedPage: (page: EmbeddedPageProps) => {
    bank = page;
    return <p>Bank</p>;
  },
}));

const Stack = createNativeStackNavigator();
const Page = () => null;
const messageAtOrder = vi.fn();
const Order = () => {
  messageAtOrder(app.read(checkoutRootSelector).message);
  return null;
};
const payment = {
  orderId: 'o1',
  productDetail: { id: 'lamp', title: 'Lamp', salePrice: 5, discountedPrice: 5 },
  selectedPaymentMethod: { id: 'k', name: 'KNET' },
  accessToken: 'secret',
};
const does = (step: () => void) => act(async () => step());
const text = (key: string) => translate('en', key, { ns: 'product' });
const paid = () => bank?.onVisit?.({ url: 'https://pay.example/success', title: '', loading: false });
const warnings = () => flashMessages.all().map(({ message }) => message);

let app: Awaited<ReturnType<typeof startApp>>;
beforeEach(async () => {
  app = await startApp({ user: { id: 'u' }, slices: { checkout: checkoutReducer } });
  render(
    <Provider store={app.store}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="ProductDetail" component={Page} />
          <Stack.Screen name="PaymentWebview" component={PaymentWebviewScreen} />
          <Stack.Screen name="Checkout" component={Page} />
          <Stack.Screen name="OrderDetail" component={Order} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await does(() => navigate('PaymentWebview', payment));
});
afterEach(() => flashMessages.all().forEach(({ id }) => flashMessages.remove(id)));

it('loads a payment page again that did not come', async () => {
  await does(() => bank?.onFail?.());
  expect(screen.queryByText('Bank')).toBeNull();
  await does(() => screen.getByRole('button', { name: translate('en', 'try_again') }).click());
  expect(screen.getByText('Bank')).toBeTruthy();
});

it('tells a result on its own page only, though another checkout is open by then', async () => {
  await does(() => navigate('Checkout', { productId: 'chair' }));
  await does(paid);
  expect(app.read(checkoutRootSelector).message).toBeNull();
  await does(navigateBack);
  expect(screen.getByText(text('order_placed_successfully'))).toBeTruthy();
});

it('keeps the warning about one payment when another one arrives', async () => {
  await does(navigateBack);
  await does(() => navigate('PaymentWebview', { ...payment, orderId: 'o2' }));
  await does(paid);
  expect(warnings()).toEqual(['order_unconfirmed']);
  expect(await openPaymentsOf('u')).toEqual(['o1']);
});

it('leaves the warning to the next login of a user whose session ends meanwhile', async () => {
  await app.dispatch(RootScreenActions.deactivateSignout());
  await does(navigateBack);
  expect(warnings()).toEqual([]);
  await app.dispatch(RootScreenActions.signIn({ id: 'u' }, 't'));
  expect(warnings()).toEqual(['order_unconfirmed']);
});

it('leads on to the order, which does not tell the result once more', async () => {
  await does(paid);
  await does(() => screen.getByRole('button', { name: translate('en', 'dismiss') }).click());
  expect(messageAtOrder.mock.calls[0]).toEqual([null]);
});

it.each([
  ['warns a buyer who leaves while the bank is still at it', () => undefined, ['order_unconfirmed']],
  ['lets a buyer go who knows the result', paid, []],
])('%s', async (_, happens, expected) => {
  await does(happens);
  await does(navigateBack);
  expect(warnings()).toEqual(expected);
});
