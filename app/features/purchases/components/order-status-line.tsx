import { T } from '#/components/basic';
import type { OrderStatus } from '#/core/records';
import { orderStatusLabel } from '#/features/purchases/state/order-rules';
import { useTranslation } from '#/i18n/use-translation';

/** Says how far an order is. */
export function OrderStatusLine({ status }: { status: OrderStatus }) {
  const label = useTranslation('product')('status');
  const text = useTranslation('statuses')(orderStatusLabel(status));
  // Some labels are written in small letters.
  return <T isPlain title={`${label} : ${text.charAt(0).toUpperCase()}${text.slice(1)}`} />;
}
