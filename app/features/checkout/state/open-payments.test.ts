import { afterEach, expect, it } from 'vitest';
import { flashMessages } from '#/core/flash-messages';
import type { OrderStatus } from '#/core/records';
import { RootScreenActions } from '#/core/session/root-slice';
import { myPurchasesRootSelector } from '#/features/purchases/state/my-purchases-selectors';
import { MyPurchasesActions, myPurchasesReducer } from '#/features/purchases/state/my-purchases-slice';
import { OrderDetailActions, orderDetailReducer } from '#/features/purchases/state/order-detail-slice';
import { startApp } from '#/testing/app';
import { hideOpenPayments, openPaymentsOf, warnOfPayment } from './open-payments';

afterEach(hideOpenPayments);
const warnings = () => flashMessages.all().map(({ message }) => message);
const order = (id: string, status: OrderStatus) => ({ id, status });

/** The app as it starts again, after the phone has ended it while two users paid. */
async function restart(userId: string, status: OrderStatus = 'unpaid') {
  const app = await startApp({
    stored: { userId, accessToken: 't', openPayments: { o1: 'u', o2: 'other', o3: 'u' } },
    answers: {
      [`GET api/Users/${userId}/profile`]: { id: userId },
      [`GET api/Users/${userId}/orders`]: [order('o1', 'unpaid'), order('o3', 'paid')],
      [`GET api/Users/${userId}/orders/o1`]: order('o1', status),
    },
    slices: { myPurchases: myPurchasesReducer, orderDetail: orderDetailReducer },
  });
  await app.dispatch(RootScreenActions.restoreUser('t', userId));
  return app;
}

it('warns a user who was paying when the app ended, and nobody else', async () => {
  const { dispatch } = await restart('u');
  expect(warnings()).toEqual(['order_unconfirmed']);
  await dispatch(RootScreenActions.deactivateSignout());
  expect(warnings()).toEqual([]);
  // The payment page closes after its user has left.
  warnOfPayment('o1');
  await dispatch(RootScreenActions.signIn({ id: 'somebody' }, 't2'));
  expect(warnings()).toEqual([]);
  await dispatch(RootScreenActions.deactivateSignout());
  await dispatch(RootScreenActions.signIn({ id: 'u' }, 't3'));
  expect(warnings()).toEqual(['order_unconfirmed']);
});

it('is done with that once the warning is tapped', async () => {
  const { dispatch } = await restart('u');
  flashMessages.all()[0].onTap?.();
  await dispatch();
  expect(await openPaymentsOf('u')).toEqual([]);
  expect(await openPaymentsOf('other')).toEqual(['o2']);
});

it('is done with that once the orders tell of each payment, and renews the row of one', async () => {
  const { dispatch, read } = await restart('u', 'paid');
  await dispatch(MyPurchasesActions.myPurchasesRequest('u'));
  expect(warnings()).toEqual(['order_unconfirmed']);
  expect(await openPaymentsOf('u')).toEqual(['o1']);
  await dispatch(OrderDetailActions.orderDetailRequest('o1'));
  expect(warnings()).toEqual([]);
  expect(await openPaymentsOf('u')).toEqual([]);
  expect(read(myPurchasesRootSelector).orderData).toEqual([order('o1', 'paid'), order('o3', 'paid')]);
});
