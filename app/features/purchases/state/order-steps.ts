import { itemsOf } from '#/core/base/items-of';
import type { DateText, OrderRecord, OrderReturn } from '#/core/records';

export interface OrderStep {
  /** A key of the namespace "statuses". */
  text: string;
  /** When the step was done; nothing while it is still to come. */
  date?: DateText;
  /** The buyer can look at the return from here. */
  opensReturn?: boolean;
}

/** What becomes of the buyer's wish to return the item. */
function returnSteps({ status, createdOn, approvedDate, rejectedDate }: OrderReturn): OrderStep[] {
  const asked = { text: 'indicator9BPA', date: createdOn };
  if (status === 'pending') return [{ ...asked, opensReturn: true }];
  return [
    asked,
    status === 'rejected'
      ? { text: 'indicator9BR', date: rejectedDate, opensReturn: true }
      : { text: 'indicator9BA', date: approvedDate, opensReturn: true },
  ];
}

/** The way of an order as its buyer sees it, from the first step to the last. */
export function orderSteps(
  order: OrderRecord,
  { hidesPickup, isRejected }: { hidesPickup: boolean; isRejected: boolean },
): OrderStep[] {
  const received = { text: 'indicator1', date: order.date };
  if (isRejected) return [received, { text: 'indicator2R', date: order.rejectedDate }];
  const [returned] = itemsOf(order.returns);
  return [
    received,
    { text: 'indicator2', date: order.acceptedDate },
    { text: 'indicator3', date: order.packedDate },
    ...(hidesPickup ? [] : [{ text: 'indicator4', date: order.outForPickupDate }]),
    { text: 'indicator5', date: order.pickedDate },
    { text: 'indicator6', date: order.outForDeliveryDate },
    { text: 'indicator7', date: order.deliveryDate },
    { text: 'indicator8', date: itemsOf(order.feedbacks)[0]?.createdOn },
    ...(returned ? returnSteps(returned) : []),
    returned
      ? { text: 'indicator10rc', date: returned.returnCompletedDate }
      : { text: 'indicator10', date: order.completedDate },
  ];
}
