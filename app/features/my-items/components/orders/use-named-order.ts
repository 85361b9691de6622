import { useDispatch, useSelector } from 'react-redux';
import { useLinkedRecord } from '#/features/my-items/components/use-linked-record';
import { selectedOrder } from '#/features/my-items/state/my-items-selectors';
import { MyItemsSoldActions } from '#/features/my-items/state/my-items-sold-slice';

/**
 * The order that a screen shows: the one whose number its link names, or else the seller's current one. Nothing until
 * the named order is there, as the current one may be another.
 */
export function useNamedOrder({ orderNumber, isPicked }: { orderNumber?: string; isPicked?: boolean } = {}) {
  const dispatch = useDispatch();
  const order = useSelector(selectedOrder);
  const isCurrent = orderNumber === undefined || order?.orderNumber === orderNumber;
  useLinkedRecord({
    id: orderNumber,
    isCurrent,
    isPicked,
    load: () => orderNumber && dispatch(MyItemsSoldActions.fetchOneOrder(orderNumber)),
  });
  return isCurrent ? order : null;
}
