// @vitest-environment node
import { afterEach, expect, it, vi } from 'vitest';
import type { ProductRecord, SellerItemRecord } from '#/core/records';
import { open } from './open-marketplace';
import { sampleAccounts } from './server';

// Puts the real timers back even if an expectation has failed.
afterEach(() => void vi.useRealTimers());

it('shows buyers the changes of a listing only after they have been submitted and approved', async () => {
  const { call, logIn } = open();
  const { token, user } = await logIn(sampleAccounts[1]);
  const shop = `api/Sellers/${user.seller?.id}/listings`;
  const { data: listings } = await call<SellerItemRecord[]>(`GET ${shop}`, { token });
  // The listing must be on sale, or its public price could not be read, and must have no edits in
  // hand, or the first submission below would not be refused.
  const { id, salePrice } = listings.find((one) => one.published && one.updates?.status === 'up-to-date')!;
  const change = (price: number, text = 'As good as new.') =>
    call<SellerItemRecord>(`PATCH ${shop}/${id}`, {
      token,
      body: { price, description: { en: text, ar: null } },
    });
  const submit = () => call<SellerItemRecord>(`POST ${shop}/${id}/submit-updates`, { token });
  // Asks without a token, and so sees the price as a buyer does.
  const price = async () => (await call<ProductRecord>(`GET api/Products/${id}`)).data.salePrice;

  expect((await submit()).status).toBe(422);
  expect((await change(33)).data).toMatchObject({ salePrice: 33, updates: { status: 'not-submitted' } });
  await call(`DELETE ${shop}/${id}/updates`, { token });
  expect((await call<SellerItemRecord>(`GET ${shop}/${id}`, { token })).data.salePrice).toBe(salePrice);

  // Faked before the submission, so that the review's timer starts on the clock that is moved
  // forward below.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  await change(44);
  expect((await submit()).data.updates?.status).toBe('pending');
  expect(await price()).toBe(salePrice);
  vi.advanceTimersByTime(10_000);
  expect(await price()).toBe(44);

  // The phone number in the description is meant to make the review refuse the edit. The price
  // goes down with it: buyers still see 44, not 55.
  await change(55, 'Call me: 99887766.');
  await submit();
  vi.advanceTimersByTime(10_000);
  expect(await price()).toBe(44);
});
