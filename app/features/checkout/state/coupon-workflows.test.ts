import { afterEach, expect, it, vi } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import type { Coupon } from '#/core/records';
import { logMarketingEvent } from '#/device/marketing';
import { startApp } from '#/testing/app';
import { later, refusal, settled, type Answer } from '#/testing/server';
import { availableCouponStateSelector } from './available-coupon-selectors';
import { AvailableCouponActions, availableCouponReducer } from './available-coupon-slice';
import { couponCodeStateSelector } from './coupon-code-selectors';
import { CouponCodeActions, couponCodeReducer } from './coupon-code-slice';

vi.mock('#/device/marketing', async (original) => ({
  ...(await original<object>()),
  logMarketingEvent: vi.fn(),
}));

const ten: Coupon = { couponCode: 'TEN', discountType: 'percent', discountValue: 10, visible: true };
const secret: Coupon = { ...ten, couponCode: 'SECRET', visible: false };
const list = 'GET api/Orders/coupons-list';
const check = 'GET api/Orders/check-coupon';

afterEach(() => flashMessages.all().forEach(({ id }) => flashMessages.remove(id)));

async function start(answers: Record<string, Answer>) {
  const app = await startApp({
    answers,
    slices: { couponCode: couponCodeReducer, availableCoupon: availableCouponReducer },
    user: { id: 'u' },
  });
  return {
    ...app,
    typed: () => app.read(couponCodeStateSelector),
    available: () => app.read(availableCouponStateSelector),
  };
}
const typeCode = CouponCodeActions.checkCouponRequest({ couponCode: 'TEN', productId: 'lamp' });

it('lists the coupons that are for everybody, on both screens', async () => {
  const codeless = { ...ten, couponCode: undefined };
  const { dispatch, typed, available, answers } = await start({ [list]: [ten, secret, null, codeless] });
  await dispatch(AvailableCouponActions.couponRequest());
  expect([typed(), available()]).toMatchObject([
    { couponList: [ten] },
    { couponList: [ten], isLoading: false },
  ]);
  answers[list] = refusal(500);
  await dispatch(AvailableCouponActions.couponRequest());
  for (const state of [typed(), available()])
    expect(state).toMatchObject({ couponList: [ten], isLoading: false, hasFailed: true });
});

it.each<[string, Answer, object, boolean]>([
  ['good', ten, { couponData: ten, message: 'coupon_applied_successfully', messageType: 'Success' }, false],
  ['refused', refusal(400, 'Expired'), { couponData: null, message: 'Expired', messageType: null }, false],
  ['not checked', refusal(500, 'Broken'), { couponData: null, message: null }, true],
])('tells of a code that is %s', async (_, answer, outcome, isReported) => {
  vi.mocked(logMarketingEvent).mockClear();
  const { dispatch, typed } = await start({ [check]: answer });
  await dispatch(typeCode);
  expect(typed()).toMatchObject({ ...outcome, isLoading: false });
  expect(vi.mocked(logMarketingEvent).mock.calls).toEqual(
    isReported ? [['Coupon Code Failed', { 'Product ID': 'lamp', 'Coupon Code': 'TEN' }]] : [],
  );
});

it('is never silent about a code that was refused', async () => {
  const { dispatch } = await start({ [check]: refusal(404) });
  await dispatch(typeCode);
  const [message, ...others] = flashMessages.all();
  expect(message).toMatchObject({ type: 'danger', message: 'error' });
  expect(others).toEqual([]);
});

it('forgets a code whose answer comes after the screen has closed', async () => {
  const answer = later<Coupon>();
  const { dispatch, typed } = await start({ [check]: answer.wait });
  await dispatch(typeCode, CouponCodeActions.resetCouponCodeScreen());
  answer.answer(ten);
  await settled();
  expect(typed()).toMatchObject({ couponData: null, message: null });
});
