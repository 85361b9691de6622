import { audience } from '#/core/audience';
import type { AnyAction } from '#/core/base/reducer';
import { call, endedBy, on, ownWatcher, put, type Workflow } from '#/core/base/workflows';
import { errorText } from '#/core/error-text';
import { explainFailure, flashFailure } from '#/core/explain-failure';
import { listAnswer, recordWith, serverMessage } from '#/core/http/response';
import type { Coupon } from '#/core/records';
import { checkCouponService, getCouponService } from '#/core/services/orders';
import { logMarketingEvent } from '#/device/marketing';
import { AvailableCouponActions } from './available-coupon-slice';
import { CouponCodeActions, CouponCodeTypes } from './coupon-code-slice';

const loadCoupons = (loaded: (coupons: Coupon[]) => AnyAction, failed: (message?: string) => AnyAction) =>
  function* loadList(): Workflow {
    const answer = listAnswer(yield* call(getCouponService, yield* audience()));
    yield* put(answer.ok ? loaded(answer.data) : failed(serverMessage(answer)));
  };

function* checkCouponSaga({ postBody }: ReturnType<typeof CouponCodeActions.checkCouponRequest>): Workflow {
  // The order names the coupon by this code. Without it the buyer would pay the full price after all.
  const answer = recordWith('couponCode')(yield* call(checkCouponService, postBody));
  if (answer.ok) {
    yield* put(CouponCodeActions.checkCouponRequestSuccess(answer.data));
    return;
  }
  // The server looked at the code, and says why it is no good here.
  const isRefused = answer.status === 400 || answer.status === 404;
  yield* put(CouponCodeActions.couponReducerRequestFail(serverMessage(answer), isRefused));
  if (isRefused) {
    explainFailure(answer);
    return;
  }
  // In the app's words: what the server says of its own troubles is no help to the buyer.
  flashFailure({ ok: false, status: answer.status });
  const { productId, couponCode } = postBody;
  logMarketingEvent('Coupon Code Failed', { 'Product ID': productId, 'Coupon Code': couponCode });
}

const { couponRequestSuccess, couponReducerRequestFail } = CouponCodeActions;
const listFailed = (message?: string) => couponReducerRequestFail(message, false, true);

/** An answer that comes once the screen has closed must not show up when it opens for another product. */
const whileOpen = (registration: ReturnType<typeof on>) =>
  endedBy([CouponCodeTypes.RESET_COUPON_CODE_SCREEN], registration);

export const couponSagaWatcher = ownWatcher(
  whileOpen(
    on(CouponCodeActions.couponRequest, loadCoupons(couponRequestSuccess, listFailed), (error) =>
      listFailed(errorText(error)),
    ),
  ),
  whileOpen(
    on(CouponCodeActions.checkCouponRequest, checkCouponSaga, (error) =>
      couponReducerRequestFail(errorText(error)),
    ),
  ),
);

export const availableCouponSagaWatcher = ownWatcher(
  on(
    AvailableCouponActions.couponRequest,
    loadCoupons(AvailableCouponActions.couponRequestSuccess, AvailableCouponActions.requestFail),
    (error) => AvailableCouponActions.requestFail(errorText(error)),
  ),
);
