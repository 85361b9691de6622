import { showFlashMessage } from '#/core/flash-messages';
import type { AnyAction } from '#/core/base/reducer';
import type { StoreState } from '#/core/base/selectors';
import { all, call, delay, put, type Workflow } from '#/core/base/workflows';
import type { ApiResponse } from '#/core/http/response';
import type { DraftBodyRecord } from '#/core/records';
import { reportError } from '#/platform/crash-reports';
import {
  addAttributeSaga,
  addBrandSaga,
  categorySelectedSaga,
  draftSaga,
  type NewDraft,
} from './draft-steps';
import { uploadItemAssetsSaga, type Uploaded } from './media-upload';
import { leaveFlow, refused, send, tellElsewhere, toForm, type Sending } from './send-item';

type Save = (draft: NewDraft) => Workflow<ApiResponse | Uploaded | undefined>;

interface Exit {
  /** What the draft is created with; the steps before the item's name create it empty. */
  body?: (answers: StoreState) => DraftBodyRecord;
  /** What the later steps of the flow have to save beside what every exit does. */
  saves?: Save[];
  /** The sheet of the step that is left: it opens with its loader, then tells of the success. */
  show: AnyAction;
  hide: AnyAction;
  /** Closes the sheet and keeps every answer. */
  close: AnyAction;
  /** Ends the step's answers, and its sheet with them. */
  clear: AnyAction;
}

/** One save that fails doesn't stop the others. */
function* hasArrived(save: Save, draft: NewDraft): Workflow<boolean> {
  try {
    const answer = yield* call(save, draft);
    return !answer || (answer.ok && (!('isComplete' in answer) || answer.isComplete));
  } catch (error) {
    reportError(error, 'Saving a part of a draft failed');
    return false;
  }
}

/** Leaves the selling flow from one of its steps, with everything that was answered so far in a new draft. */
export function* saveToDraft({ body, saves = [], show, hide, close, clear }: Exit): Workflow {
  const refuse = (sending: Sending, answer: ApiResponse) =>
    refused(sending, answer, { close, message: 'draft_not_saved' });
  function* save(sending: Sending): Workflow {
    const { answers, flow, turn } = sending;
    yield* delay(500);
    yield* toForm(sending, show);
    yield* call(turn);
    const creation = yield* call(draftSaga, body?.(answers));
    if (!creation.ok) {
      yield* call(refuse, sending, creation);
      return;
    }
    const draft = { id: creation.data.id, answers };
    const steps = [uploadItemAssetsSaga, categorySelectedSaga, addBrandSaga, addAttributeSaga, ...saves];
    const arrived = yield* all(steps.map((step) => call(hasArrived, step, draft)));
    yield* toForm(sending, hide);
    yield* delay(500);
    const isWhole = !arrived.includes(false);
    if (isWhole) tellElsewhere(sending, { type: 'success', message: 'success_draft' });
    const isStillThere = flow.isInFront();
    leaveFlow(sending);
    if (isStillThere) yield* put(clear);
    if (!isWhole) {
      showFlashMessage({ type: 'warning', message: 'draft_incomplete', ns: 'sell', autoHide: false });
    }
  }
  yield* send(save, (sending) => refuse(sending, { ok: false, status: 500 }));
}
