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

/** What the seller does with the order in front. The order itself is the current item of `myItems`. */
export interface OrderDetailsState extends MessageState {
  orderRefreshLoader: boolean;
  orderActionLoader: boolean;
  /** The reason as the seller has read it, in the language of that moment. */
  orderRejectReason: string | null;
  pickupTimeSelected: DeliverySlot | null;
  downloadLoader: boolean;
  orderReturnLoader: boolean;
  orderReturnAcknowledged: boolean;
  orderReturnAcknowledgeErrorMessage: string | null;
}

export const initialState: OrderDetailsState = {
  orderRefreshLoader: false,
  orderActionLoader: false,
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
  orderActionLoaderClear: () => ({}),
  orderRejectReason: (reason: string) => ({ reason }),
  orderPickupTimeSelected: (timeSelected: DeliverySlot) => ({ timeSelected }),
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

const acting = () => ({ orderActionLoader: true });

export const orderDetailsReducer = createReducer(initialState, OrderDetailsActions, {
  orderAccept: acting,
  orderReject: acting,
  orderPacked: acting,
  orderActionLoaderClear: () => ({ orderActionLoader: false, pickupTimeSelected: null }),
  orderRejectReason: (_, { reason }) => ({ orderRejectReason: reason }),
  orderPickupTimeSelected: (_, { timeSelected }) => ({ pickupTimeSelected: timeSelected }),
  orderRefreshed: () => ({ orderRefreshLoader: true }),
  orderRefreshedFinish: () => ({ orderRefreshLoader: false }),
  sellerNoteDownload: () => ({ downloadLoader: true }),
  sellerNoteDownloaded: () => ({ downloadLoader: false }),
  // What the checkout or a purchase has to tell is no news of this order.
  setMessage: (_, { message, messageType }) =>
    Object.values(paperFailures).includes(message)
      ? { downloadLoader: false, message, messageType }
      : undefined,
  resetMessage,
  orderReturnAcknowledge: () => ({ orderReturnLoader: true }),
  orderReturnAcknowledgeDone: () => ({ orderReturnLoader: false, orderReturnAcknowledged: true }),
  orderReturnAcknowledgeFail: (_, { errorMessage }) => ({
    orderReturnLoader: false,
    orderReturnAcknowledged: false,
    orderReturnAcknowledgeErrorMessage: errorMessage ?? null,
  }),
});
