import { itemsOf } from '#/core/base/items-of';
import type { DateText, OrderRecord, OrderStatus } from '#/core/records';

/** Whether the buyer has asked to return the item. */
export const isReturned = ({ returns }: OrderRecord) => Boolean(itemsOf(returns).at(0)?.id);

export type OrderSection = 'earning' | 'liveStatus' | 'address' | 'pickup' | 'help';
/** What the seller can do at the foot of the page. */
export type SellerTask = 'answer' | 'pack';

interface OrderPage {
  sections: OrderSection[];
  step?: SellerTask;
  /** The parcel's label and the seller's invoice can be downloaded. */
  hasPapers?: boolean;
}

const onItsWay: OrderPage = { sections: ['earning', 'liveStatus', 'help'], hasPapers: true };
const pages: Partial<Record<OrderStatus, OrderPage>> = {
  paid: { sections: ['earning', 'help'], step: 'answer' },
  rejected: { sections: ['help'] },
  accepted: { sections: ['earning', 'address', 'pickup', 'help'], step: 'pack' },
  packed: onItsWay,
  'out-for-pickup': onItsWay,
  picked: onItsWay,
  delivered: onItsWay,
  completed: onItsWay,
};

/** What the page of an order shows. Without a status there is nothing that the seller could do. */
export const orderPage = (status?: OrderStatus): OrderPage =>
  (status && pages[status]) ?? { sections: ['earning', 'help'] };

interface TimelineStep {
  /** A key of the namespace "statuses". */
  text: string;
  /** When the step was done; nothing while it is still to come. */
  date?: DateText;
  opensReturn?: boolean;
}

/** The way of an order as its seller sees it, up to the payout. */
export function sellerTimeline(order: OrderRecord): TimelineStep[] {
  const returned = itemsOf(order.returns).at(0);
  return [
    { text: 'indicator1', date: order.date },
    { text: 'indicator2', date: order.acceptedDate },
    { text: 'indicator3', date: order.packedDate },
    { text: 'indicator4', date: order.outForPickupDate },
    { text: 'indicator5', date: order.pickedDate },
    { text: 'indicator6', date: order.outForDeliveryDate },
    { text: 'indicator7', date: order.deliveryDate },
    { text: 'indicator8', date: itemsOf(order.feedbacks).at(0)?.createdOn },
    ...(returned?.approvedDate
      ? [{ text: 'indicator9S', date: returned.approvedDate, opensReturn: true }]
      : []),
    returned
      ? { text: 'indicator10rc', date: returned.returnCompletedDate }
      : { text: 'indicator10s', date: order.completedDate },
  ];
}
