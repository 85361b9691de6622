import { path } from '#/core/http/client';
import { api } from '#/core/http/clients';
import type { Id, ListQuery, OrderRecord } from '#/core/records';

/** What sellers do with the orders of their own listings. */

export const getOrdersToTrackService = (sellerId: Id, query: ListQuery) =>
  api.get<OrderRecord[]>(path`api/Sellers/${sellerId}/orders`, query);

export const getOneOrdersToTrackService = (sellerId: Id, orderId: Id, query?: ListQuery) =>
  api.get<OrderRecord>(path`api/Sellers/${sellerId}/orders/${orderId}`, query);

/** The orders that wait for the seller. */
export const getPendingOrdersToTrackService = (sellerId: Id, query: ListQuery) =>
  api.get<OrderRecord[]>(path`api/Sellers/${sellerId}/orders/pending`, query);

export const acceptOrderService = (sellerId: Id, orderId: Id) =>
  api.post(path`api/Sellers/${sellerId}/orders/${orderId}/accept`);

export const rejectOrderService = (sellerId: Id, orderId: Id, body: { reason: string | null }) =>
  api.post(path`api/Sellers/${sellerId}/orders/${orderId}/reject`, body);

/** When the courier is to come. */
interface PickupSlot {
  time: string;
  displayName?: string;
}
export const packedService = (sellerId: Id, orderId: Id, body: { pickupSlot: PickupSlot[] }) =>
  api.post(path`api/Sellers/${sellerId}/orders/${orderId}/packed`, body);

export const shippedService = (sellerId: Id, orderId: Id) =>
  api.post(path`api/Sellers/${sellerId}/orders/${orderId}/shipped`);

export const returnOrderAcknowledgeService = (sellerId: Id, orderId: Id) =>
  api.post(path`api/Sellers/${sellerId}/orders-return/${orderId}/acknowledge`);

// Both come as the bytes of a PDF.
const pdf = {
  headers: { 'Content-Type': 'application/pdf', Accept: 'application/pdf' },
  raw: true,
} as const;

export const downloadSellerNote = (sellerId: Id, orderId: Id) =>
  api.get<ArrayBuffer>(path`api/Sellers/${sellerId}/orders/${orderId}/download-seller-note`, undefined, pdf);

export const downloadShippingLabel = (sellerId: Id, orderId: Id) =>
  api.get<ArrayBuffer>(
    path`api/Sellers/${sellerId}/orders/${orderId}/download-shipping-label`,
    undefined,
    pdf,
  );
