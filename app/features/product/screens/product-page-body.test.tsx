import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import type { ProductRecord } from '#/core/records';
import type { OutsideCall } from '#/platform/outside-calls.web';
import { startApp } from '#/testing/app';
import { ProductPageBody } from './product-page-body';

vi.mock('#/core/base/settings', async (original) => ({ ...(await original<object>()), ENV: 'production' }));
const calls = (globalThis as unknown as { outsideCalls: OutsideCall[] }).outsideCalls;

async function show(product: object) {
  const { store } = await startApp();
  const nothing = () => undefined;
  render(
    <Provider store={store}>
      <ProductPageBody
        isOnTop
        product={product as ProductRecord}
        openCondition={nothing}
        openDescription={nothing}
      />
    </Provider>,
  );
}

it('shows a product whose lists the marketplace could not fill', async () => {
  const attribute = [null, { name: 'Colour', value: 'Red' }];
  await show({
    id: 'a',
    title: 'Lamp',
    images: null,
    categoryTree: null,
    category: { name: 'Home' },
    attribute,
  });
  expect(screen.getByText('Home')).toBeTruthy();
  expect(screen.getByText('Red')).toBeTruthy();
});

it('tells the ad network first of a look at the seller', async () => {
  await show({ id: 'a', title: 'Lamp', userId: 'u2', user: { displayName: 'Dana' } });
  calls.length = 0;
  fireEvent.click(screen.getByRole('button', { name: /Dana/ }));
  const names = calls.map(({ service, values }) => `${service}: ${String(values[0])}`);
  expect(names.slice(-2)).toEqual(['adNetwork: Seller Profile', 'marketing: Seller Profile']);
});
