import { expect, it } from 'vitest';
import { CheckoutActions } from './checkout-slice';
import { resultsOf } from './payment-outcome';
import { initalState, PaymentWebviewActions, paymentWebviewReducer } from './payment-webview-slice';

it.each([
  ['https://pay.example/orders/1/success?ref=7', '', ['order_placed_successfully']],
  ['https://bank.example/done', 'Payment Success', ['order_placed_successfully']],
  ['https://pay.example/failed', 'Sorry', ['payment_failed']],
  ['https://pay.example/failed', 'Payment Success', ['order_placed_successfully', 'payment_failed']],
  ['https://pay.example/success?back=/failed', 'Payment Success', []],
  ['https://pay.example/Success', 'payment success', []],
  ['https://pay.example/api/Orders/1/payment-method/2/checkout', 'Pay', []],
])('%s, titled "%s": %j', (url, title, results) => {
  expect(resultsOf({ url, title, loading: false })).toEqual(results);
});

it('takes the message of another screen for no result', () => {
  const paid = paymentWebviewReducer(
    initalState,
    PaymentWebviewActions.setMessage('order_placed_successfully', 'Success'),
  );
  expect(paid.message).toBe('order_placed_successfully');
  const other = CheckoutActions.setMessage('please_select_address', 'Info');
  expect([initalState, paid].map((state) => paymentWebviewReducer(state, other))).toEqual([
    initalState,
    paid,
  ]);
});
