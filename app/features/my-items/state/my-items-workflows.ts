import { call, on, ownWatcher, put, select, uncancelled, type Workflow } from '#/core/base/workflows';
import { explainToForm, flashFailure } from '#/core/explain-failure';
import { showFlashMessage } from '#/core/flash-messages';
import { isUnknown, nobodysAnswer, numberAnswer, recordWith, type ApiResponse } from '#/core/http/response';
import { sendingScreen } from '#/core/navigation/sending-place';
import type { Id, SellerItemRecord } from '#/core/records';
import {
  changeListedItemPublishStatus,
  deleteUpdatesService,
  getSellerListedItemService,
  orderCountService,
  submitRejectedItemUpdatesService,
  submitUpdatesService,
} from '#/core/services/sellers';
import { sellerCall } from '#/core/session/own-call';
import { getDraftService, submitForApprovalService } from '#/features/sell/state/selling-services';
import { renewCurrentItem, whileInFront } from './current-item';
import { myDraftsSaga } from './my-drafts-workflows';
import { selectedListing } from './my-items-selectors';
import { MyItemsActions as Actions } from './my-items-slice';
import { MyListItemsActions } from './my-list-items-slice';

type Service<T> = (sellerId: Id, itemId: Id) => Promise<ApiResponse<T>>;

/** An item without its id could be neither shown nor changed: its page would wait for it for ever. */
const wholeItem = recordWith('id');

/** A call for the current listing or draft. */
function* currentItemCall<T>(service: Service<T>): Workflow<ApiResponse<T>> {
  const itemId = (yield* select(selectedListing))?.id;
  return itemId ? yield* sellerCall((sellerId) => service(sellerId, itemId)) : nobodysAnswer;
}

/** Hands the current draft over to the reviewers. The page of the draft stays open if they don't take it. */
function* submitDraftSaga(): Workflow {
  const page = sendingScreen();
  const answer = yield* currentItemCall(submitForApprovalService);
  if (answer.ok) {
    page.close();
    yield* put(Actions.editSubmitDraftClearLoader());
    // The draft leaves its list, and must be found in the other.
    const listing = wholeItem(answer);
    if (listing.ok) yield* put(MyListItemsActions.listedItemRefreshed(listing.data));
    yield* call(myDraftsSaga);
  } else {
    yield* put(Actions.submitNewEditFail(explainToForm(answer, page.isInFront())));
  }
  yield* put(Actions.editSubmitDraftClearLoader());
}

/** Puts the current listing on sale, or takes it off. */
function* changePublishStatusSaga({ status }: ReturnType<typeof Actions.changePublishStatus>): Workflow {
  const itemId = (yield* select(selectedListing))?.id;
  if (!itemId) return;
  const answer = yield* sellerCall((sellerId) => changeListedItemPublishStatus(sellerId, itemId, status));
  if (!answer.ok) {
    flashFailure(answer);
    return;
  }
  const listing = wholeItem(yield* sellerCall((sellerId) => getSellerListedItemService(sellerId, itemId)));
  showFlashMessage({ type: 'success', message: answer.data?.message });
  if (listing.ok) yield* put(MyListItemsActions.listedItemRefreshed(listing.data));
}

/** Sends the changes of the current listing to the reviewers, and leaves its page once they have them. */
const submitting = (service: Service<SellerItemRecord>) =>
  function* submitSaga(): Workflow {
    const page = sendingScreen();
    const answer = wholeItem(yield* currentItemCall(service));
    if (!answer.ok) {
      yield* put(Actions.submitNewEditFail(explainToForm(answer, page.isInFront())));
      return;
    }
    yield* put(MyListItemsActions.listedItemRefreshed(answer.data));
    yield* put(Actions.submitNewEditValuesSuccess());
    page.close();
  };
const submitForEditingSaga = submitting(submitUpdatesService);
const submitEditingRejectItemSaga = submitting(submitRejectedItemUpdatesService);

/** The seller has left the page already. Whoever has opened it again sees it wait for the answer. */
function* discardEditingSaga(): Workflow {
  const itemId = (yield* select(selectedListing))?.id;
  const answer = wholeItem(yield* currentItemCall(deleteUpdatesService));
  if (answer.ok) {
    yield* put(MyListItemsActions.listedItemRefreshed(answer.data));
    yield* call(renewCurrentItem, answer.data, false);
  } else {
    flashFailure(answer);
  }
  yield* put(Actions.discardEditChangesEnd(itemId));
}

/** Makes the item that a link names the current one. */
const fetchOneItem = (service: Service<SellerItemRecord>, itemId: Id, isDraft: boolean) =>
  whileInFront(itemId, function* load() {
    const answer = wholeItem(yield* sellerCall((sellerId) => service(sellerId, itemId)));
    yield* put(
      answer.ok
        ? Actions.selectItem(answer.data, isDraft)
        : Actions.fetchingFailed(itemId, isUnknown(answer)),
    );
  });
const fetchOneListItem = ({ itemId }: ReturnType<typeof Actions.fetchSingleList>) =>
  fetchOneItem(getSellerListedItemService, itemId, false);
const fetchOneDraftItem = ({ draftId }: ReturnType<typeof Actions.fetchSingleDraft>) =>
  fetchOneItem(getDraftService, draftId, true);

/** Counts the orders that wait for the seller's answer. */
function* paidOrderCountSaga(): Workflow {
  const answer = numberAnswer(
    yield* sellerCall((sellerId) => orderCountService(sellerId, { status: 'paid' })),
  );
  if (answer.ok) yield* put(Actions.paidOrderCountSuccess(answer.data));
}

const submitFailed = () => Actions.submitNewEditFail('error');

export const myItemsSagaWatcher = ownWatcher(
  on(Actions.editSubmitDraft, submitDraftSaga, () => Actions.editSubmitDraftClearLoader()),
  on(Actions.changePublishStatus, changePublishStatusSaga),
  on(Actions.submitNewEditValues, submitForEditingSaga, submitFailed),
  on(Actions.submitRejectEditValues, submitEditingRejectItemSaga, submitFailed),
  uncancelled(on(Actions.discardEditChanges, discardEditingSaga, () => Actions.discardEditChangesEnd())),
  on(Actions.fetchSingleList, fetchOneListItem, (_, { itemId }) => Actions.fetchingFailed(itemId, false)),
  on(Actions.fetchSingleDraft, fetchOneDraftItem, (_, { draftId }) => Actions.fetchingFailed(draftId, false)),
  on(Actions.paidOrderCount, paidOrderCountSaga),
);
