import { call, on, put, race, select, take, unreported, watcher, type Workflow } from '#/core/base/workflows';
import { errorText } from '#/core/error-text';
import { explainFailure, flashFailure } from '#/core/explain-failure';
import { showFlashMessage } from '#/core/flash-messages';
import { isUnknown, listAnswer, recordWith, serverMessage, type ApiResponse } from '#/core/http/response';
import type { Id, ProductRecord } from '#/core/records';
import { languageQuery, listQuery } from '#/core/services/list-query';
import {
  getProductDetailService,
  getProductsBySeller,
  getRelatedProducts,
  reportProductService,
} from '#/core/services/products';
import { ownCall } from '#/core/session/own-call';
import { productDetailRootSelector, productDetailStateSelector } from './product-detail-selectors';
import {
  ProductDetailActions as Actions,
  ProductDetailTypes as Types,
  reported,
} from './product-detail-slice';

type Request<Name extends keyof typeof Actions> = ReturnType<(typeof Actions)[Name]>;

const firstOfStrip = { limit: 6, offset: 0 };

/** What ends the wait for an answer: it would show on another page than the one that asked. */
const otherPage = [
  Types.PRODUCT_DETAILS_POP,
  Types.PRODUCT_DETAIL_LIST_SUCCESS,
  Types.PRODUCT_DETAIL_LOCAL_PUSH,
];

function* loadProduct(productId: Id): Workflow {
  const answer = recordWith('id')(yield* call(getProductDetailService, productId, languageQuery()));
  if (answer.ok) {
    yield* put(Actions.productDetailListSuccess(answer.data));
  } else {
    const message = isUnknown(answer) ? 'product_details_not_found' : serverMessage(answer);
    yield* put(Actions.productDetailRequestFail(message, true));
  }
}

/** Pushes the product for the page that waits for it, and for no other that was opened since. */
function* productDetailListSaga({ productId }: Request<'productDetailListRequest'>): Workflow {
  yield* race([
    call(loadProduct, productId),
    take([Types.PRODUCT_DETAIL_LIST_CANCEL, Types.PRODUCT_DETAIL_LOCAL_PUSH]),
  ]);
}

/** A failure changes nothing: the page keeps what it has. */
function* productDetailRefreshSaga({ productId }: Request<'productDetailRefresh'>): Workflow {
  const answer = recordWith('id')(yield* call(getProductDetailService, productId, languageQuery()));
  if (answer.ok) yield* put(Actions.productDetailRefreshSuccess(answer.data));
}

function* loadStrip(
  ask: () => Promise<ApiResponse<ProductRecord[]>>,
  show: typeof Actions.productBySellerRequestSuccess | typeof Actions.relatedProductRequestSuccess,
): Workflow {
  const answer = listAnswer(yield* call(ask));
  const { isLoading, message } = yield* select(productDetailStateSelector);
  if (answer.ok) yield* put(show(answer.data));
  // The next page may lie over this one already, and wait for its product or tell why there is none.
  else if (isLoading || message) yield* put(show([]));
  else yield* put(Actions.productDetailRequestFail(serverMessage(answer)));
}

function* productBySellerSaga({ sellerId }: Request<'productBySellerRequest'>): Workflow {
  const ask = () => getProductsBySeller(sellerId, listQuery(firstOfStrip));
  yield* race([call(loadStrip, ask, Actions.productBySellerRequestSuccess), take(otherPage)]);
}

function* relatedProductSaga({ productId }: Request<'relatedProductRequest'>): Workflow {
  const ask = () => getRelatedProducts(productId, listQuery(firstOfStrip));
  yield* race([call(loadStrip, ask, Actions.relatedProductRequestSuccess), take(otherPage)]);
}

/**
 * The product's page shows what became of a report. A message tells whoever has gone on: on the page of another product,
 * the outcome would seem to be about that one.
 */
function* reportProductSaga({
  productId,
  reason,
  comment,
  attachments,
}: Request<'reportProductRequest'>): Workflow {
  const answer = yield* ownCall((userId) =>
    reportProductService(userId, productId, reason, comment, attachments),
  );
  if (!(yield* select(productDetailRootSelector)).unsentReport) {
    if (answer.ok) showFlashMessage({ type: 'success', message: reported, ns: 'product' });
    else flashFailure(answer);
  } else if (answer.ok) {
    yield* put(Actions.reportProductRequestSuccess());
  } else {
    explainFailure(answer);
    yield* put(Actions.productDetailRequestFail(serverMessage(answer), true));
  }
}

const failed = (error: unknown) => Actions.productDetailRequestFail(errorText(error));

export const productDetailRootSagaWatcher = watcher(
  on(Actions.productDetailListRequest, unreported(productDetailListSaga, failed)),
  on(Actions.productDetailRefresh, productDetailRefreshSaga),
  on(Actions.productBySellerRequest, unreported(productBySellerSaga, failed)),
  on(Actions.relatedProductRequest, unreported(relatedProductSaga, failed)),
  on(Actions.reportProductRequest, unreported(reportProductSaga, failed)),
);
