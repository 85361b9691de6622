import type { PageVisit } from '#/platform/embedded-page-props';
import type { PaymentResult } from './payment-webview-slice';

/**
 * What the page that the buyer has reached says of the payment. A page can be titled a success at the address of a
 * failure: then both count, the failure last.
 */
export function resultsOf({ url, title }: PageVisit): PaymentResult[] {
  const isSuccess = url.includes('/success');
  const isFailure = url.includes('/failed');
  if (isSuccess && isFailure) return [];
  return [
    ...(isSuccess || title === 'Payment Success' ? (['order_placed_successfully'] as const) : []),
    ...(isFailure ? (['payment_failed'] as const) : []),
  ];
}
