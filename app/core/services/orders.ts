import { encodeQuery, path } from '#/core/http/client';
import { api } from '#/core/http/clients';
import type { Confirmation } from '#/core/http/response';
import type {
  Coupon,
  DeliverySlot,
  Id,
  ListQuery,
  NewOrderRequest,
  OrderRecord,
  OrderReturn,
  PickedMedia,
  UnratedOrder,
} from '#/core/records';
import { mediaForm } from '#/platform/media-form';
import { languageQuery } from './list-query';

/** What buyers order, from the checkout to the return. Sellers handle the same orders by `seller-order-services`. */

// Checkout

export const getDeliverySlotsService = (query: ListQuery) =>
  api.get<DeliverySlot[]>('api/Settings/delivery-slots', query);

export const newOrderService = (body: NewOrderRequest) =>
  api.post<OrderRecord>('api/Orders/new-order', body, { query: languageQuery() });

/** Orders what an accepted offer was about. */
export const newOrderOfferService = (body: NewOrderRequest) =>
  api.post<OrderRecord>('api/Orders/offer/new-order', body);

export const getCouponService = (query: ListQuery) => api.get<Coupon[]>('api/Orders/coupons-list', query);

export const checkCouponService = (query: { couponCode: string; productId: Id }) =>
  api.get<Coupon>('api/Orders/check-coupon', query);

/**
 * The address of the page that takes the payment of an order. The server knows the buyer by the token in it: never log
 * this address, nor show it.
 */
export const paymentPage = (orderId: Id, methodId: Id, accessToken: string) =>
  api.getBaseURL() +
  path`api/Orders/${orderId}/payment-method/${methodId}/checkout` +
  encodeQuery({ access_token: accessToken });

// The buyer's orders

export const getOrderService = (userId: Id, query: ListQuery) =>
  api.get<OrderRecord[]>(path`api/Users/${userId}/orders`, query);

export const getOrderDetailService = (userId: Id, orderId: Id) =>
  api.get<OrderRecord>(path`api/Users/${userId}/orders/${orderId}`, languageQuery());

/** The invoice as the bytes of a PDF. */
export const downloadInvoiceService = (userId: Id, orderId: Id) =>
  api.get<ArrayBuffer>(path`api/Users/${userId}/orders/${orderId}/download-invoice`, undefined, {
    headers: { 'Content-Type': 'application/json', Accept: 'application/pdf' },
    raw: true,
  });

// Ratings and returns

export const getUnratedOrders = (userId: Id) =>
  api.get<UnratedOrder[]>(path`api/Users/${userId}/unrate-orders`);

export const orderFeedbackService = (userId: Id, orderId: Id, body: { rating: number; comment: string }) =>
  api.post<Confirmation>(path`api/Users/${userId}/orders/${orderId}/feedback`, body);

export const createReturnRequest = (
  orderId: Id,
  { reason, comment }: { reason: string; comment: string },
  files: PickedMedia[],
) =>
  api.post<OrderReturn>(path`api/Orders/${orderId}/return-request`, mediaForm(files), {
    query: { reason, comment },
  });

/** The buyer agrees to pay for sending an item back. */
export const acceptShippingCost = (orderId: Id, returnRequestId: Id) =>
  api.post(path`api/Orders/${orderId}/return-request/${returnRequestId}/accept-shipping-payment`, undefined, {
    query: languageQuery(),
  });
