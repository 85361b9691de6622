import type { AnyAction } from '#/core/base/reducer';
import {
  call,
  delay,
  on,
  put,
  select,
  uncancelled,
  type Registration,
  type Workflow,
} from '#/core/base/workflows';
import { explainToForm, flashFailure } from '#/core/explain-failure';
import { showFlashMessage } from '#/core/flash-messages';
import { isUnknown, mayHaveArrived, nobodysAnswer, recordWith, type ApiResponse } from '#/core/http/response';
import type { RouteName } from '#/core/navigation/route-params';
import { sendingScreen } from '#/core/navigation/sending-place';
import type { Id, SellerItemRecord } from '#/core/records';
import {
  editListedPickupAddressService,
  editSellerListedService,
  getSellerListedItemService,
  stockListService,
  uploadListedAuthFilesService,
} from '#/core/services/sellers';
import { sellerCall } from '#/core/session/own-call';
import { headlineElsewhere, renewCurrentItem } from '#/features/my-items/state/current-item';
import { MyDraftsActions } from '#/features/my-items/state/my-drafts-slice';
import { selectedListing } from '#/features/my-items/state/my-items-selectors';
import { MyListItemsActions } from '#/features/my-items/state/my-list-items-slice';
import {
  getDraftService,
  pickUpAddressService,
  stockDraftService,
  updateDraftService,
  uploadAuthFilesService,
} from './selling-services';

/**
 * How sellers change what the marketplace holds of an item, one step at a time. Drafts and listings have the same calls
 * under different addresses. Each change is stored at once, and buyers of a listing see it after the next review.
 */
export interface StoredItemCalls {
  isDraft: boolean;
  load: typeof getDraftService;
  change: typeof updateDraftService;
  setStock: typeof stockDraftService;
  setPickupAddress: typeof pickUpAddressService;
  addProofs: typeof uploadAuthFilesService;
}

export const draftCalls: StoredItemCalls = {
  isDraft: true,
  load: getDraftService,
  change: updateDraftService,
  setStock: stockDraftService,
  setPickupAddress: pickUpAddressService,
  addProofs: uploadAuthFilesService,
};
export const listingCalls: StoredItemCalls = {
  isDraft: false,
  load: getSellerListedItemService,
  change: editSellerListedService,
  setStock: stockListService,
  setPickupAddress: editListedPickupAddressService,
  addProofs: uploadListedAuthFilesService,
};

/** The item as the marketplace has it now. Somebody can have bought it since its page was opened. */
export function* itemNow({ load }: StoredItemCalls, itemId: Id): Workflow<ApiResponse<SellerItemRecord>> {
  return recordWith('id')(yield* sellerCall((sellerId) => load(sellerId, itemId)));
}

/**
 * Puts the marketplace's copy of an item in the place of the old one, in the seller's list too: whoever opens it from
 * there again must find the changes that still wait to be submitted.
 */
export function* renewItem(calls: StoredItemCalls, itemId: Id): Workflow<ApiResponse<SellerItemRecord>> {
  const answer = yield* call(itemNow, calls, itemId);
  if (answer.ok) {
    yield* call(renewCurrentItem, answer.data, calls.isDraft);
    yield* put(
      calls.isDraft
        ? MyDraftsActions.draftItemRefreshed(answer.data)
        : MyListItemsActions.listedItemRefreshed(answer.data),
    );
  }
  return answer;
}

/** Shows a change that the marketplace has stored. */
export function* showChanged(calls: StoredItemCalls, itemId: Id): Workflow {
  const answer = yield* call(renewItem, calls, itemId);
  if (!answer.ok && answer !== nobodysAnswer) {
    showFlashMessage({ type: 'warning', message: 'edit_not_shown', ns: 'sell', autoHide: false });
  }
}

/**
 * Shows a change that the marketplace may have stored, though its answer got lost: otherwise the seller could submit other
 * terms than the page shows. The connection may be broken for a while.
 */
export function* showUncertain(calls: StoredItemCalls, itemId: Id): Workflow {
  for (const pause of [0, 2000, 10_000, 30_000]) {
    yield* delay(pause);
    const answer = yield* call(renewItem, calls, itemId);
    if (answer.ok || answer.status) return;
  }
}

/** What is to be deleted and isn't there any more, is deleted. */
export const goneIsFine = (answer: ApiResponse): ApiResponse =>
  isUnknown(answer) ? { ok: true, status: 404, data: undefined } : answer;

type Step = () => Workflow<ApiResponse>;

/** Runs calls one after the other, up to the first that fails. */
export function* untilFailure(...steps: Step[]): Workflow<ApiResponse> {
  let answer: ApiResponse = { ok: true, status: 200, data: undefined };
  for (const step of steps) if (answer.ok) answer = yield* call(step);
  return answer;
}

/**
 * Stores a change that takes several calls, of which some may not be needed. If only the first of them succeed, the item
 * shows what has come of it: the seller can leave the step now, and must see what waits to be submitted.
 */
export function* storeInTurn(
  calls: StoredItemCalls,
  itemId: Id,
  first: Step,
  ...others: (Step | false | null)[]
): Workflow<ApiResponse> {
  const change = yield* call(first);
  if (!change.ok) return change;
  const answer = yield* call(untilFailure, ...others.filter((step) => !!step));
  // Where nobody knows whether the rest has arrived, `showUncertain` follows.
  if (!answer.ok && !mayHaveArrived(answer)) yield* call(showChanged, calls, itemId);
  return answer;
}

interface Edit<Action> {
  calls: StoredItemCalls;
  /**
   * Stores the change, which the action brings along whole. What it completes with decides whether the seller goes back
   * or stays.
   */
  store: (item: SellerItemRecord, action: Action) => Workflow<ApiResponse>;
  done: () => AnyAction;
  /** Gets a text for the step to show: the server's, or a key of "validation". */
  failed: (errorMessage?: string) => AnyAction;
  /** The step has no place for a text, so a message tells of each failure. */
  isWithoutText?: boolean;
  /** Where the step leads back to, if that isn't the screen below it. */
  base?: RouteName;
}

/**
 * The change that was begun last, of whichever item: only its end changes the loader and the text of a step, which drafts
 * and listings have in common. The step of an earlier change has closed by now, and ended its own.
 */
let latest: AnyAction | undefined;

/**
 * A worker that stores one change of the current item, shows it everywhere and closes the step. Sellers can leave a step
 * while it is sending, and change another item there: neither change ends the other.
 */
export function editing<Action extends AnyAction>(
  creator: { type: Action['type'] } & ((...args: never[]) => Action),
  { calls, store, done, failed, isWithoutText = false, base }: Edit<Action>,
): Registration {
  return uncancelled(
    on(
      creator,
      function* edit(action: Action): Workflow {
        latest = action;
        const step = sendingScreen();
        const item = yield* select(selectedListing);
        const answer = item ? yield* call(store, item, action) : nobodysAnswer;
        if (!item || !answer.ok) {
          const headline = yield* headlineElsewhere(item, step);
          const words = explainToForm(answer, !headline && !isWithoutText, headline);
          if (latest === action) yield* put(failed(words));
          if (item && mayHaveArrived(answer)) yield* call(showUncertain, calls, item.id);
          return;
        }
        yield* call(showChanged, calls, item.id);
        if (latest === action) yield* put(done());
        step.close(base);
      },
      (_, action) => {
        const isLatest = latest === action;
        if (isWithoutText || !isLatest) flashFailure({ ok: false, status: 500 });
        return isLatest ? failed('error') : undefined;
      },
    ),
  );
}
