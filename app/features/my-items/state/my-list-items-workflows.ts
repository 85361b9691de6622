import { on, ownWatcher, put, uncancelled, type Workflow } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { pageWorkers } from '#/core/page-workers';
import { getSellerAllListedItemsService, removeListeditemService } from '#/core/services/sellers';
import { sellerCall } from '#/core/session/own-call';
import { myListItemsRootSelector } from './my-list-items-selectors';
import { MyListItemsActions as Actions } from './my-list-items-slice';
import { sellerPages } from './seller-pages';

const { first: myItemsSaga, next: getMoreListedItemsSaga } = sellerPages({
  service: getSellerAllListedItemsService,
  offset: (state) => myListItemsRootSelector(state).listOffset,
  loaded: Actions.fetchListedSuccess,
  failed: Actions.fetchListedFail,
  added: Actions.fetchMoreListItemsSuccess,
  ended: Actions.lastPageReached,
  nextFailed: Actions.clearPagingLoader,
});

/** The listing has left the list already. If the marketplace keeps it, it comes back. */
function* deleteListingSaga({ listedId }: ReturnType<typeof Actions.deleteListedItem>): Workflow {
  const answer = yield* sellerCall((sellerId) => removeListeditemService(sellerId, listedId));
  if (answer.ok) return;
  flashFailure(answer);
  yield* put(Actions.refreshedAllItems());
}

const failed = () => Actions.fetchListedFail();

export const myListItemsSagaWatcher = ownWatcher(
  ...pageWorkers({
    first: [
      on(Actions.fetchListedItems, myItemsSaga, failed),
      on(Actions.refreshedAllItems, myItemsSaga, failed),
    ],
    next: on(Actions.fetchMoreListItems, getMoreListedItemsSaga, () => Actions.clearPagingLoader()),
  }),
  uncancelled(on(Actions.deleteListedItem, deleteListingSaga, () => Actions.refreshedAllItems())),
);
