import { createActions } from '#/core/base/actions';
import { createReducer } from '#/core/base/reducer';
import { noMessage, resetMessage, type MessageState } from '#/core/base/slice-message';
import type { DeliverySlot, Id } from '#/core/records';

/** What the seller can download for an order. */
export type OrderPaper = 'label' | 'invoice';

/** What the seller is told when such a file doesn't come: keys of the dictionary. */
export const paperFailures: Record<OrderPaper, string> = {
  label: 'lable_unavailable_download',
  invoice: 'invoice_unavailable_download',
};

/** What the seller does with orders. The one in front is the current item of `myItems`. */
export interface OrderDetailsState extends MessageState {
  /** The order that is being loaded again. */
  orderRefreshLoader: Id | null;
  /** The orders whose answer is on its way to the marketplace. */
  orderActionLoader: Id[];
  /** The reason as the seller has read it, in the language of that moment. */
  orderRejectReason: string | null;
  pickupTimeSelected: { orderId: Id; slot: DeliverySlot } | null;
  downloadLoader: boolean;
  orderReturnLoader: boolean;
  orderReturnAcknowledged: boolean;
  orderReturnAcknowledgeErrorMessage: string | null;
}

export const initialState: OrderDetailsState = {
  orderRefreshLoader: null,
  orderActionLoader: [],
  orderRejectReason: null,
  pickupTimeSelected: null,
  ...noMessage,
  downloadLoader: false,
  orderReturnLoader: false,
  orderReturnAcknowledged: false,
  orderReturnAcknowledgeErrorMessage: null,
};

export const { Creators: OrderDetailsActions, Types: OrderDetailsTypes } = createActions({
  orderAccept: (orderId: Id) => ({ orderId }),
  orderReject: (orderId: Id) => ({ orderId }),
  orderPacked: (orderId: Id) => ({ orderId }),
  orderActionLoaderClear: (orderId: Id) => ({ orderId }),
  soldItemsReload: () => ({}),
  orderRejectReason: (reason: string) => ({ reason }),
  orderPickupTimeSelected: (timeSelected: DeliverySlot, orderId: Id) => ({ timeSelected, orderId }),
  orderRefreshed: (orderId: Id) => ({ orderId }),
  orderRefreshedFinish: () => ({}),
  sellerNoteDownload: (orderId: Id, paper: OrderPaper) => ({ orderId, paper }),
  sellerNoteDownloaded: () => ({}),
  /** Every screen with a message sheet declares these two: each of them reaches all that are open. */
  setMessage: (message: string, messageType: string | null) => ({ message, messageType }),
  resetMessage: () => ({}),
  orderReturnAcknowledge: (orderId: Id) => ({ orderId }),
  orderReturnAcknowledgeDone: () => ({}),
  orderReturnAcknowledgeFail: (errorMessage?: string) => ({ errorMessage }),
});

const acting = ({ orderActionLoader }: OrderDetailsState, { orderId }: { orderId: Id }) => ({
  orderActionLoader: [...orderActionLoader, orderId],
});

export const orderDetailsReducer = createReducer(initialState, OrderDetailsActions, {
  orderAccept: acting,
  orderReject: acting,
  orderPacked: acting,
  orderActionLoaderClear: ({ orderActionLoader, pickupTimeSelected }, { orderId }) => ({
    orderActionLoader: orderActionLoader.filter((id) => id !== orderId),
    pickupTimeSelected: pickupTimeSelected?.orderId === orderId ? null : pickupTimeSelected,
  }),
  orderRejectReason: (_, { reason }) => ({ orderRejectReason: reason }),
  orderPickupTimeSelected: (_, { timeSelected: slot, orderId }) => ({
    pickupTimeSelected: { orderId, slot },
  }),
  orderRefreshed: (_, { orderId }) => ({ orderRefreshLoader: orderId }),
  orderRefreshedFinish: () => ({ orderRefreshLoader: null }),
  sellerNoteDownload: () => ({ downloadLoader: true }),
  sellerNoteDownloaded: () => ({ downloadLoader: false }),
  // What the checkout or a purchase has to tell is no news of this order.
  setMessage: (_, { message, messageType }) =>
    Object.values(paperFailures).includes(message)
      ? { downloadLoader: false, message, messageType }
      : undefined,
  resetMessage,
  orderReturnAcknowledge: () => ({ orderReturnLoader: true, orderReturnAcknowledgeErrorMessage: null }),
  orderReturnAcknowledgeDone: () => ({ orderReturnLoader: false, orderReturnAcknowledged: true }),
  orderReturnAcknowledgeFail: (_, { errorMessage }) => ({
    orderReturnLoader: false,
    orderReturnAcknowledged: false,
    orderReturnAcknowledgeErrorMessage: errorMessage ?? null,
  }),
});
