import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { ProductRecord } from '#/core/records';
import { adNetwork } from '#/platform/ad-network';
import type { OutsideCall } from '#/platform/outside-calls.web';
import { logFavouriteToggle, useEvents } from './product-events';

// vi.mock is hoisted above the imports, so the modules below see ENV as production; the other
// settings stay real.
vi.mock('#/core/base/settings', async (original) => ({ ...(await original<object>()), ENV: 'production' }));
afterEach(() => void vi.restoreAllMocks());

const product = {
  id: 'p1',
  title: 'Lamp',
  images: ['a.jpg'],
  salePrice: 17.2,
  discountedPrice: 12.9,
  sellerPrice: 11,
  currency: 'KWD',
  currentStock: 1,
  promoted: true,
} as ProductRecord;

const calls = (globalThis as unknown as { outsideCalls: OutsideCall[] }).outsideCalls;
const names = () => calls.map(({ service, values }) => `${service}: ${String(values[0])}`);
// Empties the array in place; a new array would leave `calls` pointing at the old one.
beforeEach(() => void calls.splice(0));

it('tells of a heart on a card what each kind of card knows', () => {
  logFavouriteToggle(product, false, true);
  logFavouriteToggle(product, true, false);
  expect(names()).toEqual([
    'adNetwork: Added To Favourite',
    'marketing: Added To Favourite',
    'adNetwork: Removed From Favourite',
    'marketing: Removed From Favourite',
  ]);
  // The calls alternate between the services, so indexes 1 and 3 are the marketing ones: first the
  // light card, then the full card.
  const [, light, , full] = calls.map(({ values }) => values[1]);
  // From 17.2 down to 12.9 is a discount of 25 percent.
  expect(light).toMatchObject({
    'Product ID': 'p1',
    'Product Discounted': 25,
    images: ['a.jpg'],
    quantity: 1,
  });
  expect(full).toMatchObject({ 'Product ID': 'p1', 'Product Price': 17.2, Quantity: 1 });
  expect(full).not.toHaveProperty('images');
});

it('reports a purchase that begins, in values that the ad network takes', () => {
  useEvents(product).buyNowEvent();
  // The list of ids arrives as JSON text and `promoted: true` as 1.
  const content = expect.objectContaining({
    content_ids: '["p1"]',
    value: 17.2,
    promoted: 1,
    fb_currency: 'KWD',
    currency: 'KWD',
  });
  const { addedToCart } = adNetwork.standardEvents;
  expect(calls[0].values).toEqual([addedToCart, content]);
  // 12 is the price to pay, 12.9, without its fraction.
  expect(calls[1].values).toEqual([addedToCart, 12, 'KWD', content]);
  const initiated = calls.find(({ service }) => service === 'marketing');
  // The marketing event carries sellerPrice, 11, where other events carry salePrice.
  expect(initiated?.values).toEqual(['Buy Now Initiated', expect.objectContaining({ 'Product Price': 11 })]);
});

it('reports nothing for a page without a product, and lets no failure out', () => {
  useEvents(undefined).itemProductViewEvent();
  expect(calls).toEqual([]);
  vi.spyOn(adNetwork, 'event').mockImplementation(() => {
    throw new Error('not linked');
  });
  expect(() => useEvents(product).itemProductViewEvent()).not.toThrow();
});
