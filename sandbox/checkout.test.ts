// @vitest-environment node
import { expect, it } from 'vitest';
import type { City, Coupon, OrderRecord, PaymentMethod, ProductRecord, WalletBalance } from '#/core/records';
import { amountsOf } from '#/features/checkout/state/amounts';
import { open } from './open-marketplace';
import { sampleAccounts } from './server';

/** A buyer before the shelves of one country, with an address there. */
async function shop(country: string) {
  const { call, logIn } = open();
  const { token, id } = await logIn();
  const read = async <T>(path: string) => (await call<T>(`GET api/${path}`, { token })).data;
  const [city] = await read<City[]>(`Settings/cities?country=${country}`);
  const products = await read<ProductRecord[]>(`Products/search?limit=100&country=${country}`);
  const [method] = await read<PaymentMethod[]>('Settings/payment-methods');
  const wallet = () => read<WalletBalance[]>(`Users/${id}/wallet`);
  const shippingAddress = { id: 'home', areaId: city.area?.[0].id };
  const order = (product: ProductRecord, more: object = {}) =>
    call<OrderRecord>('POST api/Orders/new-order', {
      token,
      body: { productId: product.id, shippingAddress, ...more },
    });
  const page = (orderId: string, asked = token) =>
    call<string>(`GET api/Orders/${orderId}/payment-method/${method.id}/checkout?access_token=${asked}`);
  /** Presses a button of the payment page, and tells where that leads. */
  const press = async (html: string, answer: string) => {
    const [, key] = /action="\/(payment\/[^"]+)"/.exec(html)!;
    const headers = { 'content-type': 'application/x-www-form-urlencoded' };
    const { headers: led } = await call(`POST ${key}`, { headers, payload: `answer=${answer}` });
    return String(led.location).split('/').at(-1);
  };
  const onSale = products.filter(({ currentStock }) => currentStock! > 0);
  return { call, logIn, token, id, read, onSale, shippingAddress, order, page, press, wallet };
}
const dueOn = (html: string) => Number(/id="due"><bdi>([\d.]+)/.exec(html)?.[1]);

it.each([
  ['KW', 3, undefined, false],
  ['KW', 3, 'AHLAN10', false],
  ['KW', 3, 'WEEKEND3', true],
  ['KW', 3, undefined, true],
  ['SA', 2, 'AHLAN10', false],
  ['SA', 2, 'WEEKEND3', true],
])('asks for the amount that the app shows (%s, %i decimals, coupon %s, wallet %s)', async (...given) => {
  const [country, decimals, code, usesWallet] = given;
  const { read, onSale, order, page, wallet } = await shop(country);
  const lowered = onSale.filter((product) => product.discountedPrice < product.salePrice);
  const byPrice = [...onSale].sort((one, other) => one.salePrice - other.salePrice);
  for (const product of [lowered[0], byPrice[0], byPrice.at(-1)!]) {
    const query = `couponCode=${code}&productId=${product.id}`;
    const coupon = code ? await read<Coupon>(`Orders/check-coupon?${query}`) : null;
    const balance = (await wallet()).find(({ currency }) => currency === product.currency)?.amount ?? 0;
    const { total, toPay } = amountsOf({ product, coupon, balance, usesWallet, decimals });
    const { data } = await order(product, { discountCoupon: code, useWallet: usesWallet });
    expect(data).toMatchObject({ status: 'unpaid', price: total });
    expect(dueOn((await page(data.id)).data)).toBe(toPay);
  }
});

it('takes the money once, and sells an item once', async () => {
  const { onSale, order, page, press, wallet } = await shop('KW');
  const item = onSale.find(({ currentStock, salePrice }) => currentStock === 1 && salePrice > 15)!;
  const [first, second] = [await order(item, { useWallet: true }), await order(item)];
  const mine = (await page(first.data.id)).data;
  const late = (await page(second.data.id)).data;
  expect(await press(mine, 'fail')).toBe('failed');
  expect((await wallet())[0].amount).toBe(12.5);
  expect([await press(mine, 'pay'), await press(mine, 'pay')]).toEqual(['success', 'success']);
  expect((await wallet())[0].amount).toBe(0);
  expect(await press(late, 'pay')).toBe('failed');
  expect((await order(item)).status).toBe(422);
});

it('turns down what can not be bought or paid', async () => {
  const { call, token, onSale, order, page } = await shop('KW');
  const [item] = onSale;
  const refused = [
    order(item, { discountCoupon: 'SUMMER25' }),
    order(item, { discountCoupon: 'NOSUCH' }),
    order(item, { shippingAddress: { areaId: 'elsewhere' } }),
    call('POST api/Orders/offer/new-order', { token, body: { offerId: 'none' } }),
    page((await order(item)).data.id, 'stale'),
  ];
  expect((await Promise.all(refused)).map(({ status }) => status)).toEqual([400, 404, 422, 404, 401]);
});

it('asks for the price of an accepted offer, which can be paid once', async () => {
  const { call, logIn, token, id, onSale, shippingAddress, page, press } = await shop('KW');
  const seller = await logIn(sampleAccounts[1]);
  const sellerId = seller.user.seller!.id;
  const item = onSale.find((one) => one.sellerId === sellerId && one.acceptOffers && one.salePrice > 20)!;
  const price = item.discountedPrice - 1.5;
  const body = { productId: item.id, price };
  const { data: offer } = await call<{ id: string }>(`POST api/Users/${id}/offers`, { token, body });
  const order = () =>
    call<OrderRecord>('POST api/Orders/offer/new-order', {
      token,
      body: { offerId: offer.id, shippingAddress, discountCoupon: 'YOUSEF15' },
    });
  expect((await order()).status).toBe(422);
  await call(`POST api/Sellers/${sellerId}/offers/${offer.id}/accept`, { token: seller.token });

  const { data } = await order();
  const coupon: Coupon = {
    couponCode: 'YOUSEF15',
    discountType: 'percent',
    discountValue: 15,
    maximumDiscount: 20,
  };
  const shown = { product: item, offerPrice: price, coupon, balance: 0, usesWallet: false, decimals: 3 };
  const html = (await page(data.id)).data;
  expect(dueOn(html)).toBe(amountsOf(shown).toPay);
  expect(await press(html, 'pay')).toBe('success');
  expect((await order()).status).toBe(422);
});
