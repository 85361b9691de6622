import { call, endedBy, on, ownWatcher, put, type Workflow } from '#/core/base/workflows';
import { openDocument } from '#/core/open-document';
import { downloadInvoiceService } from '#/core/services/orders';
import { ownCall } from '#/core/session/own-call';
import { OrderDetailActions as Actions } from './order-detail-slice';
import { loadOwnOrder } from './own-order';

const orderDetailSaga = ({ orderId, isRenewal }: ReturnType<typeof Actions.orderDetailRequest>) =>
  loadOwnOrder(orderId, {
    loaded: Actions.orderDetailRequestSuccess,
    failed: Actions.orderDetailRequestFail,
    isSilent: isRenewal,
  });

function* downloadInvoiceSaga({
  orderId,
  orderNumber,
}: ReturnType<typeof Actions.downloadInvoiceRequest>): Workflow {
  const answer = yield* ownCall((userId) => downloadInvoiceService(userId, orderId));
  const isThere = yield* call(openDocument, answer, `invoice_${orderNumber}.pdf`);
  yield* put(Actions.downloadInvoiceRequestSuccess());
  if (!isThere) yield* put(Actions.setMessage('invoice_unable_download', 'Error'));
}

// Whoever has left the order isn't told of it any more.
const left = [Actions.resetOrderDetail.type];

export const orderDetailRootSagaWatcher = ownWatcher(
  endedBy(
    left,
    on(Actions.orderDetailRequest, orderDetailSaga, () => Actions.orderDetailRequestFail()),
  ),
  endedBy(
    left,
    on(Actions.downloadInvoiceRequest, downloadInvoiceSaga, () => Actions.downloadInvoiceRequestSuccess()),
  ),
);
