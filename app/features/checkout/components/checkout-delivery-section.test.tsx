import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import { navigate } from '#/core/navigation/navigation-service';
import { getGeoInfo } from '#/device/position';
import { startApp } from '#/testing/app';
import { settled } from '#/testing/server';
import { CheckoutDeliverySection } from './checkout-delivery-section';

vi.mock('#/core/navigation/navigation-service', () => ({
  navigate: vi.fn(),
  navigationRef: { isReady: () => true, getCurrentRoute: () => ({ name: 'Checkout', key: 'checkout' }) },
}));
vi.mock('#/device/position', () => ({ getGeoInfo: vi.fn(() => Promise.reject(new Error('Indoors'))) }));
vi.mock('#/device/use-permissions', () => ({
  usePermissions: () => ({ checkForLocationPermission: () => Promise.resolve(true) }),
}));

it('lets a buyer add an address whose phone does not know where it is', async () => {
  const { store } = await startApp();
  render(
    <Provider store={store}>
      <CheckoutDeliverySection data={null} />
    </Provider>,
  );
  await settled();
  expect(getGeoInfo).toHaveBeenCalledTimes(1);
  fireEvent.click(screen.getByRole('button'));
  await settled();
  expect(vi.mocked(navigate).mock.calls).toEqual([['AddressMapScreen', { from: 'Checkout' }]]);
});
