import { audience } from '#/core/audience';
import { storageRead } from '#/core/base/storage';
import { call, on, ownWatcher, put, select, type Workflow } from '#/core/base/workflows';
import { errorText } from '#/core/error-text';
import { flashFailure } from '#/core/explain-failure';
import { showFlashMessage } from '#/core/flash-messages';
import { isUnknown, listAnswer, recordWith } from '#/core/http/response';
import { oneAfterAnother } from '#/core/one-after-another';
import { endPage, pageWorkers } from '#/core/page-workers';
import type { Id } from '#/core/records';
import { languageQuery, listQuery } from '#/core/services/list-query';
import { getProductsBySeller } from '#/core/services/products';
import { followSellerService, unFollowSellerService } from '#/core/services/profile';
import { getSellerProfileService, getSellerReviewService } from '#/core/services/sellers';
import { getAuthenticatedUser } from '#/core/session/authenticated-user';
import { profileRootSelector } from './profile-selectors';
import { ProfileActions as Actions, reviewsPerPage, type Following } from './profile-slice';
import { blockingUserSaga, reportingProfileSaga, tellGuest, unBlockingUserSaga } from './report-and-block';

type Of<Name extends keyof typeof Actions> = ReturnType<(typeof Actions)[Name]>;

function* ownProfileSaga(): Workflow {
  yield* getAuthenticatedUser({ userId: yield* call(storageRead<Id>, 'userId') });
}

function* sellerProfileSaga({ sellerId }: Of<'visitedSellerProfileRequest'>): Workflow {
  // A page shows the profile of its own user only, and would wait for one that names nobody.
  const answer = recordWith('userId')(yield* call(getSellerProfileService, sellerId));
  if (answer.ok) yield* put(Actions.visitedSellerProfileSuccess(answer.data));
  else yield* put(Actions.visitedSellerProfileFinish(isUnknown(answer) ? 'unknown' : 'failed'));
}

function* sellerListingsItems({ sellerId }: Of<'sellerItemsRequest'>): Workflow {
  const answer = listAnswer(yield* call(getProductsBySeller, sellerId, languageQuery()));
  if (!answer.ok) {
    yield* put(Actions.sellerItemsFailedLoader());
    return;
  }
  yield* put(Actions.sellerItemsSuccess(answer.data));
  yield* put(Actions.sellerItemsSuccessLoader());
}

function* reviewsFrom(sellerId: Id, offset: number) {
  const { country } = yield* audience();
  const query = listQuery({ limit: reviewsPerPage, offset }, country);
  return yield* call(getSellerReviewService, sellerId, query);
}

function* sellerReviews({ sellerId }: Of<'sellerReviewRequest'>): Workflow {
  yield* endPage(yield* reviewsFrom(sellerId, 0), {
    loaded: Actions.sellerReviewSuccess,
    failed: Actions.sellerReviewsFail,
  });
}

function* sellerReviewsMore({ sellerId }: Of<'sellerReviewMoreRequest'>): Workflow {
  const { offset } = yield* select(profileRootSelector);
  yield* endPage(yield* reviewsFrom(sellerId, offset), {
    loaded: Actions.sellerReviewMoreSuccess,
    failed: Actions.sellerReviewsFail,
  });
}

/** Follows a seller or no longer does. The seller's profile then comes anew, with the new number of followers. */
const followBy = (service: typeof followSellerService) =>
  function* changeFollowing({ data: { sellerId } }: { data: Following }): Workflow {
    const { visitedSellerId } = yield* select(profileRootSelector);
    const answer = yield* oneAfterAnother(`follow ${sellerId}`, (userId) => service({ userId, sellerId }));
    // The page of another seller may have opened by now, and waits for a profile of its own.
    const isSamePage = (yield* select(profileRootSelector)).visitedSellerId === visitedSellerId;
    yield* put(Actions.followSellerFinish());
    if (answer.ok && isSamePage) yield* put(Actions.visitedSellerProfileRequest(sellerId));
    tellGuest(answer);
    flashFailure(answer);
  };

const tellError = (error: unknown) => {
  showFlashMessage({ type: 'warning', message: errorText(error) });
  return undefined;
};

export const profileRootSagaWatcher = ownWatcher(
  on(Actions.ownProfileRequest, ownProfileSaga),
  on(Actions.visitedSellerProfileRequest, sellerProfileSaga, () =>
    Actions.visitedSellerProfileFinish('failed'),
  ),
  ...pageWorkers({
    first: [on(Actions.sellerItemsRequest, sellerListingsItems, () => Actions.sellerItemsFailedLoader())],
    reset: Actions.clearProfileItems,
  }),
  ...pageWorkers({
    first: [on(Actions.sellerReviewRequest, sellerReviews, () => Actions.sellerReviewsFail())],
    next: on(Actions.sellerReviewMoreRequest, sellerReviewsMore, () => Actions.sellerReviewsFail()),
    reset: Actions.clearProfileItems,
  }),
  on(Actions.requestFollowSeller, followBy(followSellerService), () => Actions.followSellerFinish()),
  on(Actions.requestUnfollowSeller, followBy(unFollowSellerService), () => Actions.followSellerFinish()),
  on(Actions.reportUser, reportingProfileSaga, () => Actions.reportUserError()),
  on(Actions.unBlockingUser, unBlockingUserSaga, tellError),
  on(Actions.blockingUser, blockingUserSaga, tellError),
);
