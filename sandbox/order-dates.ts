import type { OrderStatus } from '#/core/records';
import type { Order } from './marketplace';

/** The date that an order gets when it reaches a status. */
export const dateOf: Partial<Record<OrderStatus, keyof Order['dates']>> = {
  paid: 'paidDate',
  accepted: 'acceptedDate',
  rejected: 'rejectedDate',
  packed: 'packedDate',
  'out-for-pickup': 'outForPickupDate',
  picked: 'pickedDate',
  'out-for-delivery': 'outForDeliveryDate',
  delivered: 'deliveryDate',
  'delivery-confirmed': 'confirmedDate',
  completed: 'completedDate',
};
