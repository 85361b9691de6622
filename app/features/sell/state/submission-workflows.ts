import { call, delay, put, select } from 'typed-redux-saga';
import { storageRead, storageWrite } from '#/core/base/storage';
import { attempt, on, ownWatcher, type Workflow } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { showFlashMessage } from '#/core/flash-messages';
import { mayHaveArrived, serverMessage, type ApiResponse } from '#/core/http/response';
import { flowInFront } from '#/core/navigation/in-front';
import { navigateToPreviousStack } from '#/core/navigation/navigation-service';
import type { SellerItemRecord } from '#/core/records';
import { logMarketingEvent } from '#/device/marketing';
import { MyListItemsActions } from '#/features/my-items/state/my-list-items-slice';
import { ConditionActions } from './condition-slice';
import {
  addAttributeSaga,
  addProofsSaga,
  deleteDraftSaga,
  draftBody,
  draftCall,
  draftSaga,
  pickupAddressOf,
  updateDraft,
} from './draft-steps';
import itemNameStateSelector from './item-name-selectors';
import itemSpecsStateSelector from './item-specs-selectors';
import { SpecsActions } from './item-specs-slice';
import { uploadItemAssetsSaga } from './media-upload';
import { CategorySelectActions } from './sell-select-category-slice';
import { submitForApprovalService } from './selling-services';
import { ShippingOptionsActions } from './shipping-options-slice';

const day = 86_400_000;
/** Days between two requests for a review in the store. */
const reviewPause = 30;

/** What the sheet of a failed submission says. The draft stays, so the seller needn't begin anew. */
const words = (answer: ApiResponse) =>
  serverMessage(answer) ?? (answer.status === undefined ? 'submission_offline' : 'submission_failed');

const fail = (...answers: ApiResponse[]) =>
  put(ShippingOptionsActions.submitSellingFormFail([...new Set(answers.map(words))]));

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

/** Hands the finished draft over to the reviewers, and leaves the flow once they have it. */
function* submitSellSaga(isStillThere: () => boolean, hasAllMedia: boolean): Workflow {
  const answer = yield* draftCall(submitForApprovalService);
  if (mayHaveArrived(answer)) {
    // The answer got lost, not necessarily the call: deleting the draft could delete an item that is under review.
    yield* put(ShippingOptionsActions.submitSellingFormFail(['submission_unanswered']));
    return;
  }
  if (!answer.ok) {
    yield* put(ShippingOptionsActions.finishSellingForm());
    flashFailure(answer);
    yield* call(deleteDraftSaga);
    return;
  }
  yield* attempt('Listing event', () => logMarketingEvent('List a Product', listed(answer.data)));
  yield* put(ShippingOptionsActions.submitSellingFormSuccess());
  yield* delay(2000);
  yield* put(ShippingOptionsActions.finishSellingForm());
  yield* put(MyListItemsActions.refreshedAllItems());
  if (isStillThere()) navigateToPreviousStack();
  if (!hasAllMedia) {
    showFlashMessage({ type: 'warning', message: 'media_incomplete', ns: 'sell', autoHide: false });
  }
  yield* call(askForReview);
  yield* delay(600);
  yield* put(ShippingOptionsActions.clearSellingForm());
}

/**
 * Turns the answers of the flow into a draft and submits it. All of them are read at once, before the first call: the
 * last step goes on right after the press, and changes some.
 */
function* sellItemSaga(): Workflow {
  const isStillThere = flowInFront();
  const state = yield* select();
  const { specSelected, isOtherBrandSelected, genericBrandName } = itemSpecsStateSelector(state);
  const { authFiles, quantity } = itemNameStateSelector(state);
  const body = { ...draftBody(state), currentStock: quantity, pickupFrom: pickupAddressOf(state) };

  const creation = yield* call(draftSaga, body);
  if (!creation.ok) {
    yield* put(ShippingOptionsActions.finishSellingForm());
    flashFailure(creation);
    return;
  }
  const attributes = yield* call(addAttributeSaga, specSelected);
  if (attributes && !attributes.ok) {
    yield* fail(attributes);
    return;
  }
  const proofs = yield* call(addProofsSaga, authFiles);
  if (proofs && !proofs.ok) {
    yield* fail(proofs);
    return;
  }

  const media = yield* call(uploadItemAssetsSaga);
  const update = yield* call(updateDraft, { ...body, ...(isOtherBrandSelected && { genericBrandName }) });
  const failures = [update, media].filter(({ ok }) => !ok);
  if (failures.length > 0) {
    yield* fail(...failures);
    showFlashMessage({ type: 'danger', message: 'items_not_added', ns: 'sell' });
    return;
  }
  yield* call(submitSellSaga, isStillThere, media.isComplete);
}

/** Another category asks for other brands and attributes, and its items come in other conditions. */
function* clearSelectedOptions(): Workflow {
  yield* put(SpecsActions.clearSelection());
  yield* put(ConditionActions.clearConditionSelection());
}

export const rootSellSagaWatcher = ownWatcher(
  on(CategorySelectActions.selectCategory, clearSelectedOptions),
  on(ShippingOptionsActions.submitSellingForm, sellItemSaga, () =>
    ShippingOptionsActions.submitSellingFormFail(['submission_failed']),
  ),
);
