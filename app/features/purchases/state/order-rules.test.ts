import { expect, it } from 'vitest';
import { orderStatuses, type OrderRecord, type OrderReturn } from '#/core/records';
import { translate } from '#/i18n/translate';
import { checkPaymentTypeUsed } from './order-payments';
import { narrowedOrders, orderStatusLabel } from './order-rules';
import { orderSteps } from './order-steps';

const order = (more: Partial<OrderRecord>) => ({ id: 'a', date: 'ordered', ...more }) as OrderRecord;

it('has words for every status in both languages', () => {
  const wordless = orderStatuses.flatMap((status) =>
    (['en', 'ar'] as const)
      .filter((language) => {
        const key = orderStatusLabel(status);
        const text = translate(language, key, { ns: 'statuses' });
        return !text || (text === key && key.includes('-'));
      })
      .map((language) => [status, language]),
  );
  expect(wordless).toEqual([]);
});

/** The steps after the delivery, with a mark for each that is done and for each that opens the return. */
const ending = (request?: Partial<OrderReturn>) =>
  orderSteps(order({ returns: request && [{ id: 'r', createdOn: 'asked', ...request }] }), {
    hidesPickup: true,
    isRejected: false,
  })
    .slice(7)
    .map(({ text, date, opensReturn }) => `${text} ${date ?? '-'}${opensReturn ? ' view' : ''}`);

it.each([
  ['no return', undefined, ['indicator10 -']],
  ['a new return', { status: 'pending' }, ['indicator9BPA asked view', 'indicator10rc -']],
  [
    'an approved return',
    { status: 'approved', approvedDate: 'yes' },
    ['indicator9BPA asked', 'indicator9BA yes view', 'indicator10rc -'],
  ],
  [
    'a completed return',
    { status: 'approved', approvedDate: 'yes', returnCompletedDate: 'back' },
    ['indicator9BPA asked', 'indicator9BA yes view', 'indicator10rc back'],
  ],
  [
    'a refused return',
    { status: 'rejected', rejectedDate: 'no' },
    ['indicator9BPA asked', 'indicator9BR no view', 'indicator10rc -'],
  ],
] as const)('ends the way of an order with %s', (_, request, steps) => {
  expect(ending(request)).toEqual(steps);
});

it('ends the way of a rejected order at once', () => {
  const steps = orderSteps(order({ rejectedDate: 'no' }), { hidesPickup: true, isRejected: true });
  expect(steps.map(({ text, date }) => [text, date])).toEqual([
    ['indicator1', 'ordered'],
    ['indicator2R', 'no'],
  ]);
});

it('finds the last payment of each kind', () => {
  const wallet = (amount: number) => ({ amount, gatewayResponse: { paymentMode: 'Wallet' } });
  const knet = (amount: number) => ({ amount, paymentMethod: { name: 'KNET' } });
  const { gateway, wallet: fromWallet } = checkPaymentTypeUsed([wallet(1), knet(2), wallet(3), knet(4)]);
  expect([gateway?.amount, fromWallet?.amount]).toEqual([4, 3]);
  const other = { amount: 5, paymentMethod: { name: 'Apple Pay' } };
  expect(checkPaymentTypeUsed([wallet(1), other]).gateway).toBe(other);
  expect(checkPaymentTypeUsed(undefined)).toEqual({ gateway: undefined, wallet: undefined });
});

it('finds orders by a part of their title and by their type', () => {
  const orders = [
    order({ id: 'lamp', productDetails: { title: 'Desk Lamp' } as never }),
    order({ id: 'chair', status: 'cancelled', productDetails: { title: 'Desk chair' } as never }),
    order({ id: 'untold' }),
  ];
  const found = (text: string, type?: string) => narrowedOrders(orders, text, type).map(({ id }) => id);
  expect(found(' lamp')).toEqual(['lamp']);
  expect(found('DESK', 'cancel order')).toEqual(['chair']);
  expect(found('', 'order')).toEqual(['lamp', 'chair', 'untold']);
});
