import type { AddressRecord } from './address';
import type { DateText, Id } from './common';
import type { SellerItemRecord } from './product';

export const orderStatuses = [
  'unpaid',
  'paid',
  'accepted',
  'rejected',
  'packed',
  'shipped',
  'out-for-pickup',
  'picked',
  'out-for-delivery',
  'delivered',
  'delivery-confirmed',
  'completed',
  'cancelled',
] as const;
export type OrderStatus = (typeof orderStatuses)[number];

export interface PaymentTransaction {
  amount: number;
  transactionDate?: DateText;
  paymentMethod?: { name?: string };
  /** `paymentMode` is "Wallet" for the part that wallet credit paid. */
  gatewayResponse?: {
    paymentMode?: string;
    Result?: string;
    PaymentID?: string;
    TranID?: string;
    Ref?: string;
  };
}

export type ReturnStatus = 'pending' | 'approved' | 'rejected';

export interface OrderReturn {
  id: Id;
  orderId?: Id;
  status?: ReturnStatus;
  createdOn?: DateText;
  approvedDate?: DateText;
  rejectedDate?: DateText;
  returnCompletedDate?: DateText;
  reason?: string;
  comment?: string;
  reviewNote?: string;
  attachments?: string[];
}

type StatusDate =
  | 'paidDate'
  | 'acceptedDate'
  | 'rejectedDate'
  | 'packedDate'
  | 'outForPickupDate'
  | 'pickedDate'
  | 'outForDeliveryDate'
  | 'deliveryDate'
  | 'deliveredDate'
  | 'confirmedDate'
  | 'completedDate';

/** An order as its buyer and its seller see it. The date of a status is absent until it is reached. */
export interface OrderRecord extends Partial<Record<StatusDate, DateText>> {
  id: Id;
  orderNumber: string;
  status: OrderStatus;
  date: DateText;
  price: number;
  currency?: string;
  /** The accepted offer that this order pays. */
  offerId?: Id;
  coupon?: string;
  priceDiscount?: number;
  useWallet?: boolean;
  freeShipping?: boolean;
  paymentTransaction?: PaymentTransaction[];
  /** The product as it was when it was ordered. */
  productDetails?: SellerItemRecord;
  shippingAddress?: AddressRecord;
  billingAddress?: AddressRecord;
  pickupAddress?: AddressRecord;
  user?: { displayName?: string; profileImage?: string };
  sellerId?: Id;
  sellerEarning?: number;
  feedbacks?: { createdOn?: DateText }[];
  /** The first is the current one. */
  returns?: OrderReturn[];
}

/** A delivered order that waits for the buyer's rating. */
export interface UnratedOrder {
  id: Id;
  price?: number;
  deliveryDate?: DateText;
  product?: { title?: string; images?: string[] };
  seller?: { user?: { displayName?: string } };
}

/** An order to place: of a product, or of an accepted offer. */
export interface NewOrderRequest {
  quantity: number;
  billingAddress: AddressRecord;
  shippingAddress: AddressRecord;
  productId?: Id;
  offerId?: Id;
  shippingMethodId?: Id;
  useWallet: boolean;
  discountCoupon?: string;
}

export interface Coupon {
  couponCode: string;
  name?: string;
  description?: string;
  validTill?: DateText;
  visible?: boolean;
  discountType: 'percent' | 'flat';
  discountValue: number;
  maximumDiscount?: number;
}
