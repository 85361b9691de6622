import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeEach, expect, it, vi } from 'vitest';
import { navigate } from '#/core/navigation/navigation-service';
import type { AddressRecord } from '#/core/records';
import { getGeoInfo } from '#/device/position';
import { startApp } from '#/testing/app';
import { settled } from '#/testing/server';
import { CheckoutDeliverySection } from './checkout-delivery-section';

vi.mock('#/core/navigation/navigation-service', () => ({
  navigate: vi.fn(),
  navigationRef: { isReady: () => true, getCurrentRoute: () => ({ name: 'Checkout', key: 'checkout' }) },
}));
vi.mock('#/device/position', () => ({ getGeoInfo: vi.fn(() => Promise.reject(new Error('Indoors'))) }));
const isAllowed = vi.hoisted(() => vi.fn(async () => true));
vi.mock('#/device/use-permissions', () => ({
  usePermissions: () => ({ checkForLocationPermission: isAllowed }),
}));
beforeEach(() => void vi.clearAllMocks());

async function open(address: AddressRecord | null = null) {
  const { store } = await startApp();
  render(
    <Provider store={store}>
      <CheckoutDeliverySection data={address} />
    </Provider>,
  );
  await settled();
}

it('lets a buyer add an address whose phone does not know where it is', async () => {
  await open();
  expect(getGeoInfo).toHaveBeenCalledTimes(1);
  fireEvent.click(screen.getByRole('button'));
  await settled();
  expect(vi.mocked(navigate).mock.calls).toEqual([['AddressMapScreen', { from: 'Checkout' }]]);
});

it('finds a buyer who has allowed the position in the settings, as the app had asked', async () => {
  isAllowed.mockResolvedValueOnce(false);
  vi.mocked(getGeoInfo).mockResolvedValueOnce({ lat: 29.3, lng: 48 });
  await open();
  expect(getGeoInfo).not.toHaveBeenCalled();
  fireEvent.click(screen.getByRole('button'));
  await settled();
  expect(getGeoInfo).toHaveBeenCalledTimes(1);
  expect(navigate).toHaveBeenCalledTimes(1);
});

it('asks no buyer for the position who has an address', async () => {
  await open({ id: 'a1', label: 'Home' } as AddressRecord);
  expect(isAllowed).not.toHaveBeenCalled();
});
