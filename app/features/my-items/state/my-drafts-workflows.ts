import { on, ownWatcher, put, uncancelled, type Workflow } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { pageWorkers } from '#/core/page-workers';
import { sellerCall } from '#/core/session/own-call';
import { deleteDraftService, getAllDraftsService } from '#/features/sell/state/selling-services';
import { myDraftsRootSelector } from './my-drafts-selectors';
import { MyDraftsActions as Actions } from './my-drafts-slice';
import { sellerPages } from './seller-pages';

/** `myDraftsSaga` also serves whoever has to wait until the drafts are there again. */
export const { first: myDraftsSaga, next: getMoreDraftsSaga } = sellerPages({
  service: getAllDraftsService,
  offset: (state) => myDraftsRootSelector(state).draftOffset,
  loaded: Actions.draftsRequestSuccess,
  failed: Actions.draftsRequestFail,
  added: Actions.fetchMoreDraftsSuccess,
  ended: Actions.lastMyDraftPageReached,
  nextFailed: Actions.clearMyDraftPagingLoader,
});

/** The draft has left the list already. If the marketplace keeps it, it comes back. */
function* deleteDraftSaga({ draftId }: ReturnType<typeof Actions.deleteDraftItem>): Workflow {
  const answer = yield* sellerCall((sellerId) => deleteDraftService(sellerId, draftId));
  if (answer.ok) return;
  flashFailure(answer);
  yield* put(Actions.draftsRefresh());
}

const failed = () => Actions.draftsRequestFail();

export const myDraftsSagaWatcher = ownWatcher(
  ...pageWorkers({
    first: [on(Actions.fetchDrafts, myDraftsSaga, failed), on(Actions.draftsRefresh, myDraftsSaga, failed)],
    next: on(Actions.fetchMoreDrafts, getMoreDraftsSaga, () => Actions.clearMyDraftPagingLoader()),
    // A submission loads the first page by itself.
    reset: Actions.draftsRequestSuccess,
  }),
  uncancelled(on(Actions.deleteDraftItem, deleteDraftSaga, () => Actions.draftsRefresh())),
);
