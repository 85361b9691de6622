import { on, ownWatcher, put, select, uncancelled, type Workflow } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { serverMessage } from '#/core/http/response';
import { oneAfterAnother } from '#/core/one-after-another';
import { endPage } from '#/core/page-workers';
import { ownCall, sellerCall } from '#/core/session/own-call';
import { followStateSelector } from './follow-selectors';
import { getFollowedSellerService, getMyFollowersService, unfollowService } from './follow-services';
import { FollowActions as Actions } from './follow-slice';

const followersFailed = (errorMessage?: string) => Actions.folllowRequestFail(errorMessage, 'followers');
const sellersFailed = (errorMessage?: string) => Actions.folllowRequestFail(errorMessage, 'sellers');

function* getMyFollowersSaga(): Workflow {
  yield* endPage(yield* sellerCall(getMyFollowersService), {
    loaded: Actions.getMyFollowersRequestSuccess,
    failed: followersFailed,
  });
}

function* getFollowedSellerSaga(): Workflow {
  yield* endPage(yield* ownCall(getFollowedSellerService), {
    loaded: Actions.getFollowedSellersRequestSuccess,
    failed: sellersFailed,
  });
}

/**
 * The seller is out of sight already, and leaves the list once the server agrees. Others may have left it meanwhile, so
 * the row is looked up then.
 */
function* unfollowSaga({ sellerId }: ReturnType<typeof Actions.unfollowSellerRequest>): Workflow {
  const answer = yield* oneAfterAnother(`follow ${sellerId}`, (userId) => unfollowService(userId, sellerId));
  if (answer.ok) {
    const { followedSellers } = yield* select(followStateSelector);
    const index = followedSellers.findIndex(({ id }) => id === sellerId);
    const { message } = (answer.data ?? {}) as { message?: string };
    if (index >= 0) yield* put(Actions.unfollowSellerRequestSuccess(message, index));
  } else {
    flashFailure(answer);
    yield* put(Actions.folllowRequestFail(serverMessage(answer)));
  }
  yield* put(Actions.unfollowSellerRequestFinish(sellerId));
}

export const followRootSagaWatcher = ownWatcher(
  on(Actions.getMyFollowersRequest, getMyFollowersSaga, () => followersFailed()),
  on(Actions.getFollowedSellersRequest, getFollowedSellerSaga, () => sellersFailed()),
  uncancelled(
    on(Actions.unfollowSellerRequest, unfollowSaga, (_, { sellerId }) =>
      Actions.unfollowSellerRequestFinish(sellerId),
    ),
  ),
);
