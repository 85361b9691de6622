import { storageRead, storageWrite } from '#/core/base/storage';
import {
  attempt,
  call,
  delay,
  detached,
  on,
  ownWatcher,
  put,
  uncancelled,
  type Workflow,
} from '#/core/base/workflows';
import { showFlashMessage } from '#/core/flash-messages';
import { mayHaveArrived, serverMessage, type ApiResponse } from '#/core/http/response';
import type { SellerItemRecord } from '#/core/records';
import { sellerCall } from '#/core/session/own-call';
import { logMarketingEvent } from '#/device/marketing';
import { MyListItemsActions } from '#/features/my-items/state/my-list-items-slice';
import { ConditionActions } from './condition-slice';
import {
  addAttributeSaga,
  addProofsSaga,
  deleteDraftSaga,
  draftBody,
  draftSaga,
  pickupAddressOf,
  updateDraft,
  type NewDraft,
} from './draft-steps';
import itemNameStateSelector from './item-name-selectors';
import itemSpecsStateSelector from './item-specs-selectors';
import { SpecsActions } from './item-specs-slice';
import { uploadItemAssetsSaga } from './media-upload';
import { CategorySelectActions } from './sell-select-category-slice';
import { submitForApprovalService } from './selling-services';
import { leaveFlow, refused, send, tellElsewhere, toForm, type Sending } from './send-item';
import { ShippingOptionsActions } from './shipping-options-slice';

const day = 86_400_000;
/** Days between two requests for a review in the store. */
const reviewPause = 30;

/** What the sheet of a failed submission says. The draft stays, so the seller needn't begin anew. */
const words = (answer: ApiResponse) =>
  serverMessage(answer) ?? (answer.status === undefined ? 'submission_offline' : 'submission_failed');

const listed = (listing: SellerItemRecord) => ({
  'Product ID': listing.id,
  'Product Name': listing.title,
  'Category Name': listing.category?.name,
  'Category ID': listing.category?.id,
  Brand: listing.brand?.name,
  'Listed Date': listing.createdOn,
  'Seller Information': listing.seller,
  'Seller Display Name': listing.user?.displayName,
  'Product Discounted': String(listing.discountedPrice),
  'Product Price': Number(listing.salePrice),
  Currency: listing.currency,
  'Box Size': listing.boxSize?.name,
  'Product Authentic': listing.authenticProduct,
  attributes: listing.attribute,
});

/** A seller who has just listed something is asked for a review in the store, once in a while. */
function* askForReview(): Workflow {
  const lastTime = yield* call(storageRead<number>, 'rateUsPopUpDate');
  if (lastTime !== null && Math.floor((Date.now() - lastTime) / day) < reviewPause) return;
  yield* put(ShippingOptionsActions.showRatePopUp(true));
  yield* call(storageWrite, 'rateUsPopUpDate', Date.now());
}

const refuse = (sending: Sending, answer: ApiResponse) =>
  refused(sending, answer, { close: ShippingOptionsActions.finishSellingForm(), message: 'item_not_sent' });

/** The draft stays, with whatever has arrived by now. */
function* fail(sending: Sending, texts: string[], message = 'item_not_sent'): Workflow {
  yield* toForm(sending, ShippingOptionsActions.submitSellingFormFail(texts));
  tellElsewhere(sending, { type: 'danger', message }, texts);
}
/** The app's own texts tell of the draft. Beside the server's, the message to whoever has left the flow does. */
const failWith = (sending: Sending, ...answers: ApiResponse[]) =>
  fail(sending, [...new Set(answers.map(words))], answers.some(serverMessage) ? 'item_kept' : undefined);

/** Hands the finished draft over to the reviewers, and leaves the flow once they have it. */
function* submitSellSaga(sending: Sending, draft: NewDraft, hasAllMedia: boolean): Workflow {
  const { flow } = sending;
  const answer = yield* sellerCall((sellerId) => submitForApprovalService(sellerId, draft.id));
  if (mayHaveArrived(answer)) {
    // The answer got lost, not necessarily the call: deleting the draft could delete an item that is under review.
    yield* fail(sending, ['submission_unanswered']);
    return;
  }
  if (!answer.ok && !flow.isOpen()) {
    // The form is gone, so the draft is all that is left of the item.
    yield* failWith(sending, answer);
    return;
  }
  if (!answer.ok) {
    yield* refuse(sending, answer);
    // The seller can correct the item and submit it again at once.
    yield* detached('Deleting a refused draft', () => deleteDraftSaga(draft));
    return;
  }
  yield* attempt('Listing event', () => logMarketingEvent('List a Product', listed(answer.data)));
  if (flow.isInFront()) {
    yield* put(ShippingOptionsActions.submitSellingFormSuccess());
    yield* delay(2000);
    yield* toForm(sending, ShippingOptionsActions.finishSellingForm());
  } else {
    tellElsewhere(sending, { type: 'success', message: 'item_sent' });
  }
  yield* put(MyListItemsActions.refreshedAllItems());
  const isStillThere = flow.isInFront();
  leaveFlow(sending);
  if (!hasAllMedia) {
    showFlashMessage({ type: 'warning', message: 'media_incomplete', ns: 'sell', autoHide: false });
  }
  yield* attempt('Asking for a review', askForReview);
  yield* delay(600);
  if (isStillThere) yield* put(ShippingOptionsActions.clearSellingForm());
}

/** Turns the answers of the flow into a draft and submits it. */
function* sellItemSaga(sending: Sending): Workflow {
  const { answers, turn } = sending;
  yield* call(turn);
  const { quantity } = itemNameStateSelector(answers);
  const body = { ...draftBody(answers), currentStock: quantity, pickupFrom: pickupAddressOf(answers) };
  const creation = yield* call(draftSaga, body);
  if (!creation.ok) {
    yield* refuse(sending, creation);
    return;
  }
  const draft = { id: creation.data.id, answers };
  for (const step of [addAttributeSaga, addProofsSaga]) {
    const answer = yield* call(step, draft);
    if (answer && !answer.ok) {
      yield* failWith(sending, answer);
      return;
    }
  }

  const media = yield* call(uploadItemAssetsSaga, draft);
  const { isOtherBrandSelected, genericBrandName } = itemSpecsStateSelector(answers);
  const update = yield* updateDraft(draft, { ...body, ...(isOtherBrandSelected && { genericBrandName }) });
  const failures = [update, media].filter(({ ok }) => !ok);
  if (failures.length > 0) {
    yield* failWith(sending, ...failures);
    if (sending.flow.isInFront()) {
      showFlashMessage({ type: 'danger', message: 'items_not_added', ns: 'sell' });
    }
    return;
  }
  yield* call(submitSellSaga, sending, draft, media.isComplete);
}

/** Another category asks for other brands and attributes, and its items come in other conditions. */
function* clearSelectedOptions(): Workflow {
  yield* put(SpecsActions.clearSelection());
  yield* put(ConditionActions.clearConditionSelection());
}

const submit = () => send(sellItemSaga, (sending) => failWith(sending, { ok: false, status: 500 }));

export const rootSellSagaWatcher = ownWatcher(
  on(CategorySelectActions.selectCategory, clearSelectedOptions),
  uncancelled(on(ShippingOptionsActions.submitSellingForm, submit)),
);
