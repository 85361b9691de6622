// @vitest-environment node
import { afterEach, expect, it, vi } from 'vitest';
import type { OrderRecord, SellerItemRecord } from '#/core/records';
import { openMarketplace } from './marketplace';
import { open } from './open-marketplace';
import { moveOrder } from './orders';
import { sampleAccounts } from './server';
import { balances } from './wallet';

// Runs after a failed test too, so a faked `setTimeout` does not leak into the next one.
afterEach(() => void vi.useRealTimers());

/**
 * Logs in a sample seller at a marketplace opened for this one test. `ask` puts the shop's path
 * into a short name: "GET orders" is sent as "GET api/Sellers/…/orders".
 */
async function openDesk() {
  const { call, logIn } = open();
  const { token, user } = await logIn(sampleAccounts[1]);
  const shop = `api/Sellers/${user.seller?.id}`;
  const ask = <T>(name: string, body?: object) => {
    // The name is cut at its spaces, so a path must not contain one.
    const [method, path] = name.split(' ');
    return call<T>(`${method} ${shop}/${path}`, { token, body });
  };
  const orders = async (status: string) =>
    (await ask<OrderRecord[]>('GET orders')).data.filter((order) => order.status === status);
  return { ask, orders };
}

it('takes an order from its acceptance to the payout, each step once', async () => {
  const { ask, orders } = await openDesk();
  const [{ id }] = await orders('paid');
  const pickupSlot = [{ time: '8 am' }];
  // Steps out of turn come first: a paid order has no label yet and can't be packed. After the
  // acceptance it can't be rejected any more.
  expect(await ask(`GET orders/${id}/download-shipping-label`)).toMatchObject({ status: 404 });
  expect(await ask(`POST orders/${id}/packed`, { pickupSlot })).toMatchObject({ status: 422 });
  expect(await ask(`POST orders/${id}/accept`)).toMatchObject({ status: 204 });
  expect(await ask(`POST orders/${id}/reject`, { reason: 'No' })).toMatchObject({ status: 422 });

  // Has to come before the packing, because a timer started on the real clock would not follow the
  // jump of 200 seconds below. Only `setTimeout` is faked; the rest of the clock runs on.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  await ask(`POST orders/${id}/packed`, { pickupSlot });
  const label = await ask<string>(`GET orders/${id}/download-shipping-label`);
  expect(label.headers['content-type']).toBe('application/pdf');
  vi.advanceTimersByTime(200_000);
  expect(await ask(`GET orders/${id}`)).toMatchObject({ data: { status: 'completed' } });
});

it('gives the buyer of a rejected order the money back', () => {
  const market = openMarketplace();
  const order = market.orders.find(({ status }) => status === 'paid')!;
  // A wallet may have no balance in this currency yet, which counts as 0 below.
  const inWallet = () => balances(market, order.buyer).find(({ currency }) => currency === order.currency);
  const before = inWallet()?.amount ?? 0;
  moveOrder(market, order, 'rejected');
  // Sums of decimal fractions are not exact, so the amounts are compared as nearly equal.
  expect(inWallet()?.amount).toBeCloseTo(before + order.price);
});

it('keeps a listing that somebody is waiting for', async () => {
  const { ask, orders } = await openDesk();
  const [{ productDetails }] = await orders('accepted');
  // The refusal alone would not show that the listing is still there, so the list is fetched
  // afterwards.
  expect(await ask(`DELETE listings/${productDetails?.id}`)).toMatchObject({ status: 422 });
  const { data } = await ask<SellerItemRecord[]>('GET listings');
  expect(data.map(({ id }) => id)).toContain(productDetails?.id);
});
