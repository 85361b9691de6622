import { call, on, ownWatcher, put, select, uncancelled, type Workflow } from '#/core/base/workflows';
import { explainToForm, flashFailure } from '#/core/explain-failure';
import { showFlashMessage } from '#/core/flash-messages';
import { isUnknown, mayHaveArrived, numberAnswer, recordWith, type ApiResponse } from '#/core/http/response';
import { sendingScreen, type SendingPlace } from '#/core/navigation/sending-place';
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
import { i18n } from '#/i18n/i18n';
import { headlineElsewhere, renewCurrentItem, whileInFront } from './current-item';
import { isUnderReview } from './listing-rules';
import { myDraftsSaga } from './my-drafts-workflows';
import { selectedListing } from './my-items-selectors';
import { MyItemsActions as Actions } from './my-items-slice';
import { MyListItemsActions } from './my-list-items-slice';

type Service<T> = (sellerId: Id, itemId: Id) => Promise<ApiResponse<T>>;

/** An item without its id could be neither shown nor changed: its page would wait for it for ever. */
const wholeItem = recordWith('id');

/** Neither the answer nor the item came: nobody knows whether the reviewers have it. */
const unanswered = (): ApiResponse<never> => ({
  ok: false,
  data: { error: { message: i18n.t('submission_unanswered', { ns: 'sell' }) } },
});

/** The drafts whose submission got no answer. Once such a draft is gone, the reviewers have it. */
const unclearDrafts = new Set<Id>();

/** Completes without the new listing where the marketplace's answer got lost, and only the draft is gone. */
function* submitDraft(draftId: Id): Workflow<ApiResponse<SellerItemRecord | undefined>> {
  const taken = { ok: true, status: 200, data: undefined } as const;
  const answer = yield* sellerCall((sellerId) => submitForApprovalService(sellerId, draftId));
  if (isUnknown(answer) && unclearDrafts.has(draftId)) return taken;
  if (!mayHaveArrived(answer)) return answer;
  unclearDrafts.add(draftId);
  const draft = yield* sellerCall((sellerId) => getDraftService(sellerId, draftId));
  if (isUnknown(draft)) return taken;
  return draft.ok ? answer : unanswered();
}

/** The reviewers didn't take the item: its page says why, or a message where the seller has left it. */
function* refuse(item: SellerItemRecord, answer: ApiResponse, page: SendingPlace): Workflow {
  const headline = yield* headlineElsewhere(item, page);
  yield* put(Actions.submitNewEditFail(explainToForm(answer, !headline, headline), item.id));
}

/** Hands the current draft over to the reviewers. The page of the draft stays open if they don't take it. */
function* submitDraftSaga(): Workflow {
  const item = yield* select(selectedListing);
  if (!item) return;
  const page = sendingScreen();
  const answer = yield* submitDraft(item.id);
  if (answer.ok) {
    page.close();
    yield* put(Actions.editSubmitDraftClearLoader(item.id));
    // The draft leaves its list, and must be found in the other.
    const listing = wholeItem(answer);
    yield* put(
      listing.ok && listing.data
        ? MyListItemsActions.listedItemRefreshed(listing.data)
        : MyListItemsActions.refreshedAllItems(),
    );
    yield* call(myDraftsSaga);
  } else {
    yield* refuse(item, answer, page);
  }
  yield* put(Actions.editSubmitDraftClearLoader(item.id));
}

/** Puts the current listing on sale, or takes it off. */
function* changePublishStatusSaga({ status }: ReturnType<typeof Actions.changePublishStatus>): Workflow {
  const item = yield* select(selectedListing);
  if (!item) return;
  const page = sendingScreen();
  const answer = yield* sellerCall((sellerId) => changeListedItemPublishStatus(sellerId, item.id, status));
  if (!answer.ok) {
    flashFailure(answer, yield* headlineElsewhere(item, page));
    return;
  }
  const listing = wholeItem(yield* sellerCall((sellerId) => getSellerListedItemService(sellerId, item.id)));
  showFlashMessage({ type: 'success', message: answer.data?.message });
  if (listing.ok) yield* put(MyListItemsActions.listedItemRefreshed(listing.data));
}

/**
 * Sends the changes of the current listing to the reviewers, and leaves its page once they have them. If the answer gets
 * lost, `isTaken` tells by the listing as it is now whether they have.
 */
const submitting = (service: Service<SellerItemRecord>, isTaken: (listing: SellerItemRecord) => boolean) =>
  function* submitSaga(): Workflow {
    const item = yield* select(selectedListing);
    if (!item) return;
    const page = sendingScreen();
    let answer = wholeItem(yield* sellerCall((sellerId) => service(sellerId, item.id)));
    if (mayHaveArrived(answer)) {
      const now = wholeItem(yield* sellerCall((sellerId) => getSellerListedItemService(sellerId, item.id)));
      if (!now.ok) answer = unanswered();
      else if (isTaken(now.data)) answer = now;
    }
    if (!answer.ok) {
      yield* refuse(item, answer, page);
      return;
    }
    yield* put(MyListItemsActions.listedItemRefreshed(answer.data));
    yield* put(Actions.submitNewEditValuesSuccess(item.id));
    page.close();
  };
const submitForEditingSaga = submitting(submitUpdatesService, isUnderReview);
const submitEditingRejectItemSaga = submitting(submitRejectedItemUpdatesService, ({ rejected }) => !rejected);

/** The seller has left the page already. Whoever has opened it again sees it wait for the answer. */
function* discardEditingSaga(): Workflow {
  const item = yield* select(selectedListing);
  if (!item) return;
  const page = sendingScreen();
  const answer = wholeItem(yield* sellerCall((sellerId) => deleteUpdatesService(sellerId, item.id)));
  if (answer.ok) {
    yield* put(MyListItemsActions.listedItemRefreshed(answer.data));
    yield* call(renewCurrentItem, answer.data, false);
  } else {
    flashFailure(answer, yield* headlineElsewhere(item, page));
  }
  yield* put(Actions.discardEditChangesEnd(item.id));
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
  uncancelled(on(Actions.editSubmitDraft, submitDraftSaga, () => Actions.editSubmitDraftClearLoader())),
  uncancelled(on(Actions.changePublishStatus, changePublishStatusSaga)),
  uncancelled(on(Actions.submitNewEditValues, submitForEditingSaga, submitFailed)),
  uncancelled(on(Actions.submitRejectEditValues, submitEditingRejectItemSaga, submitFailed)),
  uncancelled(on(Actions.discardEditChanges, discardEditingSaga, () => Actions.discardEditChangesEnd())),
  on(Actions.fetchSingleList, fetchOneListItem, (_, { itemId }) => Actions.fetchingFailed(itemId, false)),
  on(Actions.fetchSingleDraft, fetchOneDraftItem, (_, { draftId }) => Actions.fetchingFailed(draftId, false)),
  on(Actions.paidOrderCount, paidOrderCountSaga),
);
