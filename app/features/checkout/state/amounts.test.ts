import { describe, expect, it } from 'vitest';
import type { Coupon } from '#/core/records';
import { amountsOf, offerPriceOf, roundOff, type Purchase } from './amounts';

const percent = (discountValue: number, maximumDiscount?: number): Coupon => ({
  couponCode: 'P',
  discountType: 'percent',
  discountValue,
  maximumDiscount,
});
const flat = (discountValue: number, maximumDiscount?: number): Coupon => ({
  ...percent(discountValue, maximumDiscount),
  discountType: 'flat',
});
const unknown = { ...flat(5), discountType: 'gift' } as unknown as Coupon;

type Case = [what: string, given: Partial<Purchase>, [coupon: string, wallet: string, toPay: string]];
const at = (salePrice: number, discountedPrice = salePrice) => ({ salePrice, discountedPrice });

/** Each case at a price of 50 with an empty wallet, if it doesn't say otherwise. */
const cases: Record<number, Case[]> = {
  3: [
    ['nothing off', {}, ['0.000', '0.000', '50.000']],
    ['a percentage above its limit', { coupon: percent(10, 3) }, ['3.000', '0.000', '47.000']],
    ['a percentage below its limit', { coupon: percent(10, 30) }, ['5.000', '0.000', '45.000']],
    ['a percentage without a limit', { coupon: percent(15) }, ['7.500', '0.000', '42.500']],
    ['an amount above its limit', { coupon: flat(5, 3) }, ['3.000', '0.000', '47.000']],
    ['an amount below its limit', { coupon: flat(2, 3) }, ['2.000', '0.000', '48.000']],
    ['an amount above the price', { coupon: flat(80) }, ['50.000', '0.000', '0.000']],
    ['a coupon of another kind', { coupon: unknown }, ['0.000', '0.000', '50.000']],
    [
      'a percentage of an offer',
      { coupon: percent(10), offerPrice: 40, product: at(50, 45) },
      ['4.000', '0.000', '36.000'],
    ],
    [
      'a percentage of the lowered price',
      { coupon: percent(10), product: at(100, 66.6) },
      ['6.660', '0.000', '59.940'],
    ],
    [
      'a lowered price that the server leaves out',
      { product: { salePrice: 12.5 } as Purchase['product'] },
      ['0.000', '0.000', '12.500'],
    ],
    [
      'a wallet that pays a part',
      { coupon: percent(10, 3), balance: 10, usesWallet: true },
      ['3.000', '10.000', '37.000'],
    ],
    ['a wallet that pays all', { balance: 100, usesWallet: true }, ['0.000', '50.000', '0.000']],
    ['a wallet that is not used', { balance: 10 }, ['0.000', '10.000', '50.000']],
    [
      'a coupon that leaves nothing for the wallet',
      { coupon: flat(50), balance: 10, usesWallet: true },
      ['50.000', '0.000', '0.000'],
    ],
  ],
  2: [
    ['thirds', { coupon: percent(33.3333), product: at(9.99) }, ['3.33', '0.00', '6.66']],
    [
      'all at once',
      { coupon: percent(20, 15), offerPrice: 99.95, balance: 20.5, usesWallet: true },
      ['15.00', '20.50', '64.45'],
    ],
  ],
};

describe.each([3, 2])('with %i decimals', (decimals) => {
  it.each(cases[decimals])('%s', (_, given, amounts) => {
    const { couponValue, walletPart, toPay } = amountsOf({
      product: at(50),
      coupon: null,
      balance: 0,
      usesWallet: false,
      decimals,
      ...given,
    });
    expect([couponValue, walletPart, toPay].map((amount) => roundOff(amount, decimals))).toEqual(amounts);
  });
});

it('takes what is no price for no offer', () => {
  expect([40, '37.5'].map(offerPriceOf)).toEqual([40, 37.5]);
  const others = ['free', '-3', 0, '0', '', 'Infinity', '1e999', undefined, null, {}, NaN];
  expect(others.filter((given) => offerPriceOf(given) !== undefined)).toEqual([]);
});
