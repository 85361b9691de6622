import { itemsOf } from '#/core/base/items-of';
import type { OrderRecord, OrderStatus } from '#/core/records';

const labels: Partial<Record<OrderStatus, string>> = {
  // The bank can still be at it, or has refused, or the buyer has given up: the marketplace doesn't tell which.
  unpaid: 'payment_unconfirmed',
  paid: 'order_placed',
  rejected: 'order_rejected',
  accepted: 'order_accepted',
  packed: 'pick_up_scheduled',
  'out-for-pickup': 'driver_out_for_pickup',
  picked: 'item_picked_by_courier',
  'out-for-delivery': 'out_for_delivery',
  delivered: 'item_delivered',
  completed: 'complete',
};

/** What a buyer reads as the status of an order: a key of the namespace "statuses", which holds the others as they are. */
export const orderStatusLabel = (status: OrderStatus) => labels[status] ?? status;

const received: OrderStatus[] = ['delivered', 'delivery-confirmed', 'completed'];

/** Whether the buyer has got the item, and hasn't rated its seller yet. */
export const isUnrated = ({ status, feedbacks }: OrderRecord) =>
  received.includes(status) && itemsOf(feedbacks).length === 0;

/** Whether the buyer can still ask to return the item. */
export const isReturnable = ({ status, returns }: OrderRecord) =>
  status === 'delivered' && itemsOf(returns).length === 0;

/** The orders that the buyer is looking for: those of the chosen type whose item has the text in its title. */
export function narrowedOrders(orders: readonly OrderRecord[], searchText: string, type?: string) {
  const sought = searchText.trim().toUpperCase();
  return orders.filter(
    ({ status, productDetails }) =>
      (type !== 'cancel order' || status === 'cancelled') &&
      (productDetails?.title ?? '').toUpperCase().includes(sought),
  );
}
