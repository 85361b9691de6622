import { useDispatch, useSelector } from 'react-redux';
import { useLinkedRecord } from '#/features/my-items/components/use-linked-record';
import { selectedOrder } from '#/features/my-items/state/my-items-selectors';
import { MyItemsSoldActions } from '#/features/my-items/state/my-items-sold-slice';

/**
 * The order that a screen shows: the one whose number its link names, or else the seller's current one. Until the named
 * order is there, `AbsentRecord` takes `link`.
 */
export function useNamedOrder({ orderNumber, isPicked }: { orderNumber?: string; isPicked?: boolean } = {}) {
  const dispatch = useDispatch();
  const order = useSelector(selectedOrder);
  const isCurrent = order !== null && (orderNumber === undefined || order.orderNumber === orderNumber);
  const link = useLinkedRecord({
    id: orderNumber,
    isCurrent,
    isPicked,
    load: () => orderNumber && dispatch(MyItemsSoldActions.fetchOneOrder(orderNumber)),
  });
  return { order: isCurrent ? order : null, link };
}
